import { growthCurve } from '#core/data/growthCurve';
import type { AttrTemp } from '#core/tables/templates';

/** The kinds of kinds of goods: crystals grow with their age, finished ones are what their template says. */
export const CRYSTAL = 10;
export const FINISHED = 11;

/** What a crystal is worth once it is fused. */
export const FUSED = 10;

/** What the choice between two crystals looks at. */
export interface Crystal {
  masterType: number;
  subType: number;
  year: number;
  fight: number;
  step: number;
}

/** Which of two crystals is stronger; negative for the first. Finished ones come before all others. */
export const stronger = (a: Crystal, b: Crystal): number =>
  Number(b.masterType === FINISHED) - Number(a.masterType === FINISHED) ||
  b.fight - a.fight ||
  b.year - a.year ||
  b.step - a.step;

/** What a crystal gives, `count` times as much once it is fused. */
export function crystalGives(
  masterType: number,
  template: AttrTemp | undefined,
  year: number,
  count = 1,
): Record<string, number> {
  const grow = (value: number) => (masterType === FINISHED ? value : growthCurve('soulCrystal', year, value));
  const values = Object.entries(template ?? {}).filter(
    (entry): entry is [string, number] => typeof entry[1] === 'number' && entry[0] !== 'tid',
  );
  return Object.fromEntries(values.map(([name, value]) => [name, grow(value) * count]));
}
