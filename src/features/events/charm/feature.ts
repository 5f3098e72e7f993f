/*
 * Registers the feast with the client: its manager, message proxy, four activities, frame and the
 * button in the top bar. The button's dot is tied to its rule by name, and the two events listed
 * with it are those after which the dot may change.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import { TopButtonType } from '#core/tables/TopButtonType';
import { charmRank, charmScore, charmSending, charmShop } from './activities.ts';
import { CharmManager } from './CharmManager.ts';
import { CharmMsgProxy } from './CharmMsgProxy.ts';

declare module '#core/App' {
  interface Services {
    charm: CharmManager;
  }
}

/**
 * `giveRoses.ts` and the hints in `sample/prizes.ts` use the same name, so all three must change
 * together.
 */
const FRAME = 'CharmFrame';

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkCharmRankRedPoint(): boolean;
  }
}

export default defineFeature({
  services: { charm: CharmManager },
  proxies: [CharmMsgProxy],
  activities: [charmRank, charmSending, charmScore, charmShop],
  frames: { [FRAME]: () => import('./CharmFrame.ts') },
  rules: {
    checkCharmRankRedPoint: () => App.charm.hasRoses() || App.funny.isLit(charmScore),
  },
  entries: [
    {
      bar: 'top',
      type: TopButtonType.CHARM_RANK,
      place: 1060,
      label: 'charm_entry',
      open: () => App.ui.openMain(FRAME),
      activity: charmRank,
      dot: 'checkCharmRankRedPoint',
      events: [GEvent.GOODS_UPDATE, GEvent.GENERAL_RANK_UPDATE],
    },
  ],
});
