/*
 * Registers the hub with the game: the tower helpers, two limited-time activities, frames that
 * load on first use, a jump and a check for drops.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import { way } from '#core/tasks/sample/ways';
import { TaskHelp } from '#core/tasks/TaskHelp';
import { hasOpenTab } from '#widgets/base/tabs';
import { bagsAt, doubleSpoils, isDoubleGet, limitedDrop, runningBags } from './activity.ts';
import * as towers from './towers.ts';

type Members = typeof towers;

/**
 * Gives the campaign manager the types of all exports of towers.ts, so a new export there can be
 * called on App.campaign without a declaration of its own.
 */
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
    // Until the first tab opens, the one of the chapter is there.
    [way.anyBoss]: () => {
      // Without an open tab the frame would have nothing to show.
      if (hasOpenTab(UIConst.BOSS)) App.ui.lead(UIConst.BOSS);
      else TaskHelp.skip(way.chapterBoss);
    },
  },
  ways: { isOpenLimitDrop: (place) => bagsAt(place, runningBags()).length > 0 },
});
