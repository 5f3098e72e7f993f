/*
 * Decides when the furnace and the array of spirits call for a red point. The rules build on one
 * another by way of RedPointUtils, from a single food that is idle and has its ingredients up to
 * the whole furnace.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { player } from '#core/growth/raiseState';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { FINISHED, IDLE } from '../board/GodScriptManager.ts';
import { joinable } from './array.ts';
import { foodTemplate, furnaceFoods, isCovered, isWanted, recipeOf } from './recipes.ts';

const foods = (): number[] =>
  furnaceFoods().flatMap((template) => (template ? UpgradeTemplate.getSubTypeByTid(template.tid) : []));

export const isFinished = (food: number): boolean => App.godScript.getAlchemStatus(food) === FINISHED;

/** The food isn't on the fire, and all that goes in is there. */
export const canCook = (food: number): boolean =>
  !!foodTemplate(food) && RedPointUtils.checktBlastItemDoRedPoint(foodTemplate(food)!);
export const canCookAny = (): boolean => foods().some(canCook);

export const furnaceRules: Partial<RedPointRules> = {
  // A recipe without ingredients doesn't count as covered, so such a food gets no point however
  // full the bag is.
  checktBlastItemDoRedPoint: (template) =>
    !!template &&
    App.godScript.getAlchemStatus(UpgradeTemplate.getSubTypeByTid(template.tid)) === IDLE &&
    isCovered(recipeOf(template), (tid) => App.goods.getGoodsCount(tid)),
  /** Nothing calls for what would only lie in the bag. */
  checkGodScriptBlastItemRedPoint: (food) => canCook(food) && isWanted(food, player),
  checkBlastDoRedPoint: () => foods().some((food) => RedPointUtils.checkGodScriptBlastItemRedPoint(food)),
  // `get` is 1 while something that a relative brought waits to be taken; `set` stays 0 until the
  // player has helped that relative.
  checkBlastHelpRedPoint: () => App.godScript.godScriptInfo.list.some(({ get, set }) => get === 1 || !set),
  checkGodScriptBlastRedPoint: () => RedPointUtils.checkBlastDoRedPoint() || foods().some(isFinished),
  checkPolySpiritRedPoint: () => joinable(App.godScript.polySpiritInfo) === 'ready',
};
