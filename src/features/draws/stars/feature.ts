/*
 * Joins the star town to the app: its state, messages, activities, frame, red dot rules and the
 * entry in the top bar. The entry's dot goes through the records of the group and asks the rule
 * for each type, which ends in canBuild or isWaiting. Importing parts.ts matters for its effect
 * alone, as it registers the item renderers.
 */
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import {
  canBuild,
  isWaiting,
  STARS,
  starEvent,
  starShop,
  starTasks,
  starTown,
  townTasks,
} from './activities.ts';
import { TheStarsManager } from './TheStarsManager.ts';
import { TheStarsMsgProxy } from './TheStarsMsgProxy.ts';
import './parts.ts';

declare module '#core/App' {
  interface Services {
    theStars: TheStarsManager;
  }
}

/**
 * Used both to register the frame and to open it, so the two cannot drift apart.
 */
const FRAME = 'TheStarsFrame';

/** Who is asked for each kind that the event holds. */
const rules: Record<number, ((record: FunnyVo) => boolean) | undefined> = {
  [starTown.type]: () => RedPointUtils.checkTheStars(),
  [starTasks.type]: (record) => RedPointUtils.checkTheStarsTask(record),
  [townTasks.type]: () => RedPointUtils.checkTheStarsServerTask(),
  [starShop.type]: (record) => RedPointUtils.checkTheStarsShopPoint(record),
};

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkTheStars(): boolean;
    checkTheStarsServerTask(): boolean;
    checkTheStarsShopPoint(activity: object): boolean;
    checkTheStarsTask(activity: object): boolean;
  }
}

export default defineFeature({
  services: { theStars: TheStarsManager },
  proxies: [TheStarsMsgProxy],
  activities: starEvent,
  frames: { [FRAME]: () => import('./TheStarsFrame.ts') },
  rules: {
    checkTheStars: canBuild,
    checkTheStarsTask: (record) => isWaiting(record as FunnyVo),
    // This rule gets no record and looks it up by type; a missing one becomes undefined, for which
    // isWaiting answers false.
    checkTheStarsServerTask: () => isWaiting(App.funny.getFunnyDataByType(townTasks.type) ?? undefined),
    checkTheStarsShopPoint: (record) => isWaiting(record as FunnyVo),
  },
  entries: [
    {
      bar: 'top',
      type: 'the_stars',
      label: 'star_entry',
      open: () => App.ui.openMain(FRAME),
      activity: starTown,
      // One record with something to do is enough. A type without a rule yields undefined and
      // lights no dot.
      dot: () => App.funny.getaddFunnyList(STARS).some((record) => rules[record.type]?.(record)),
      events: [GEvent.GOODS_UPDATE, GEvent.THESTARS_SERVER],
    },
  ],
});
