/*
 * Decides when the red dots of the arts light up, from the client's records and the goods in the
 * bag. Broad rules ask the narrow ones, partly by name through RedPointUtils, and the narrow ones
 * mostly leave the decision to canRaise.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { enough } from '#core/goods/enough';
import { heldCount } from '#core/goods/held';
import { partsOf, templateOf } from '#core/growth/attributes';
import { canRaise } from '#core/growth/raiseState';
import { MaxLevel } from '#core/tables/MaxLevel';
import { anyRed } from '#redpoint/anyRed';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import {
  artPills,
  artStars,
  bigSkills,
  cultivation,
  orbCost,
  orbs,
  orbsOf,
  orbTemplate,
  Pill,
} from './arts.ts';

/**
 * True for an art that is neither in the record nor given a state by the skill manager, as long as
 * its scroll is held.
 */
function canActivate(art: number): boolean {
  const isNew = !App.skill.bigSkillDic[art] && App.skill.getStauasBySubType(art) === 0;
  return isNew && heldCount(Number(templateOf(bigSkills, art)?.cost)) > 0;
}

export const artRules: Partial<RedPointRules> = {
  checkBigSkillisActivateRedPoint: (all = false, art = 0) =>
    all ? partsOf(bigSkills).some(canActivate) : canActivate(art),
  checkBigSkillSoul1RedPoint: () => canRaise(artPills, Pill.COMMON, 1),
  checkBigSkillSoul2RedPoint: () => canRaise(artPills, Pill.APTITUDE, 1),
  checkBigSkillRedPoint: anyRed(
    ['checkBigSkillisActivateRedPoint', true],
    'checkBigSkillSoul1RedPoint',
    'checkBigSkillSoul2RedPoint',
  ),

  // The level comes first here but second in orbCost.
  checkBigSkillRedPoint1: (level, goods) => enough(orbCost(goods, level)),
  // Takes the template id of an art, not its number. One orb that can be paid for and is below the
  // highest level is enough; an orb without a template ends the search with false, even if later
  // orbs could rise.
  checkBigSkillGoodsRedPoint(tid) {
    const art = UpgradeTemplate.getSubTypeByTid(tid);
    if (!App.skill.bigSkillDic[art]) return false;
    for (const id of orbsOf(art)) {
      const template = orbTemplate(id);
      if (!template) return false;
      // The list holds template ids, while the record counts levels by sub type.
      const level = orbs.grade(App.skill, UpgradeTemplate.getSubTypeByTid(id));
      const isPaid = RedPointUtils.checkBigSkillRedPoint1(level, Number(template.cost));
      if (isPaid && level < MaxLevel.BIG_SKILL_MAX_LEVEL) return true;
    }
    return false;
  },
  checkSkillCultivateRedPoint: (art) => canRaise(cultivation, art),
  checkBigSkillCultivateRedPoint: () =>
    partsOf(bigSkills).some(
      (art) =>
        RedPointUtils.checkSkillCultivateRedPoint(art) ||
        RedPointUtils.checkBigSkillGoodsRedPoint(templateOf(bigSkills, art)?.tid ?? 0),
    ),
  checkAllSkillStarRedPoint: () => partsOf(artStars).some((art) => canRaise(artStars, art)),
};
