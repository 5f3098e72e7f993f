import type { Activity } from '#activities/Activity';
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { moneyGoods } from '#core/goods/money';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    /** The race to the clouds, whose bags are rewards along the way. */
    soaringGift: FunnyVo[];
    readonly hasSoaringGift: boolean;
    findCurrSoaringFunny(): FunnyVo | undefined;
    /** The goods that today's race is about; 0 without one. */
    findCurrFunny(): number;
    /** The race of each day: what its places bring, and the rewards along the way. */
    newFeiSheng: FunnyVo | null;
    newFeiShengReward: FunnyVo | null;
    /** The second race, with its shop, its offers, and its rewards along the way. */
    soaringTwoVo: FunnyVo | null;
    soaringTwoShopVo: FunnyVo | null;
    soaringTwoBagVo: FunnyVo | null;
    soaringTwoRewVo: FunnyVo | null;
    /** What a place of the second race brings. */
    getSoaringTwoData(place: number): FunnyBagData | undefined;
  }
}

/** The rankings close so many seconds before the end of their activities. */
export const CLOSED = 3600;

export const soaring: Activity = { type: 10024, list: 'soaringGift' };

export const weekdaySoaring: Activity = { type: 20151, slot: 'newFeiSheng' };
export const weekdayStages: Activity = { type: 31431, slot: 'newFeiShengReward' };

export const soaringTwo: Activity = {
  type: 31432,
  slot: 'soaringTwoVo',
  page: () => import('./SoaringTwoView.ts'),
};
export const soaringTwoStages: Activity = { type: 31433, slot: 'soaringTwoRewVo' };

/** What costs `p4` of the money `p3`. */
export const soaringTwoShop: Activity = {
  type: 31434,
  slot: 'soaringTwoShopVo',
  price: ({ conditionList: [terms] }) => ({
    goods: { tid: moneyGoods(terms?.p3 ?? 0) ?? 0, count: terms?.p4 ?? 0 },
  }),
  page: () => import('./SoaringPackTwoView.ts'),
};

/** The same the other way round: `p3` of the money `p4`. */
export const soaringTwoOffers: Activity = {
  type: 31435,
  slot: 'soaringTwoBagVo',
  price: ({ conditionList: [terms] }) => ({
    goods: { tid: moneyGoods(terms?.p4 ?? 0) ?? 0, count: terms?.p3 ?? 0 },
  }),
  page: () => import('./SoaringPackTwoView.ts'),
};
