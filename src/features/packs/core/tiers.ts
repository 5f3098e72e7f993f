import type { FunnyBagData } from '#activities/FunnyBagData';
import type { BagCondition } from '#activities/records';
import type { Amount } from '#core/goods/enough';
import { moneyGoods } from '#core/goods/money';

// A pack whose price falls: its bags are the steps. `value` is the discount, `p1` how many must have been bought, `p2` the
// price before, `p3` the one now, `p5` its money. The first bag is the pack itself.

type Bags = readonly Pick<FunnyBagData, 'conditionList'>[];

/** The last step that is reached. */
export function tierAt(bags: Bags, bought: number): BagCondition {
  const steps = bags.flatMap(({ conditionList: [step] }) => step ?? []);
  return steps.findLast(({ p1 = 0 }) => p1 <= bought) ?? steps[0] ?? { value: 0 };
}

export function priceAt(bags: Bags, bought: number): { goods: Amount } {
  const { p3: count = 0, p5 = 0 } = tierAt(bags, bought);
  return { goods: { tid: moneyGoods(p5) ?? 0, count } };
}

/** How many more of them some money buys, and what these cost together. */
export function affordable(
  price: (bought: number) => number,
  { haveGet, totalGet }: Pick<FunnyBagData, 'haveGet' | 'totalGet'>,
  money: number,
): { count: number; total: number } {
  let total = 0;
  let bought = haveGet;
  while (bought < totalGet && total + price(bought) <= money) total += price(bought++);
  return { count: bought - haveGet, total };
}
