import type { AttrTemp, UpgradeTemp } from '../tables/templates.ts';
import { attributeCurve, growthCurve } from './growthCurve.ts';
import { TemplateManager } from './TemplateManager.ts';

/** What the fighting power counts. */
export const COUNTED: readonly string[] = [
  'atk',
  'atkmax',
  'hp',
  'crit',
  'recr',
  'dodge',
  'hit',
  'def',
  'redef',
];

/** What an attribute set adds to the fighting power. Its `p5` counts on top. */
export function getCap(record: Partial<AttrTemp> | object | undefined, factor = 1): number {
  if (!record) return 0;
  return powerOf(record as Partial<AttrTemp>, (value) => value * factor);
}

/** The fighting power of what a template gives at a grade, in the manner of its growth system. */
export function getGragonArtifactFighting(
  record: Pick<UpgradeTemp, 'attrid'> | undefined,
  grade = 0,
  master = 0,
): number {
  return record?.attrid ? getGragonArtifactFighting2(record.attrid, grade, master) : 0;
}

/** The same for an attribute template. Where the first grade has none, the second one's counts. */
export function getGragonArtifactFighting2(attributeId: number, grade = 0, master = 0): number {
  const find = TemplateManager.getAttriTempsById;
  const record = find(attributeId) ?? find(attributeId + 1);
  return record ? powerOf(record, (value) => growthCurve(attributeCurve(master), grade, value)) : 0;
}

function powerOf(record: Partial<AttrTemp>, grow: (value: number) => number): number {
  const grown = (name: string) => Math.round(grow(Number(record[name]) || 0));
  const [atk, atkmax, hp, ...others] = COUNTED.map(grown);
  const sum = others.reduce((total, value) => total + value, 0.5 * atk + 0.5 * atkmax + 0.05 * hp);
  return 5 * Math.round(sum) + grown('p5');
}
