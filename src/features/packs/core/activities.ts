import type { Activity } from '#activities/Activity';
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { settleExchanges } from '#activities/rules/exchanges';
import { App } from '#core/App';
import { type Gate, gate } from '#core/gates/passes';
import { standing } from '#core/gates/standing';
import { enough } from '#core/goods/enough';
import { moneyGoods } from '#core/goods/money';
import { GEvent } from '#core/tables/GEvent';
import { way } from '#core/tasks/sample/ways';
import { priceAt } from './tiers.ts';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    /** Packs with a tab of their own each: whatever names this list in its row has one. */
    packstList: FunnyVo[];
    timeGiftList: FunnyVo[];
    limitGiftList: FunnyVo[];
    limitGiftList2: FunnyVo[];
    limitShopList: FunnyVo[];
    tenyuanGift: FunnyVo[];
    exclusiveBuyVo: FunnyVo | null;
    cashCouponGetVo: FunnyVo | null;
    readonly hasTimeGift: boolean;
    readonly hasLimitGift: boolean;
    readonly hasLimitGift2: boolean;
    readonly hasLimitShop: boolean;
    readonly hasTenYuanGift: boolean;
    /** The two gifts of the first days are there, and not both are taken. */
    readonly hasFirstGiftsLeft: boolean;
    getLimitShopFunny(): FunnyVo[];
    /** What the exclusive offer still has. */
    getExclusiveBagData(): FunnyBagData | undefined;
    /** The price of the next pack of the falling prices, by how many were bought. */
    getDiscountMoney(bought: number): number;
    /** Whether one of the gifts of the first days was taken, or without a number all of them. */
    checkGiftReward(gift?: number): boolean;
  }
}

const termsOf = ({ conditionList: [terms] }: FunnyBagData) => terms ?? { value: 0 };

/** For players from a VIP grade on. */
const vipGate = (need = 0): Gate => gate(() => standing.vip() >= need, 'shop32', need);

/** Sold for money of the game: the VIP grade in `p1`, the price in `p2`, the kind of money in `p5`. */
const sale = {
  price: (bag) => {
    const { p2: count = 0, p5 = 0 } = termsOf(bag);
    return { goods: { tid: moneyGoods(p5) ?? 0, count } };
  },
  gates: (bag) => [vipGate(termsOf(bag).p1)],
} satisfies Partial<Activity>;

/** Whether the player can have one more of a pack now. */
export function isBuyable(bag: FunnyBagData): boolean {
  return !bag.isExhausted && enough(sale.price(bag).goods) && sale.gates(bag).every(({ test }) => test());
}

const packsPage = () => import('./PacksBagView.ts');
const bagPage = () => import('#activities/FunnyBagView');

const packs = { page: packsPage, ...sale, calls: isBuyable } satisfies Partial<Activity>;

export const timeGift: Activity = { type: 10004, list: 'timeGiftList', ...packs };
export const limitGift: Activity = { type: 10005, list: 'limitGiftList', ...packs };
export const limitGift2: Activity = { type: 20041, list: 'limitGiftList2', ...packs };

export const limitShop: Activity = {
  type: 20061,
  list: 'limitShopList',
  page: () => import('./LimitShopView.ts'),
  dot: ({ bagList }) => bagList.some(isBuyable),
  calls: isBuyable,
  ...sale,
};

/** Earned by recharging. */
export const rechargePacks: Activity = {
  type: 10031,
  list: 'packstList',
  inMoney: true,
  page: () => import('../recharge/NewTotalRechargeView.ts'),
};

/** One pack that becomes cheaper the more of it somebody buys. */
export const fallingPrice: Activity = {
  type: 31301,
  list: 'packstList',
  price: ({ activity, haveGet }) => priceAt(App.funny.findFunnyVoById(activity)?.bagList ?? [], haveGet),
  page: () => import('./DiscountBagView.ts'),
};

/** One pack that can be bought many times, and boxes along the way. Each costs `p1` jade. */
export const stageBoxes: Activity = {
  type: 31302,
  list: 'packstList',
  price: (bag) => ({ goods: { tid: moneyGoods(6) ?? 0, count: termsOf(bag).p1 ?? 0 } }),
  page: () => import('./StageBagView.ts'),
};

/** A free gift for the first bosses, and one for little money. */
export const firstGifts: Activity = {
  type: 20058,
  list: 'tenyuanGift',
  way: () => way.anyBoss,
  price: ({ conditionList: [price], totalFinish }) =>
    totalFinish ? undefined : { money: price?.value ?? 0 },
  page: bagPage,
};

export const exclusiveBuy: Activity = {
  type: 20153,
  slot: 'exclusiveBuyVo',
  price: ({ conditionList: [price] }) => ({ money: price?.value ?? 0 }),
  page: () => import('./ExclusiveBuyView.ts'),
};

// Coupons: earned by deeds, and spent on packs and exchanges

const COUPONS = 105;

export const couponPacks: Activity = {
  type: 30500,
  price: (bag) => ({ goods: bag.getConditionGoods() }),
  page: () => import('./CashCouponView.ts'),
};

export const couponGoals: Activity = {
  type: 30502,
  slot: 'cashCouponGetVo',
  page: () => import('./CouponGoalsView.ts'),
};

export const couponExchange: Activity = {
  type: 10003,
  group: COUPONS,
  list: 'funnyList',
  settle: settleExchanges,
  settleOn: [GEvent.GOODS_UPDATE],
  price: (bag) => ({ goods: bag.getConditionGoods() }),
  page: bagPage,
};
