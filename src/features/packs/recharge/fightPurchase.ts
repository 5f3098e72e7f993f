import type { Activity } from '#activities/Activity';
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { standing } from '#core/gates/standing';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    /** The rebate on show. */
    newKeepRebate: number;
    fightPurchaselist: FunnyVo[];
    fightPurchaseBaglist: FunnyVo[];
    /** The pack of power, and the gifts that it opens. */
    findFightPurchaseFunny(): FunnyVo | null;
    findFightPurchaseBagFunny(): FunnyVo | null;
  }
}

/** Sold once. */
export const powerPack: Activity = {
  type: 31307,
  list: 'fightPurchaselist',
  price: ({ conditionList: [price] }) => ({ money: price?.value ?? 0 }),
};

/** What it brings as the player's power grows: `p1` of each gift. */
export const powerGifts: Activity = { type: 31308, list: 'fightPurchaseBaglist' };

export const powerOf = ({ conditionList: [need] }: FunnyBagData): number => need?.p1 ?? 0;

/** Once it is sold no more, it is there for those alone who have it. */
export const findPowerPack = (): FunnyVo | null =>
  App.funny
    .running(powerPack)
    .find(({ isExpired, bagList: [pack] }) => !isExpired || pack?.status === BagStatus.DONE) ?? null;

export const isPackBought = (): boolean =>
  (App.funny.findFightPurchaseFunny()?.bagList[0]?.status ?? BagStatus.UNMET) !== BagStatus.UNMET;

export const isGiftWaiting = (bag: FunnyBagData): boolean =>
  isPackBought() && bag.status !== BagStatus.DONE && standing.power() >= powerOf(bag);
