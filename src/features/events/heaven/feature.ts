/*
 * Registers the feature with the client: the manager as App.activity, the proxy for its messages,
 * the frame, which is loaded when it is needed, and the button in the top bar. The button is there
 * while the status of the race is 1, and its dot is worked out anew from ranking and race.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import { RankType } from '#core/tables/RankType';
import { TopButtonType } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import { ActivityManager } from './ActivityManager.ts';
import { ActivityMsgProxy } from './ActivityMsgProxy.ts';
import { TopToolsTreasureHeavenBtn } from './TopToolsTreasureHeavenBtn.ts';
import { isClaimable, TARGETS } from './TreasureHeavenVO.ts';

declare module '#core/App' {
  interface Services {
    activity: ActivityManager;
  }
}

/** A score that has just been reached lights nothing yet. */
const isBoxWaiting = () => {
  // Without a ranking the score counts as 0, which reaches no target.
  const score = App.rank.getData(RankType.treasure_heaven_rank)?.score ?? 0;
  // One is taken off the score: at 100 the first box stays dark, since 99 falls short, and at 101
  // it lights.
  return TARGETS.some((target) => isClaimable(App.activity.treasureHeavenVO, target, score - 1));
};

export default defineFeature({
  services: { activity: ActivityManager },
  proxies: [ActivityMsgProxy],
  frames: { [UIConst.TREASUREHEAVEN]: () => import('./TreasureHeavenFrame.ts') },
  boxes: { 406: ({ id }) => ActivityMsgProxy.getDayCount(id) },
  entries: [
    {
      bar: 'top',
      type: TopButtonType.TREASURE_HEAVEN,
      place: 250,
      label: 'heaven_entry',
      open: UIConst.TREASUREHEAVEN,
      // A status that is still undefined, before the first message, hides the button as well.
      show: () => App.activity.treasureHeavenVO.status === 1,
      until: () => App.activity.treasureHeavenVO.endTime,
      dot: isBoxWaiting,
      events: [GEvent.TREASURE_HEAVEN, GEvent.RANK_UPDATE_DATA],
      button: TopToolsTreasureHeavenBtn,
    },
  ],
});
