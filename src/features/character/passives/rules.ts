/*
 * Decides for the red dots whether a passive skill or the realm can be raised, by putting the
 * skills in question to canRaise.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { standing } from '#core/gates/standing';
import { partsOf } from '#core/growth/attributes';
import { canRaise } from '#core/growth/raiseState';
import { StaticData } from '#core/tables/StaticData';
import type { UpgradeTemp } from '#core/tables/templates';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { passiveSkills, skillRealm } from './passives.ts';

const mayRise = ({ tid }: UpgradeTemp) => canRaise(passiveSkills, UpgradeTemplate.getSubTypeByTid(tid));

export const passiveRules: Partial<RedPointRules> = {
  checkPasSkillByTemp: (template) => !!template && mayRise(template),
  // The chapter is compared first, so the skills are not gone through before it is reached.
  checkEncircleCanUpgrade: () =>
    standing.chapter() >= StaticData.ENCIRCLE_CH &&
    partsOf(passiveSkills).some((skill) => canRaise(passiveSkills, skill)),
  // An index without a key, or a key without a list, counts as an empty list and gives false.
  encircleUpGradeRedPoint: (lists, keys, index) => (lists[keys[index]] ?? []).some(mayRise),
  checkEncircleCanAdvanced: () => App.skill.realmGp > 0 && canRaise(skillRealm, 1),
};
