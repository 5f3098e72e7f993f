import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { FINISHED, IDLE } from '../board/GodScriptManager.ts';
import { joinable } from './array.ts';
import { foodTemplate, furnaceFoods, isCovered, recipeOf } from './recipes.ts';

const foods = (): number[] =>
  furnaceFoods().flatMap((template) => (template ? UpgradeTemplate.getSubTypeByTid(template.tid) : []));

export const isFinished = (food: number): boolean => App.godScript.getAlchemStatus(food) === FINISHED;

export const furnaceRules: Partial<RedPointRules> = {
  checktBlastItemDoRedPoint: (template) =>
    !!template &&
    App.godScript.getAlchemStatus(UpgradeTemplate.getSubTypeByTid(template.tid)) === IDLE &&
    isCovered(recipeOf(template), (tid) => App.goods.getGoodsCount(tid)),
  checkGodScriptBlastItemRedPoint(food) {
    const template = foodTemplate(food);
    return !!template && RedPointUtils.checktBlastItemDoRedPoint(template);
  },
  checkBlastDoRedPoint: () => foods().some((food) => RedPointUtils.checkGodScriptBlastItemRedPoint(food)),
  checkBlastHelpRedPoint: () => App.godScript.godScriptInfo.list.some(({ get, set }) => get === 1 || !set),
  checkGodScriptBlastRedPoint: () => RedPointUtils.checkBlastDoRedPoint() || foods().some(isFinished),
  checkPolySpiritRedPoint: () => joinable(App.godScript.polySpiritInfo) === 'ready',
};
