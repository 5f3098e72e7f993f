import type { Activity } from '#activities/Activity';
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { gate } from '#core/gates/passes';
import { moneyGoods } from '#core/goods/money';
import { RECHARGE_JUMP } from '../../shops/vip/jumps.ts';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    snowmanVo: FunnyVo | null;
    snowmanGiftVo: FunnyVo | null;
    snowmanGroupVo: FunnyVo | null;
    /** What the places of players bring, and until when they count; the same for servers. */
    snowmanLocalServerVo: FunnyVo | null;
    snowmanWholeServerVo: FunnyVo | null;
    holidayVo: FunnyVo | null;
    holidayGroupBuy: FunnyVo | null;
    holiDayTurntable: FunnyVo | null;
    holidayRecycleVo: FunnyVo | null;
    /** The points of the holiday that the player has. */
    readonly holidayVNum: number;
    /** The prizes of the turntable that its screen has shown, by their slots. */
    hadGotHolidayturntableArr: readonly number[];
    /** Those that are won by now. */
    getholidayTurntableHadGet(): number[];
    /** The slot that entries of that list name. */
    getholidayTurntableIdxById(entries: readonly number[]): number;
    /** Whether one can take part now; the others say why not if asked to. */
    checkSnowMan(): boolean;
    checkHoliDayTurntable(showTip?: boolean): boolean;
    checkHoliDayRecycle(showTip?: boolean): boolean;
  }
}

/** The group of all that belongs to the snow man. */
export const SNOW_GROUP = 103;

/** Its bags are the boxes along the way, each a tenth further, and after them the snowballs that players throw. */
export const snowman: Activity = {
  type: 20108,
  slot: 'snowmanVo',
  price: (bag) => (bag.totalFinish ? undefined : { goods: bag.getConditionGoods() }),
};

/** A choice of goods for the player's own snow. */
export const snowmanGift: Activity = { type: 31381, slot: 'snowmanGiftVo' };

export const snowmanPlayers: Activity = { type: 31382, slot: 'snowmanLocalServerVo' };
export const snowmanServers: Activity = { type: 31383, slot: 'snowmanWholeServerVo' };

/** Sold for money in the currency unit. What costs nothing is a present. */
export const snowmanDirect: Activity = {
  type: 20164,
  group: SNOW_GROUP,
  list: 'funnyList',
  price: ({ conditionList: [price] }) => ({ money: price?.value ?? 0 }),
  worth: ({ conditionList: [price] }) => price?.p3,
};

export const snowmanAddUp: Activity = {
  type: 20069,
  group: SNOW_GROUP,
  list: 'funnyList',
  way: () => RECHARGE_JUMP,
};

/** A bag that opens once all players together have come so far: `value`. It costs `p2` of the money `p5`. */
const groupBuy = (count: () => number) =>
  ({
    price: ({ conditionList: [terms] }) => ({
      goods: { tid: moneyGoods(terms?.p5 ?? 0) ?? 0, count: terms?.p2 ?? 0 },
    }),
    gates: (bag) => [gate(() => count() >= needOf(bag), 'group_buy_closed', needOf(bag))],
  }) satisfies Partial<Activity>;

/** What all players together have to reach before a bag of a group buy is sold. */
export const needOf = ({ conditionList: [terms] }: FunnyBagData): number => terms?.value ?? 0;

export const snowmanGroup: Activity = {
  type: 20109,
  slot: 'snowmanGroupVo',
  ...groupBuy(() => Number(App.funny.snowmanGroupVo?.p2) || 0),
};

// The feast of lights

/** Its tasks bring points, and these its bags. */
export const holidayTasks: Activity = {
  type: 31384,
  slot: 'holidayVo',
  page: () => import('./HolidayTaskView.ts'),
};

export const holidayGroup: Activity = {
  type: 20120,
  slot: 'holidayGroupBuy',
  page: () => import('./HolidayGroupBuyView.ts'),
  ...groupBuy(() => Number(App.funny.holidayGroupBuy?.p1) || 0),
};

export const holidayTurntable: Activity = {
  type: 20121,
  slot: 'holiDayTurntable',
  inMoney: true,
  dot: ({ isProcessing, p2, p3, bagList }) =>
    isProcessing && Number(p2) >= Number(p3) && App.funny.getholidayTurntableHadGet().length < bagList.length,
  page: () => import('./HoliDayTurntableView.ts'),
};

export const holidayRecycle: Activity = {
  type: 20122,
  slot: 'holidayRecycleVo',
  price: (bag) => ({ goods: bag.getConditionGoods() }),
  page: () => import('./PhysicalRecycleView.ts'),
};

export const holidays = [holidayTasks, holidayGroup, holidayTurntable, holidayRecycle];
