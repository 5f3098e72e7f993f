import type { Activity } from '#activities/Activity';
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { settleExchanges } from '#activities/rules/exchanges';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    composeSignVo: FunnyVo | null;
    composeLuckDrawVo: FunnyVo | null;
    composeNoticeVo: FunnyVo | null;
    composeDirectBuyVo: FunnyVo | null;
    composeTarget: Record<number, FunnyVo | undefined>;
  }
}

/** Iron for every day on which the player comes. */
export const signIn: Activity = {
  type: 31721,
  slot: 'composeSignVo',
  price: (bag) => {
    const goods = bag.getConditionGoods();
    return goods.length ? { goods } : undefined;
  },
  page: () => import('./ComposeSignFunnyView.ts'),
};

/** Draws that are earned by recharging: what was recharged, the draws made, and those opened so far. */
export function drawsOf({ actData }: Pick<FunnyVo, 'actData'>) {
  const { p1: money = 0, p2: made = 0, p3: opened = 0 } = actData;
  return { money, opened, left: opened - made };
}

/** It was drawn. */
export const isWon = ({ p1 }: FunnyBagData): boolean => !!p1;

/** Around the cauldron lie ten things, each of which is won once. */
export const luck: Activity = {
  type: 31722,
  slot: 'composeLuckDrawVo',
  inMoney: true,
  page: () => import('./ComposeLuckFunnyView.ts'),
  dot: (record) => record.isProcessing && drawsOf(record).left > 0 && !record.bagList.every(isWon),
  /** What has just been drawn is news. */
  settle: ({ bagList }) => {
    for (const bag of bagList) {
      if (!bag.haveGet || isWon(bag)) continue;
      bag.p1 = 1;
      DispatcherManager.dispatch(GEvent.COMPOSE_LUCK_UPDATE, bag.rewardList[0]?.tempId);
    }
  },
};

/** What the smith has to say of it all. */
export const notice: Activity = { type: 31723, slot: 'composeNoticeVo' };

/** Iron for money. */
export const directBuy: Activity = {
  type: 31724,
  slot: 'composeDirectBuyVo',
  price: ({ conditionList: [price] }) => ({ money: price?.value ?? 0 }),
  page: () => import('./ComposeDirectBuyView.ts'),
};

/** What becomes of the iron. */
export const forge: Activity = {
  type: 20178,
  table: 'composeTarget',
  settle: settleExchanges,
  settleOn: [GEvent.GOODS_UPDATE],
  price: (bag) => ({ goods: bag.getConditionGoods() }),
  page: () => import('./ComposeTargetView.ts'),
};
