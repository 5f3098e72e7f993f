import type { Activity } from '#activities/Activity';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { canShop, canTrade, coinsFor, costOf, priceOf } from './prices.ts';
import { settleTasks, wayOf } from './tasks.ts';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    /** The season itself: it begins with the record's `startTime`, and is on show a little earlier. */
    seasonMainVo: FunnyVo | null;
    /** Everything that belongs to a season, with the number of the season in `p1`. */
    seasonAllFunnyList: FunnyVo[];
  }
}

/** What all of them have in common. */
const part = {
  list: 'seasonAllFunnyList',
  dot: (record: FunnyVo) => App.funny.checkSeasonBtnRedPoint(record),
} as const;

export const seasonMain: Activity = { type: 31512, slot: 'seasonMainVo' };

/** A gift for each day with a log-in. `p1` counts the days. */
export const seasonLogin: Activity = {
  ...part,
  type: 30513,
  page: () => import('../hub/SeasonLoginView.ts'),
};

/** A seal for each day. `p1` counts the seals; the bag that asks for none is the one of today. */
export const seasonSign: Activity = {
  ...part,
  type: 30514,
  page: () => import('../hub/SeasonSignView.ts'),
};

/** A climb. `p1` counts the levels that were cleared, `p2` the chapter, `p3` the challenges of today. */
export const seasonCopy: Activity = { ...part, type: 30515 };

/**
 * The boss. `p1` are the challenges left, `p2` the second at which it comes back, `p3` the challenges bought, `p4` is 0
 * while it lies there, and `p5` has the bits of the stages that were claimed.
 */
export const seasonBoss: Activity = {
  ...part,
  type: 30516,
  settle({ actData }) {
    App.funny.seasonStage = Number(actData.p5) || 0;
    DispatcherManager.dispatch(GEvent.SEASON_BOSS_STAGE);
  },
};

export const seasonCharge: Activity = {
  ...part,
  type: 30517,
  inMoney: true,
  page: () => import('../hub/SeasonChargeView.ts'),
};

/** Sells for the season's own money, whose goods are in `p2`. */
export const seasonShop: Activity = {
  ...part,
  type: 30518,
  price: (bag) => ({ goods: coinsFor(bag) }),
  calls: canShop,
  page: () => import('../hub/SeasonShopView.ts'),
};

/** `p5` has the progress by the kind of task. */
export const seasonTask: Activity = {
  ...part,
  type: 30519,
  settle: settleTasks,
  way: ({ conditionList: [first] }) => wayOf(first?.p1),
  page: () => import('../hub/SeasonTaskView.ts'),
};

/** The war order, in the form of earlier seasons and in that of today. `p1` are the points, `p2` is 1 for the paid track. */
const order = { ...part, settle: (record: FunnyVo) => App.season.newWarStatus(record), price: priceOf };
const seasonOrderOld: Activity = { ...order, type: 30520 };
export const seasonOrder: Activity = { ...order, type: 30530 };

export const seasonRank: Activity = {
  ...part,
  type: 30521,
  page: () => import('../rank/SeasonRankView.ts'),
};

/** Gives something for what the boss leaves: up to three kinds of goods a bag. */
export const seasonExchange: Activity = {
  ...part,
  type: 30523,
  price: (bag) => ({ goods: costOf(bag) }),
  calls: canTrade,
};

export const activities = [
  seasonMain,
  seasonLogin,
  seasonSign,
  seasonCopy,
  seasonBoss,
  seasonCharge,
  seasonShop,
  seasonTask,
  seasonOrderOld,
  seasonOrder,
  seasonRank,
  seasonExchange,
];
