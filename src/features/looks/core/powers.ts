import { TemplateManager } from '#core/data/TemplateManager';
import { ConfigConst } from '#core/tables/ConfigConst';
import { MasterType } from '#core/tables/MasterType';
import type { AttrTemp } from '#core/tables/templates';

/** The grades under which the bonus of worships stands for each line. */
export const Worshipped = { IMMORTALS: 1, MOUNTS: 2 } as const;
export type Worshipped = (typeof Worshipped)[keyof typeof Worshipped];

const { NINE_MEDIANS_ID, TEN_ATTRIBUTES_DAN1, TEN_ATTRIBUTES_DAN2 } = ConfigConst;

/** What one worship adds. */
export function worshipBonus(line: Worshipped): AttrTemp | undefined {
  const template = TemplateManager.upgradeTempCate?.getTempByParams(MasterType.WORSHIP_BONUS, 0, line);
  return TemplateManager.getAttriTempsById(template?.attrid ?? 0);
}

/** The medicines of a line, by the configuration that names their goods. */
export const medicineOf = (name: string): number =>
  Math.trunc(Number(TemplateManager.getConfigValue(name))) || 0;

/** What one medicine adds. */
export function medicineBonus(name: string): AttrTemp | undefined {
  const goods = TemplateManager.getGoodsTempsById(medicineOf(name));
  return TemplateManager.getAttriTempsById(Number(goods?.p1) || 0);
}

/** The power of attributes at a grade, or so many times. */
const calCapByNine = (attributes: AttrTemp | undefined, times: number): number =>
  (attributes?.p1 ?? 0) * times;

function greatPower(
  line: Worshipped,
  attributes: AttrTemp | undefined,
  grade: number,
  worships: number,
  medicines: Readonly<Record<string, number>>,
): number {
  const worship = worshipBonus(line);
  if (!worship) return 0;
  const eaten = Object.entries(medicines).map(([name, count]) => calCapByNine(medicineBonus(name), count));
  return [calCapByNine(worship, worships), calCapByNine(attributes, grade), ...eaten].reduce(
    (sum, power) => sum + power,
  );
}

/** The power of one of the nine immortals, with what strengthens it. */
export function calNineCap(
  attributes: AttrTemp | undefined,
  grade: number,
  worships = 0,
  medicines = 0,
): number {
  return greatPower(Worshipped.IMMORTALS, attributes, grade, worships, { [NINE_MEDIANS_ID]: medicines });
}

/** The same of one of the ten mounts, which eat two kinds of medicine. */
export function calTenMountCap(
  attributes: AttrTemp | undefined,
  grade: number,
  worships = 0,
  first = 0,
  second = 0,
): number {
  const medicines = { [TEN_ATTRIBUTES_DAN1]: first, [TEN_ATTRIBUTES_DAN2]: second };
  return greatPower(Worshipped.MOUNTS, attributes, grade, worships, medicines);
}
