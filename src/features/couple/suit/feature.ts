import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { suitStars } from './growth.ts';
import { suitGoods } from './pieces.ts';

export default defineFeature({
  growth: { suitStars },
  // Whoever lacks a piece buys it with the suit.
  useless: Object.fromEntries(
    suitGoods().map((tid, index) => [tid, () => !App.cp.cpSuitInfo.getBuyStatus()[index]]),
  ),
  popups: { CpSuitPopUI: () => import('./CpSuitPopUI.ts') },
});
