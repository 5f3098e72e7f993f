/*
 * Decides when the arrays show a red dot. The check for a whole line asks about each of its
 * arrays, and that one asks about the places until one says yes. The calls go through
 * `RedPointUtils` rather than straight to the neighbouring rules, while the last step is left to
 * `canImprove`.
 */
import { App } from '#core/App';
import { canRaise, headroom } from '#core/growth/raiseState';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import { DateUtil } from '#core/text/DateUtil';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { arraysOf, companionsFor } from '../core/arrays.ts';
import { jianArrays } from '../core/growth/arrays.ts';
import { canImprove } from './places.ts';

const { FIRE, FIRE_ARRAY, ZEDLING_JIAN_ARRAY } = MasterType;

export const arrayRules: Partial<RedPointRules> = {
  checkActJian: (array) => canRaise(jianArrays, array),
  checkJianOpenRedPoint: (array) => headroom(jianArrays, array).shut !== 'closed',
  // Counts the flames that the player has; exactly the number needed is enough.
  checkEmperorOpenRedPoint: () => App.imm.getCurHaveNum(FIRE) >= companionsFor(FIRE_ARRAY),

  // Before the opening day the answer is no, whatever stands in the arrays.
  checkJianRedPoint: (master) =>
    DateUtil.getDayNumber2() >= StaticData.JIAN_OPEN_DAY &&
    Object.keys(arraysOf(master).places).some((array) =>
      RedPointUtils.checkJianItemRedPoint(master, Number(array)),
    ),
  checkJianItemRedPoint(master, array) {
    const places = App.imm.getImmJianObj(master, array);
    const isOpen =
      master === ZEDLING_JIAN_ARRAY
        ? RedPointUtils.checkJianOpenRedPoint(array)
        : RedPointUtils.checkEmperorOpenRedPoint();
    if (!places || !isOpen) return false;
    // An array that can be raised shows a dot even if nobody better is free for its places.
    if (master === ZEDLING_JIAN_ARRAY && RedPointUtils.checkActJian(array)) return true;
    return Object.entries(places).some(([place, skin]) =>
      RedPointUtils.checkJianSonRedPoint(master, Number(place), skin),
    );
  },
  // The place makes no difference, only who stands there. With 0 for nobody, one free companion is
  // enough.
  checkJianSonRedPoint: (master, _place, skin) => canImprove(master, skin),
};
