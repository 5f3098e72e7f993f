import type { Price } from '#activities/Activity';
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { type Amount, type Cost, enough } from '#core/goods/enough';

/** What an exchange takes: its condition names up to three goods, each behind how many of them. */
export function costOf({ conditionList: [condition] }: Pick<FunnyBagData, 'conditionList'>): Amount[] {
  const { p1, p2, p3, p4, p5, p6 } = condition ?? {};
  const costs = [
    [p2, p1],
    [p4, p3],
    [p6, p5],
  ];
  return costs.flatMap(([tid = 0, count = 0]) => (tid ? { tid, count } : []));
}

/** What a ware of the season's shop costs. */
export function coinsFor({ conditionList: [condition] }: Pick<FunnyBagData, 'conditionList'>): Amount {
  const { p1 = 0, value = 0 } = condition ?? {};
  return { tid: p1, count: value };
}

/** The player can have one more of an exchange or a ware now. */
export const canTrade = (bag: FunnyBagData): boolean => !!costOf(bag).length && isLeft(bag, costOf(bag));
export const canShop = (bag: FunnyBagData): boolean => isLeft(bag, coinsFor(bag));
const isLeft = ({ isExhausted }: FunnyBagData, cost: Cost) => !isExhausted && enough(cost);

/** The box that sells the paid track. */
export const offerOf = ({ bagList }: FunnyVo): FunnyBagData | undefined =>
  bagList.find((bag) => priceOf(bag));

/** The box of a war order that isn't a level sells its paid track: its condition names goods and how many. */
export function priceOf({ conditionList: [condition] }: FunnyBagData): Price | undefined {
  const { value: tid = 0, p1: count = 0 } = condition ?? {};
  return tid > 0 ? { goods: { tid, count } } : undefined;
}
