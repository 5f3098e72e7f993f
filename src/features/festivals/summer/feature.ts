/*
 * Announces the party to the game: its activities, page, popup, red point rule and the entry in
 * the top bar. Page and popup are loaded when first needed, while the import of the parts
 * registers the list rows right away.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import {
  checkSummerPartyPoint,
  entryIcon,
  FRAME,
  summerDirect,
  summerRecharge,
  summerStage,
} from './activities.ts';
import './parts.ts';

/**
 * Also the key under which the content sets the chapter of this entry, and the stem of its icon
 * names.
 */
const TYPE = 'summer_party';

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkSummerPartyPoint(): boolean;
  }
}

export default defineFeature({
  activities: [summerStage, summerDirect, summerRecharge],
  frames: { [FRAME]: () => import('./SummerPartyFrame.ts') },
  popups: { SummerPartyBuyPopUi: () => import('./SummerPartyBuyPopUi.ts') },
  rules: { checkSummerPartyPoint },
  entries: [
    {
      bar: 'top',
      type: TYPE,
      label: 'summer_entry',
      activity: summerStage,
      open: () => App.ui.openMain(FRAME),
      // A function, because the theme comes with the running activity: theme 2 gives
      // `summer_party2`.
      icon: () => entryIcon(TYPE),
      dot: 'checkSummerPartyPoint',
      events: [GEvent.GOODS_UPDATE],
    },
  ],
});
