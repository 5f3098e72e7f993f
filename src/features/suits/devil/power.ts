import { getCap } from '#core/data/fightingPower';
import { TemplateManager } from '#core/data/TemplateManager';
import { attributesAt } from '#core/growth/attributes';
import type { AttributeTemplate } from '#core/text/AttributeTemplate';
import { AttributeUtil } from '#core/text/AttributeUtil';
import { devilMasterDamage, devilMasterShare } from '../core/devilMaster.ts';
import type { SuperSuitRecord } from '../core/SuperSuitRecord.ts';
import { DEVIL_PARTS, type DevilSkill, devilEvolution, devilGrades, devilSkills } from './growth.ts';

const times = (value: number, factor: number) => Math.round(value * factor);

/** What a skill gives, as far as its part has come. */
export const skillGives = ({ attribute, part }: DevilSkill, { devilGradeInfo }: SuperSuitRecord) =>
  AttributeUtil.computeAttrByFun(
    TemplateManager.getAttriTempsById(attribute),
    times,
    devilGradeInfo[part] ?? 0,
  );

export const unlockedSkills = (part: number, { devilEvoSKillStatus }: SuperSuitRecord): DevilSkill[] =>
  devilSkills(part).filter(({ id }) => devilEvoSKillStatus[id]);

/** What the grades of the parts give, with what their master adds to each, and to every hit. */
export function gradesGive({ devilGradeInfo, devilSuitMasterGrade }: SuperSuitRecord): AttributeTemplate {
  const factor = 1 + devilMasterShare(devilSuitMasterGrade);
  const all = DEVIL_PARTS.flatMap((part) => {
    const given = devilGradeInfo[part] && attributesAt(devilGrades, part, devilGradeInfo[part]);
    return given || [];
  });
  const parts = AttributeUtil.computeAttrByFun(AttributeUtil.multiAttrAdd2(all), times, factor);
  const more = devilMasterDamage(devilSuitMasterGrade);
  const attack = { tid: 0, atk: more, atkmax: more };
  return more ? AttributeUtil.multiAttrAdd2([parts, { ...attack, p1: getCap(attack) }]) : parts;
}

/** What the evolution of parts adds, with the skills that it has unlocked. */
export function evolutionGives(suit: SuperSuitRecord, parts = DEVIL_PARTS): AttributeTemplate {
  return AttributeUtil.multiAttrAdd2(
    parts.flatMap((part) => [
      attributesAt(devilEvolution, part, suit.devilEvoGradeInfo[part] ?? 0),
      ...unlockedSkills(part, suit).map((skill) => skillGives(skill, suit)),
    ]),
  );
}
