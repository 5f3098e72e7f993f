/*
 * Decides when the red points of the combat talisman light up. The first rule answers for the page
 * as a whole: it asks the gates of the tab, and then the narrower rules by name together with the
 * advance status of one war order. The narrower ones compare goods and grades from the growth
 * state, which they read afresh at each call.
 */
import { growthCurve } from '#core/data/growthCurve';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { heldCount } from '#core/goods/held';
import { partsOf, templateOf } from '#core/growth/attributes';
import { SHARED } from '#core/growth/Look';
import { canRaise, headroom } from '#core/growth/raiseState';
import { anyRed } from '#redpoint/anyRed';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { talismanTabs } from '../frame/talismanTabs.ts';
import { combatTalisman, smelting, talismanSkill, talismanSkins, talismanTalents } from './growth.ts';
import { shapes } from './shapes.ts';

export const WAR_ORDER = 16;
const EXPERIENCE = 10;

/** Pieces that the next grade still takes; a part of one counts as such. */
export function oreToNext(): number {
  const { combattalismenvo } = smelting.state();
  const have = combattalismenvo.gp[1] ?? 0;
  return (growthCurve('talismanExperience', combattalismenvo.g + 1) - have) / EXPERIENCE;
}

export const oreHeld = () => heldCount(Number(templateOf(smelting, 1)?.cost));

const isOpen = () => talismanTabs.combat.gates().every(({ test }) => test());

export const combatRules: Partial<RedPointRules> = {
  // anyRed only builds the check, and the call at the end runs it; a closed gate stops before
  // that, so no other rule is asked.
  checkCombatTalismenPoint: () =>
    isOpen() &&
    anyRed(
      'checkCombatTalismenGradePoint',
      'checkCombatTalismenSkinPoint',
      'checkCombatTalentPoint',
      'checkCombatBigSkillPoint',
      'checkCombatPillPoint',
      'checkCombatPctPillPoint',
      ['checkAdvanceStatusByType', WAR_ORDER],
    )(),

  checkCombatTalismenGradePoint: () => headroom(smelting, 1).room > 0 && oreHeld() > oreToNext(),
  checkCombatTalismenSkinPoint: () => shapes().some(({ subType }) => canRaise(talismanSkins, subType)),
  checkCombatTalentPoint: () =>
    partsOf(talismanTalents).some((talent) => {
      const template = templateOf(talismanTalents, talent);
      return !!template && RedPointUtils.checkSingleCombatTalentSkillPoint(template);
    }),
  checkSingleCombatTalentSkillPoint: ({ tid }) =>
    canRaise(talismanTalents, UpgradeTemplate.getSubTypeByTid(tid)),
  checkCombatBigSkillPoint: () => canRaise(talismanSkill, 1),
  checkCombatPillPoint: () => canRaise(combatTalisman.soulPills, SHARED),
  checkCombatPctPillPoint: () => canRaise(combatTalisman.pctPills, SHARED),
};
