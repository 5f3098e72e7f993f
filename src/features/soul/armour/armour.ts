import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { partsOf, templateOf } from '#core/growth/attributes';
import { membersAbove, type Reached } from '#core/growth/membersAbove';
import { Color } from '#core/tables/Color';
import { MasterType } from '#core/tables/MasterType';
import type { UpgradeTemp } from '#core/tables/templates';
import { attackMean } from '#core/text/attributeLines';
import { Language } from '#core/text/Language';
import { IconManager } from '#widgets/base/IconManager';
import type { NowNextStyle } from '#widgets/growth/NowNext';
import { armourEvolution, SUIT, soulRings } from '../core/growth/armour.ts';
import { evolvers, soulTemplate } from '../core/souls.ts';

/** How the grades of parts are written, and what they give. */
export const gradeStyle: NowNextStyle = {
  grade: (grade) => Language.getString('soularmour15', grade),
  attack: attackMean,
};

/** Whether all parts have advanced far enough for the first one to evolve. */
export const isEvolutionOpen = (): boolean => evolvers(App.soul, 0, 1).all;

/** A part looks as far as it has evolved, wherever it is shown. */
export const pictureOf = (part: number): string =>
  IconManager.getSoulArmourIcon(part, armourEvolution.grade(App.soul, part));

export const suitAt = (grade: number): UpgradeTemp | undefined =>
  soulTemplate(MasterType.SOUL_ARMOUR_SUIT, SUIT, grade);

/** What the battle skill of the suit does at a grade. */
export function suitEffect(grade: number): string {
  const { desc = '' } = TemplateManager.getAttriTempsById(suitAt(grade)?.attrid ?? 0) ?? {};
  return Language.fill(desc, [2000 + 250 * grade, 10 + 5 * grade]).text;
}

export function skillPicture(skill: number): string {
  const { tid = 0 } = soulTemplate(MasterType.FEATURE_BATTLE_SKILL, skill) ?? {};
  return IconManager.getSkillIconById(UpgradeTemplate.getIconIdByTid(tid));
}

/** The body of somebody in whose armour a part has evolved so far. */
export const bodyAt = (part: number, grade: number): string =>
  parseNotation(templateOf(armourEvolution, part)?.p5, 'texts')[grade] ?? '';

/** How far the rings are towards the next grade of their suit, as markup. */
export function ringsTowards(key: 'armour_rings_next' | 'armour_suit_members'): string {
  const { ringGradeDic, ringSuitGrade } = App.soul.soulArwourInfo;
  const grades = partsOf(soulRings).map((ring) => ringGradeDic[ring]);
  const { have, need, all } = membersAbove(grades, ringSuitGrade + 1);
  return Language.getString(key, ringSuitGrade + 1, all ? Color.B_S : Color.C_S, have, need);
}

/** How far the parts are towards the next evolution of the one that is furthest behind; grade 0 after the last one. */
export function nextStep(): Reached & { grade: number } {
  const grades = partsOf(armourEvolution).map((part) => [armourEvolution.grade(App.soul, part), part]);
  const [grade = 0, part = 1] = grades.sort(([a], [b]) => a - b)[0] ?? [];
  const asked = grade < armourEvolution.top(part) ? needAt(part, grade) : 0;
  return { grade: asked, ...evolvers(App.soul, grade, part) };
}

/** The grade to which all parts have advanced before one of them evolves. */
export const needAt = (part: number, grade: number): number =>
  parseNotation(templateOf(armourEvolution, part)?.p6, 'numbers')[grade] ?? 1;
