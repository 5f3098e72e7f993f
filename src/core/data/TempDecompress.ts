import { GObj } from '../GObj.ts';
import { ObjectUtil } from '../ObjectUtil.ts';
import { MasterType } from '../tables/MasterType.ts';
import type { UpgradeTemp } from '../tables/templates.ts';
import type { GradeTable, UpgradeTempCate } from './UpgradeTempCate.ts';
import { UpgradeTemplate } from './UpgradeTemplate.ts';

type Series = (grades: GradeTable) => void;

/** Systems of which the template files hold one grade only. */
const series: Record<number, Series> = {
  [MasterType.COMBAT_BIG_SKILL]: combatSkillUpgradeHandler,
  [MasterType.DEMON_KNIFE_SKILL]: demonSkillUpgradeHandler,
  [MasterType.EVIL_WING_SKILL]: wingSkillUpgradeHandler,
  [MasterType.WAR_SHIP_SKILL]: warshipSkillUpgradeHandler,
  [MasterType.SOUL_ARMOUR_SUIT]: soulArm,
};

export const compressedMasters = Object.keys(series).map(Number);

/** Builds the grades that the template files leave out because they follow from the first one. */
export class TempDecompress {
  static unzipUpgradeTemp(master: number, index: UpgradeTempCate): void {
    const grades = index.getGradeTempByMasTypeAndSubType(master, 1);
    if (grades) series[master]?.(grades);
  }
}

function combatSkillUpgradeHandler(grades: GradeTable): void {
  const base = grades[1];
  if (!base) return;
  build(grades, base, 2, base.maxgrade, (step) => rise(base, step, 'attrid', 'p1', 'p2', 'tid'));
}

function demonSkillUpgradeHandler(grades: GradeTable): void {
  buildSkill(grades, 2);
}

function wingSkillUpgradeHandler(grades: GradeTable): void {
  buildSkill(grades, 1);
}

function buildSkill(grades: GradeTable, first: number): void {
  const base = grades[1];
  if (!base) return;
  build(grades, base, first, base.maxgrade, (step) => ({
    ...rise(base, step, 'p1', 'p2', 'tid'),
    attrid: 1,
    p3: Number(base.p3) + 100 * step,
    p4: Number(base.p4) + 500_000 * step,
  }));
}

function warshipSkillUpgradeHandler(grades: GradeTable): void {
  const base = grades[1];
  if (!base) return;
  base.maxgrade ||= 9;
  build(grades, base, 1, base.maxgrade, (step) => rise(base, step, 'p1', 'tid'));
}

/** This series begins with grade 0, which holds the values of all grades. */
function soulArm(grades: GradeTable): void {
  const base = grades[0];
  if (!base) return;
  const values = String(base.p5).split(',');
  build(grades, base, 1, Number(base.maxgrade) - 1, (step) => ({
    ...rise(base, step + 1, 'p1', 'tid'),
    p5: values[step + 1],
  }));
  // The file's own record stays as it is: the sample server hands it on.
  grades[0] = { ...base, p5: values[0] };
}

/** Copies of the base for all grades, each with what its step from grade 1 changes. */
function build(
  grades: GradeTable,
  base: UpgradeTemp,
  first: number,
  last: number | undefined,
  change: (step: number) => Partial<UpgradeTemp>,
): void {
  for (let grade = first; grade <= Number(last); grade++) {
    const temp = GObj.create(UpgradeTemplate);
    ObjectUtil.oto({ ...base, ...change(grade - 1), isCompress: true }, temp);
    grades[grade] = temp;
  }
}

function rise(base: UpgradeTemp, step: number, ...fields: (keyof UpgradeTemp)[]): Partial<UpgradeTemp> {
  return Object.fromEntries(fields.map((field) => [field, Number(base[field]) + step]));
}
