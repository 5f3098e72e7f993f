import type { Price } from '#activities/Activity';
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import type { Amount } from '#core/goods/enough';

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

/** The box that sells the paid track. */
export const offerOf = ({ bagList }: FunnyVo): FunnyBagData | undefined =>
  bagList.find((bag) => priceOf(bag));

/** The box of a war order that isn't a level sells its paid track: its condition names goods and how many. */
export function priceOf({ conditionList: [condition] }: FunnyBagData): Price | undefined {
  const { value: tid = 0, p1: count = 0 } = condition ?? {};
  return tid > 0 ? { goods: { tid, count } } : undefined;
}
