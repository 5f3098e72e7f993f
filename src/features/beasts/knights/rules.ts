/*
 * Decides whether the red points for knights, their orders, their bonds and the two card
 * collections should light up. Most answers come from canRaise() on one of the growths; checks
 * that receive a template first turn its tid into the subtype by which the growths count. Order
 * checks reach the knight checks through RedPointUtils, and a knight calls for either a star or a
 * level.
 */
import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { standing } from '#core/gates/standing';
import { enough } from '#core/goods/enough';
import { heldCount } from '#core/goods/held';
import { partsOf } from '#core/growth/attributes';
import { canRaise, costOf } from '#core/growth/raiseState';
import type { StarCards } from '#core/growth/starCards';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { isAnyTabRed } from '#widgets/base/tabs';
import {
  type CardGroup,
  collLevels,
  collStars,
  diffLevels,
  diffStars,
  getUpKnightCount,
  groupOf,
  type KnightRecord,
  knightLevels,
  knightStars,
  knightTypes,
} from './growth.ts';

const { getSubTypeByTid } = UpgradeTemplate;

/** Nobody is called for the last souls: those of the level after the next must be there. */
function canLevel(knight: number): boolean {
  const level = knightLevels.grade(App.knight, knight);
  return canRaise(knightLevels, knight) && enough(costOf(knightLevels, knight, level + 1));
}

/** A bond rises once all of its knights are a level further. */
function canBond({ tid, maxgrade = 0, p5, p6 }: UpgradeTemp): boolean {
  const bond = getSubTypeByTid(tid);
  const { bondsInfos, knightInfos } = App.knight;
  // A bond without an entry counts as level 0, and a template without maxgrade also has 0, so such
  // a bond never calls.
  const level = bondsInfos[bond] ?? 0;
  const members = parseNotation(p6, 'numbers');
  if (standing.chapter() < StaticData.KNIGHT_CH || level >= maxgrade) return false;
  // Strictly greater: a bond at level 2 needs each member at level 3 or more. One missing knight
  // counts as 0 and blocks it.
  if (!members.every((knight) => (knightInfos[knight] ?? 0) > level)) return false;
  const next = TemplateManager.upgradeTempCate?.getTempByParams(MasterType.TALISMAN_CARD, bond, level + 1);
  // The template of the next level states the price when there is one. Otherwise p5 of the bond's
  // present grade template is used, then p5 of the template passed in; anything that is not a
  // number becomes 0.
  const need = next
    ? App.knight.getUpgradeCount1(next.cost, level)
    : getUpKnightCount(Number(App.knight.getGradeTempByType1(bond)?.p5 ?? p5) || 0, level + 1);
  return heldCount(StaticData.TID_BONDS_SOUL) >= need;
}

/** Whether a card of a group can be raised, in level or star. */
function groupCalls({ levels, stars }: StarCards<KnightRecord>, group: CardGroup): boolean {
  return groupOf(levels, group).some(({ tid }) =>
    [levels, stars].some((growth) => canRaise(growth, getSubTypeByTid(tid))),
  );
}

/**
 * Each pair joins levels and stars of one collection, so that groupCalls() can test both for the
 * same card.
 */
const masks = { levels: collLevels, stars: collStars };
const shadows = { levels: diffLevels, stars: diffStars };

export const knightRules: Partial<RedPointRules> = {
  checkKnightType: () => isAnyTabRed(UIConst.KNIGHT),
  checkKnightStartUpByTemp: ({ tid }) => canRaise(knightStars, getSubTypeByTid(tid)),
  checkKnightByTemp: (knight) =>
    RedPointUtils.checkKnightStartUpByTemp(knight) || canLevel(getSubTypeByTid(knight.tid)),
  checkOneKinghtType: (type) => canRaise(knightTypes, type),
  checkOnceBondsRedPoint: canBond,
  checkSingleStarRedHandlere: ({ tid }) => canRaise(collStars, getSubTypeByTid(tid)),
  checkSingleUpgradeRedHandlere: ({ tid }) => canRaise(collLevels, getSubTypeByTid(tid)),
  checkDiffUpgRed: (shadow) => canRaise(diffLevels, shadow),
  // Any master other than DIFF_GOD_CARD is answered from the masks.
  checkCollKnightOneRedPoint: (group, master) =>
    groupCalls(master === MasterType.DIFF_GOD_CARD ? shadows : masks, group),
  checkDiffFirstTogRed: () => groupCalls(shadows, 1),
  checkDiffSecondTogRed: () => groupCalls(shadows, 2),
};

/** Whether there is something to do for an order. */
export const orderCalls = (type: number): boolean =>
  RedPointUtils.checkOneKinghtType(type) ||
  App.knight.getKnightByIndex2(type).some((knight) => RedPointUtils.checkKnightByTemp(knight));

/**
 * One order is enough: some() stops at the first that calls.
 */
export const anyOrderCalls = (): boolean => partsOf(knightTypes).some(orderCalls);
