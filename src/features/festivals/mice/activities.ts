import type { Activity } from '#activities/Activity';
import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { RECHARGE_JUMP } from '../../shops/vip/jumps.ts';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    mouseBlessVo: FunnyVo | null;
    turnBrandFunny: FunnyVo[];
  }
}

/** The market of the mice is a group of its own among the festivals. */
const MICE = { group: 10, list: 'funnyList' } as const;

/** `p1` is the day that the player stands on, from 0 on; the first condition of a bag has its day, and a VIP grade. */
export const loginDays: Activity = { ...MICE, type: 10015, page: () => import('./LoginFunnyView.ts') };

export const miceExchange: Activity = {
  ...MICE,
  type: 31784,
  price: (bag) => ({ goods: bag.getConditionGoods() }),
  page: () => import('./HoildayExchangeView.ts'),
};

export const mouseBless: Activity = {
  ...MICE,
  type: 31785,
  slot: 'mouseBlessVo',
  inMoney: true,
  way: () => RECHARGE_JUMP,
  page: () => import('./MouseBlessView.ts'),
};

/** Tasks bring points, `p1`, and so many of them, `p2`, turn one of the cards over. `p4` has those that lie open. */
export const turnBrand: Activity = {
  type: 20098,
  list: 'turnBrandFunny',
  page: () => import('./TurnBrandView.ts'),
  dot: (record) =>
    mayTurn(record) || App.task.turnBrandTaskList.some((task) => task.taskOver && !task.isComp),
};

export const CARDS = 12;

/** The cards that lie open: their places, and what they hold. */
export const openCards = ({ p4 }: FunnyVo): number[][] => parseNotation(p4, 'rows');

export function mayTurn(record: FunnyVo): boolean {
  const isLeft = openCards(record).length < CARDS;
  return record.isProcessing && isLeft && Number(record.p1) >= Number(record.p2);
}

/** Something of the bags of a day can be claimed. */
export const isAnyClaimable = (bags: readonly { status?: number }[]): boolean =>
  bags.some(({ status }) => status === BagStatus.CLAIMABLE);
