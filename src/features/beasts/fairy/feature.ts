/*
 * Registers fairy items with the game: their manager and messages, the screen with its popups, and
 * a second way in from the tendons frame. Frames, popups and views are given as functions that
 * import, so their code loads when it is needed. Goods of kind 14 get their details and their home
 * screen here as well.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { isFrameOpen } from '#core/gates/frameCheck';
import { gate } from '#core/gates/passes';
import { UIConst } from '#core/tables/UIConst';
import { goodsOfFairies } from './details.ts';
import { FairyManager } from './FairyManager.ts';
import { FairyMsgProxy } from './FairyMsgProxy.ts';
import { FAIRY } from './merging.ts';
import { fairyDot, fairyRules } from './rules.ts';

/**
 * Types alone; the name has to match the key under services below, where the manager is handed
 * over.
 */
declare module '#core/App' {
  interface Services {
    fairyManager: FairyManager;
  }
}

export default defineFeature({
  services: { fairyManager: FairyManager },
  proxies: [FairyMsgProxy],
  rules: fairyRules,
  frames: { [UIConst.FAIRY_FRAME]: () => import('./FairyFrame.ts') },
  popups: {
    FairyAutoPopUI: () => import('./FairyAutoPopUI.ts'),
    FairyLockAttrPopUI: () => import('./FairyLockAttrPopUI.ts'),
    FairySelectPopUI: () => import('./FairySelectPopUI.ts'),
    FairyTipsPopUi: () => import('./FairyTipsPopUi.ts'),
  },
  tabs: {
    [UIConst.FAIRY_FRAME]: [
      { id: 'FairyView', button: 'fairyBtn', view: () => import('./FairyView.ts'), dot: fairyDot },
    ],
    [UIConst.TENDONS]: [
      {
        id: 'FairyDoor',
        index: 2,
        label: 'fairy_title',
        sign: 'fairy-wand',
        opens: () => App.ui.open(UIConst.FAIRY_FRAME),
        gates: () => [gate(() => isFrameOpen(UIConst.FAIRY_FRAME))],
        dot: fairyDot,
      },
    ],
  },
  goodsKinds: { [FAIRY]: goodsOfFairies },
  goodsHomes: { [FAIRY]: UIConst.FAIRY_FRAME },
  goodsCounted: () => FairyManager.instance.forgetGone(),
});
