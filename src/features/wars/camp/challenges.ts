/*
 * Lends the shared pages for called bosses the camp's end, challenges and bonus. The values are
 * functions, so each call reads `App.ac` and `App.funny` as they are then, and nothing is copied
 * when the module loads.
 */
import type { Calling } from '#activities/called/CalledBossPage';
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { ActiveCampMsgProxy } from './ActiveCampMsgProxy.ts';

/** The camp, as its pages follow it. */
export const camp: Calling = {
  // Without a running camp the end is 0.
  ends: () => App.funny.activeBossVo?.endTime ?? 0,
  tries: {
    left: () => App.ac.countInfo.atk_count,
    most: () => App.ac.countInfo.maxChCount,
    // With 5 for sale and 2 bought, 3 are left.
    buyable: () => App.ac.countInfo.maxBuyChCount - App.ac.countInfo.atk_count_buy,
    buys: () => App.ac.countInfo.maxBuyChCount,
    price: () => ({ tid: StaticData.TID_JADE_ID, count: App.ac.countInfo.buyChPrice }),
    buy: ActiveCampMsgProxy.buyChallengeCount,
    events: [GEvent.AC_COUNT_UPDATE],
    full: 'southrelic15',
    soldOut: '304',
  },
  nextAt: () => App.ac.countInfo.time,
  refresh: ActiveCampMsgProxy.getCountInfo,
  bonus: () => App.funny.activeBossVo,
};
