import { type Curve, growthCurve } from '#core/data/growthCurve';
import { TemplateManager } from '#core/data/TemplateManager';
import type { Attributes } from '#core/growth/Growth';
import { type LevelProgress, levelProgress } from '#core/growth/levelProgress';
import { MasterType } from '#core/tables/MasterType';
import type { UpgradeTemp } from '#core/tables/templates';

/** What the furnace is, by the names of its message. The points count from the present grade on. */
export interface Furnace {
  furnaceGrade: number;
  furnaceCurrentGp: number;
  furnaceCap: number;
}

/** Later grades keep the name and look of this one. */
const LAST_LOOK = 10;
const TOP = 100;

const pointsFor: Curve = (grade) => 800 * grade ** 2.2;
const totalFor = (grade: number) => growthCurve(pointsFor, grade);

/** How the furnace is called and looks at a grade. */
export const furnaceTemplate = (grade: number): UpgradeTemp | undefined =>
  TemplateManager.upgradeTempCate?.getTempByParams(
    MasterType.SMELTING_FURNACE,
    1,
    Math.min(Math.max(grade, 1), LAST_LOOK),
  );

export function furnaceAttributes(grade: number): Attributes {
  const base = TemplateManager.getAttriTempsById(furnaceTemplate(grade)?.attrid ?? 0);
  const grown = Object.entries(base ?? {}).map(([key, value]) => [
    key,
    typeof value === 'number' ? growthCurve('attribute', grade, value) : value,
  ]);
  return Object.fromEntries(grown);
}

export const furnaceProgress = (
  { furnaceGrade, furnaceCurrentGp }: Furnace,
  grade = furnaceGrade,
): LevelProgress => levelProgress(grade === furnaceGrade ? furnaceCurrentGp : 0, grade, TOP, totalFor);

/** The furnace after it has been fed. */
export function fed({ furnaceGrade, furnaceCurrentGp }: Furnace, points: number): Furnace {
  let grade = furnaceGrade;
  let left = furnaceCurrentGp + points;
  while (grade < TOP && left >= totalFor(grade + 1) - totalFor(grade)) {
    left -= totalFor(grade + 1) - totalFor(grade);
    grade++;
  }
  const { p1 = 0 } = grade ? furnaceAttributes(grade) : {};
  return { furnaceGrade: grade, furnaceCurrentGp: left, furnaceCap: Number(p1) };
}
