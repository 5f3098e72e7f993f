/*
 * Hooks both lotteries into the client: the moon through a button of its own at the top right, the
 * gate through its activity in the list. It also registers the service with the last news, the
 * proxy that fills it and the loading of the moon's view.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { askIfOlder } from '#core/net/askIfOlder';
import { RankMsgProxy } from '#core/ranks/RankMsgProxy';
import { GEvent } from '#core/tables/GEvent';
import { RankType } from '#core/tables/RankType';
import { TopButtonType } from '#core/tables/TopButtonType';
import { leads } from '#hud/base/leads';
import { WxGameUtil } from '#platform/game/WxGameUtil';
import { fairyLottery, fairyRank, parallelLottery } from './activities.ts';
import { PracticeFairyManager } from './PracticeFairyManager.ts';
import { PracticeFairyMsgProxy } from './PracticeFairyMsgProxy.ts';

declare module '#core/App' {
  interface Services {
    practicefairey: PracticeFairyManager;
  }
}

/**
 * The ranking may not have arrived yet, so its readers allow for undefined.
 */
const moonRanking = () => App.rank.getData(RankType.FAIRY_JADE_POOL);

export default defineFeature({
  entries: [
    {
      bar: 'topRight',
      type: TopButtonType.PRACTICE_FAIRY,
      place: 70,
      label: 'fairy_moon_entry',
      open: () => App.ui.openMain('PracticeFairyLotteryView'),
      // The button needs an existing lottery and is left out where the platform check hides it.
      show: () => !WxGameUtil.isHideInIOS() && !!App.funny.fairyLotteryVo?.isExist,
      caption: () => leads(moonRanking()?.list[0]?.name),
      ask: () =>
        void askIfOlder(moonRanking()?.rtime, () => RankMsgProxy.getRankList(RankType.FAIRY_JADE_POOL)),
      // The time shown is the end of the ranking, or 0 as long as its record is missing.
      until: () => App.funny.fairyRankVo?.endTime ?? 0,
      dot: () => App.funny.isLit(fairyLottery),
      events: [GEvent.RANK_UPDATE_DATA, GEvent.FUNNY_USER_UPDATE, GEvent.POINT_CHANGE],
    },
  ],
  services: { practicefairey: PracticeFairyManager },
  proxies: [PracticeFairyMsgProxy],
  activities: [fairyLottery, fairyRank, parallelLottery],
  // The gate's state begins with empty containers, so looking up the remaining prizes before the
  // first message yields nothing instead of failing.
  funny: () => ({ paralLellotteryVo: { bagList: [], greatAward: {} } }),
  frames: { PracticeFairyLotteryView: () => import('./PracticeFairyLotteryView.ts') },
});
