import type { Row } from '#content/define';

/**
 * What something gives, in equal parts of attack and life. All companions together shall make about a tenth of what
 * players have who come to a chapter: `content/world/foes.ts` counts on it.
 */
export function worth(units: number, more: Row = {}): Row {
  const round = (value: number) => Math.round(100 * value * units) / 100;
  const [atk, atkmax] = [round(1), round(1.3)];
  // The first grade gives whole numbers: both ends of an attack or none.
  return { hp: round(10), atk: atkmax < 0.5 ? atk : Math.max(atk, 0.5), atkmax, p1: round(7), ...more };
}

/** For what grows evenly: at every grade its fighting power is a whole number. */
export const evenWorth = (units: number, more: Row = {}): Row => ({
  hp: 20 * units,
  atk: 2 * units,
  atkmax: 2 * units,
  p1: 15 * units,
  ...more,
});

/** The same in whole numbers, for what doesn't grow by a formula. */
export function wholeWorth(units: number, more: Row = {}): Row {
  return Object.fromEntries(
    Object.entries(worth(units, more)).map(([name, value]) => [
      name,
      typeof value === 'number' ? Math.ceil(value) : value,
    ]),
  );
}

/**
 * How hard companions strike themselves, for so many units of what a line gives. Partner, pet and flame shall each bring
 * some hundredths of a blow, and the skills of zedlings and spirits, which take its place, more than a common one.
 */
export const strikes = (units: number): number => Math.round(180 * units) / 10;

/** So much of both goes for something rarer. */
const SHARE = 0.15;

/**
 * Gives something of its own, where there is any, in the place of some attack and life. The power stays: it is worth as
 * much as before.
 */
export function instead(given: Row, own: Row | undefined): Row {
  if (!own) return given;
  const less = ['hp', 'atk', 'atkmax'].flatMap((name) => {
    const value = Number(given[name] ?? 0);
    const left = value * (1 - SHARE);
    // Whole numbers stay whole.
    return value ? [[name, Number.isInteger(value) ? Math.round(left) : Math.round(100 * left) / 100]] : [];
  });
  return { ...given, ...Object.fromEntries(less), ...own };
}
