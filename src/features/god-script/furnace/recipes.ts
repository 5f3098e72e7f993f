import { TemplateManager } from '#core/data/TemplateManager';
import { amountsOf } from '#core/goods/enough';
import type { Raiser } from '#core/growth/Growth';
import { MasterType } from '#core/tables/MasterType';
import type { UpgradeTemp } from '#core/tables/templates';
import { foods } from '../../character/food/food.ts';

/** Foods of this type are cooked in the furnace. */
const FURNACE_FOOD = 3;
/** Places around it. */
export const PLACES = 8;

export const foodTemplate = (food: number): UpgradeTemp | undefined =>
  TemplateManager.upgradeTempCate?.getTempByParams(MasterType.FOOD, food, 1);

/** The foods around the furnace, by their places. One that isn't cooked leaves its place empty. */
export function furnaceFoods(): (UpgradeTemp | undefined)[] {
  const listed = TemplateManager.getConfigValue('god_seat_food_alchemy_sontype').split(',');
  return listed.slice(0, PLACES).map((food) => {
    const template = foodTemplate(Number(food));
    return Number(template?.p6) === FURNACE_FOOD ? template : undefined;
  });
}

/** How a food is cooked: for how many seconds, how many come out, and what goes in. */
export interface Recipe {
  seconds: number;
  count: number;
  cost: { tid: number; count: number }[];
}

export function recipeOf(template: UpgradeTemp | undefined): Recipe {
  const [seconds = 0, count = 0, cost = ''] = String(template?.p8 ?? '').split('|');
  const goods = cost.split(',').map((entry) => entry.split('_'));
  return {
    seconds: Number(seconds),
    count: Number(count),
    cost: goods
      .filter(({ length }) => length > 1)
      .map(([tid, need]) => ({ tid: Number(tid), count: Number(need) })),
  };
}

export const isCovered = ({ cost }: Recipe, held: (tid: number) => number): boolean =>
  cost.length > 0 && amountsOf(cost).every(({ tid, count }) => held(tid) >= count);

/** Whether the player holds less of a food than he may still eat. */
export const isWanted = (food: number, who: Raiser): boolean =>
  who.held(Number(foodTemplate(food)?.cost)) <
  (foods.limit?.(who, food) ?? 0) - who.raised(MasterType.FOOD, food);
