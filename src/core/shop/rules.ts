import type { Amount } from '../goods/enough.ts';
import { moneyGoods } from '../goods/money.ts';
import { StaticData } from '../tables/StaticData.ts';
import type { ShopTemp } from '../tables/templates.ts';
import { ShopGoodsInfo } from './ShopGoodsInfo.ts';

// What screens, red dots and the server ask alike.

/** The shops by the type of their goods. */
export const ShopType = {
  /** Sold outside of all shops, where a player lacks them. */
  NONE: 0,
  PROPS: 1,
  SECT: 2,
  VIP: 3,
  BLACK: 4,
  SHARE: 5,
  GOAL: 6,
  JADE: 7,
  ZHENBAO: 8,
  FAMILY: 9,
  CROSS: 10,
  SUPREMACY: 11,
  GOD: 12,
  VIDEO: 13,
  GOD_SPIRIT: 14,
  GOLD_BEAN: 15,
  COUPLE: 16,
  SHADOW: 17,
  EXCLUSIVE: 18,
  VIP_GRADES: 19,
  EIGHT_TRIGRAMS: 20,
} as const;

/** Other wares for the black market, once the free changes of the day are used. */
export const REFRESH_PRICE: Amount = { tid: StaticData.TID_JADE_ID, count: 20 };

/** From here on a kind of money is the goods themselves. */
const GOODS_FROM = 100_000_000;

/** What one costs. */
export function priceOf({ moneytype, price }: Pick<ShopTemp, 'moneytype' | 'price'>): Amount {
  return { tid: moneytype >= GOODS_FROM ? moneytype : (moneyGoods(moneytype) ?? 0), count: price };
}

/** Whoever wants to buy, as far as goods ask for it. */
export interface Buyer {
  vip: number;
  rebirth: number;
  /** How far he is, by the kind of a condition. */
  reached: (kind: number) => number;
}

/** The kind and the need of the condition that some goods have. */
export function conditionOf({ condition }: Pick<ShopTemp, 'condition'>): [kind: number, need: number] | null {
  if (!condition) return null;
  const [kind = 0, need = 0] = condition.split(',').map(Number);
  return [kind, need];
}

/** What keeps a buyer from goods; nothing when they are for him. */
export function obstacle(goods: ShopTemp, buyer: Buyer): 'vip' | 'rebirth' | 'condition' | 'soldOut' | null {
  const { nminvip = 0, needminfairy = 0, needmaxfairy, type } = goods;
  const [kind, need] = conditionOf(goods) ?? [0, 0];
  const fits = buyer.rebirth >= needminfairy && buyer.rebirth <= (needmaxfairy ?? -1);
  if (type === ShopType.CROSS && !fits) return 'rebirth';
  if (buyer.vip < nminvip) return 'vip';
  if (kind && buyer.reached(kind) < need) return 'condition';
  return ShopGoodsInfo.canBuyCount(goods) > 0 ? null : 'soldOut';
}

export interface Purchase {
  goods: ShopTemp;
  count: number;
}

/**
 * What one press buys of a shop: all that is left of its limited goods, in their order, as long as the money lasts.
 * Goods without a limit would take everything and are left out.
 */
export function basketOf(list: readonly ShopTemp[], buyer: Buyer, held: (tid: number) => number): Purchase[] {
  const purse = new Map<number, number>();
  const basket: Purchase[] = [];
  for (const goods of list) {
    if (!ShopGoodsInfo.isLimit(goods) || obstacle(goods, buyer)) continue;
    const { tid, count: price } = priceOf(goods);
    const money = purse.get(tid) ?? held(tid);
    const affordable = price > 0 ? Math.floor(money / price) : Number.POSITIVE_INFINITY;
    const count = Math.min(ShopGoodsInfo.canBuyCount(goods), affordable);
    if (count <= 0) continue;
    purse.set(tid, money - count * price);
    basket.push({ goods, count });
  }
  return basket;
}
