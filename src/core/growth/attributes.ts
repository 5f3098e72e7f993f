import { attributeCurve, growthCurve } from '../data/growthCurve.ts';
import { TemplateManager } from '../data/TemplateManager.ts';
import type { AttrTemp, UpgradeTemp } from '../tables/templates.ts';
import type { Growth } from './Growth.ts';

/** The parts that a growth has by its templates. */
export function partsOf({ master }: Growth): number[] {
  return Object.keys(TemplateManager.upgradeTempCate?.getSubTempByMasType(master) ?? {}).map(Number);
}

/** The template that stands for a part, whatever its grade. */
export function templateOf({ master }: Growth, part: number): UpgradeTemp | undefined {
  return TemplateManager.upgradeTempCate?.getTempByParams(master, part, 1);
}

/** Adds the attributes of a template to a sum. Its other fields stay out. */
export function addAttributes(sum: Record<string, number>, template: object | undefined): void {
  for (const [name, value] of Object.entries(template ?? {})) {
    if (typeof value === 'number' && isAttribute(name)) sum[name] = (sum[name] ?? 0) + value;
  }
}

const isAttribute = (name: string) => !/^(tid|type|p\d)$/.test(name);

/** What a part gives at a grade. Its `p1` is the fighting power. */
export function attributesAt(growth: Growth, part: number, grade: number): AttrTemp | undefined {
  if (grade <= 0) return undefined;
  if (growth.attributes) return growth.attributes(part, grade);
  const { attrid = 0, qua = 1 } = templateOf(growth, part) ?? {};
  const first = TemplateManager.getAttriTempsById(attrid);
  if (!first) return undefined;
  const curve = attributeCurve(growth.master);
  const grown = Object.entries(first).map(([name, value]) => [
    name,
    typeof value === 'number' && (isAttribute(name) || name === 'p1')
      ? growthCurve(curve, grade, value, qua)
      : value,
  ]);
  return Object.fromEntries(grown);
}
