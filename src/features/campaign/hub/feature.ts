import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import { TaskHelp } from '#core/tasks/TaskHelp';
import { hasOpenTab } from '#widgets/base/tabs';
import { bagsAt, doubleSpoils, isDoubleGet, limitedDrop, runningBags } from './activity.ts';
import * as towers from './towers.ts';

/** Where tasks lead that any boss is good for: until the first tab opens, to the one of the chapter. */
const BOSSES = 44;
const CHAPTER_BOSS = 2;

type Members = typeof towers;

declare module '../state/CampaignManager.ts' {
  interface CampaignMembers extends Members {}
}

export default defineFeature({
  campaign: () => towers,
  activities: [limitedDrop, doubleSpoils],
  funny: () => ({ isDoubleGet }),
  frames: {
    [UIConst.CAMPAIGN]: () => import('./CampaignFrame.ts'),
    [UIConst.BOSS]: () => import('./BossFrame.ts'),
  },
  jumps: {
    [BOSSES]: () => {
      if (hasOpenTab(UIConst.BOSS)) App.ui.open(UIConst.BOSS);
      else TaskHelp.skip(CHAPTER_BOSS);
    },
  },
  ways: { isOpenLimitDrop: (place) => bagsAt(place, runningBags()).length > 0 },
});
