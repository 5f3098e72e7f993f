/*
 * Hands the activities, records, frame, popup and jumps of the war orders to the game. Importing
 * parts.ts is needed for its effect alone: it registers the row of the points page.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { UIConst } from '#core/tables/UIConst';
import { checkAdvanceStatusByType, warFunny, warLevels, warPacks, warScores } from './activities.ts';
import { orders } from './orders.ts';
import './parts.ts';

/**
 * The `way` of order 7, which is filtered out of `jumps` below.
 */
const FASHIONS = 121;
/** Followers whom not every player has yet: he reads when they come. */
const later: Record<string, (() => void) | undefined> = {
  // These helpers replace the plain opening of the screen for ways 167 and 169.
  [UIConst.IMM_FIRE]: () => SwitchHelps.openImmFireFrame(),
  [UIConst.IMM_ZEDLING]: () => SwitchHelps.openImmZedlingFrame(),
};

export default defineFeature({
  activities: [warLevels, warPacks, warScores],
  funny: warFunny,
  frames: { [UIConst.ADVANCE]: () => import('./AdvanceFrame.ts') },
  ways: {
    // The popup's code is loaded at the first call, so it opens a little later than asked.
    openAdvancePop: (record, bag) =>
      void import('./AdvanceShowPopUi.ts').then(({ AdvanceShowPopUi }) =>
        App.ui.popup(null, AdvanceShowPopUi, record, bag),
      ),
  },
  rules: { checkAdvanceStatusByType },
  // Tasks lead to the fashions, too.
  jumps: Object.fromEntries(
    Object.values(orders)
      .filter(({ way }) => way !== FASHIONS)
      .map(({ way, screen }) => [way, later[screen] ?? (() => void App.ui.open(screen))]),
  ),
});
