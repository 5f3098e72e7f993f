import type { Activity } from '#activities/Activity';
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { standing } from '#core/gates/standing';
import { withBits } from '#core/hasBit';
import { GEvent } from '#core/tables/GEvent';
import { isPastRoad } from '#core/tasks/chapterLimit';
import { jump } from '../../goals/calendar/sample.ts';
import { RECHARGE_JUMP } from '../../shops/vip/jumps.ts';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    sevenDaysImmVo: FunnyVo[];
    /** Those of one button: 1 for the great one, else the number in `p2` of its records. */
    getSevenDayVo(key: number): FunnyVo[];
    incentiveVo: FunnyVo | null;
    rebateList: FunnyVo[];
    /** The jade that was spent, and the tiers whose rebate was taken, as bits. */
    useRebateInfo: { _count: number; _status: number };
    sevenDayCeremonyVo: FunnyVo | null;
  }
}

// Seven days of steps, with a free and a paid line

/** The bag that opens the paid line is no step. */
export const isStep = ({ conditionList: [terms] }: FunnyBagData): boolean => !!terms?.p2;

const days: Omit<Activity, 'type'> = {
  list: 'sevenDaysImmVo',
  price: (bag) => (isStep(bag) ? undefined : { money: bag.conditionList[0]?.value ?? 0 }),
  page: () => import('./SevenDaysImmView.ts'),
  /** All free steps count the same points. */
  settle: ({ actData, bagList }) => {
    actData.p1 = Math.max(0, ...bagList.filter(isStep).map(({ haveFinish }) => haveFinish));
  },
};

export const sevenDays: Activity = { type: 20236, ...days };
export const sevenDayLadder: Activity = { type: 30501, ...days };

/** The buttons that lead to them. */
export const SevenDayKey = { ALL: 1, LEVEL: 1200, CHAPTER: 1201, BOSSES: 1202 } as const;
export type SevenDayKey = (typeof SevenDayKey)[keyof typeof SevenDayKey];

/** It counts chapters, and the player has none left. */
export const isRoadOver = ({ p2 }: FunnyVo): boolean =>
  Number(p2) === SevenDayKey.CHAPTER && isPastRoad(standing.chapter());

/** What nobody can begin any more is neither shown nor sold. */
export const getSevenDayVo = (key: number): FunnyVo[] =>
  App.funny.sevenDaysImmVo.filter((record) => {
    const { type, p2, actData } = record;
    const isAsked = key === SevenDayKey.ALL ? type === sevenDays.type : String(p2) === String(key);
    return isAsked && (!!actData.p1 || !isRoadOver(record));
  });

export const dueSteps = ({ bagList }: FunnyVo): FunnyBagData[] =>
  bagList.filter(({ status }) => status === BagStatus.CLAIMABLE);

// What spending and recharging bring back

export const incentive: Activity = {
  type: 20223,
  slot: 'incentiveVo',
  page: () => import('./IncentiveView.ts'),
};

export const rebate: Activity = {
  type: 10030,
  list: 'rebateList',
  way: () => RECHARGE_JUMP,
  inMoney: true,
  page: () => import('./RebateView.ts'),
};

/** A tier of jade each. */
export const useRebate: Activity = {
  type: 10017,
  list: 'packstList',
  way: () => jump.shop,
  page: () => import('./UseRebateView.ts'),
  settle: ({ actData, bagList }) => {
    const taken = bagList.flatMap(({ status }, tier) => (status === BagStatus.DONE ? tier : []));
    App.funny.useRebateInfo = { _count: actData.p1 ?? 0, _status: withBits(0, taken) };
    DispatcherManager.dispatch(GEvent.USEREBATE_2);
  },
};

/** What the vouchers buy. */
export const voucherCounter: Activity = {
  type: 31375,
  list: 'packstList',
  price: (bag) => ({ goods: bag.getConditionGoods() }),
  page: () => import('#activities/FunnyShopView'),
};

/** A gift a day. */
export const ceremony: Activity = {
  type: 31374,
  list: 'packstList',
  slot: 'sevenDayCeremonyVo',
  page: () => import('./SevenDayCeremonyView.ts'),
};
