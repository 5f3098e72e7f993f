import { TemplateManager } from '#core/data/TemplateManager';
import { standing } from '#core/gates/standing';
import { int } from '#core/globals';
import { partsOf, templateOf } from '#core/growth/attributes';
import { canRaise } from '#core/growth/raiseState';
import { ConfigConst } from '#core/tables/ConfigConst';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { EPICURE, epicure, foods } from './food.ts';

/** The tab that a food stands in. */
export const tabOf = (food: number) => Number(templateOf(foods, food)?.p6);

/** The VIP grade from which all food is eaten by one press. */
export const eatAllVip = () =>
  int(TemplateManager.getConfigValue(ConfigConst.FOOD_SPECTRUM_ONEKEY_DEVOUR_VIP));

const canEat = (tab = 0) =>
  partsOf(foods).some((food) => (!tab || tabOf(food) === tab) && canRaise(foods, food, 1));

export const foodRules: Partial<RedPointRules> = {
  checkFoodCanEat: canEat,
  checkFoodAuto: () => standing.vip() >= eatAllVip() && canEat(),
  checkFoodCanLvUp: () => canRaise(epicure, EPICURE),
};
