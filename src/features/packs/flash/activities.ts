import type { Activity } from '#activities/Activity';
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { RECHARGE_JUMP } from '../../shops/vip/jumps.ts';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    flashSaleList: FunnyVo[];
    /** The one on show. */
    flashSaleVo: FunnyVo | null;
    godCardBuyVo: FunnyVo | null;
    /** The pack with time cards that is meant for the player. */
    readonly godCardBuy: FunnyBagData | null;
    /** It was bought. */
    isGetGodCardBuy(): boolean;
  }
}

/** Whether what the player has recharged reaches a bag, and it waits. */
export function isReached({ actData }: FunnyVo, { conditionList: [need], status }: FunnyBagData): boolean {
  return status === BagStatus.CLAIMABLE && (actData.p1 ?? 0) >= (need?.p1 ?? 0);
}

const sale: Omit<Activity, 'type'> = {
  list: 'flashSaleList',
  way: () => RECHARGE_JUMP,
  page: () => import('./FlashSaleView.ts'),
};

export const flashSale: Activity = { type: 20167, ...sale };
export const flashSale2: Activity = { type: 20168, ...sale };

export const godCard: Activity = {
  type: 31305,
  slot: 'godCardBuyVo',
  price: ({ conditionList: [price] }) => ({ money: price?.value ?? 0 }),
  page: () => import('./GodCardBuyView.ts'),
};

/** For whom a pack is made: those without the lasting card, and those who have it. */
export const situation = (): number => ((App.player.rechargeCardInfo.foreverDays ?? 0) > 0 ? 2 : 1);

export const isBought = ({ status }: FunnyBagData): boolean => status >= BagStatus.DONE;
