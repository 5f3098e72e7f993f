import { expect, it } from 'vitest';
import type { Share } from './shares.ts';

const MINUTES = Number(process.env.MONTH);

type Milestone = readonly [day: number, chapter: number, power: number];

/** How far somebody comes who plays for some minutes each day. */
const CURVES: Readonly<Record<number, readonly Milestone[]>> = {
  10: [
    [1, 11, 6000],
    [3, 25, 18_000],
    [7, 55, 38_000],
    [14, 100, 85_000],
    [30, 150, 150_000],
  ],
  30: [
    [1, 20, 13_000],
    [3, 60, 42_000],
    [7, 115, 95_000],
    [14, 160, 165_000],
    [30, 240, 280_000],
  ],
};
/** In percent of the power, the damage and the time that the player lasts. */
const toldShare = ({ feature, power, damage, life }: Share) =>
  `${feature} ${[power, damage, life].map((share) => (100 * share).toFixed(1)).join('/')}`;

/** Luck may make so much of a difference. */
const LUCK = 0.2;

// It takes half an hour and more: MONTH=10 npx vitest run test/hour/month. With SHARES=1 it tells of each day, too, what
// the features give in a fight.
it.runIf(MINUTES)('a month goes on', { timeout: 10_000_000 }, async () => {
  // Loaded here, so that others needn't wait for it.
  const { playMonth } = await import('./playMonth.ts');
  const { sharesOf } = await import('./shares.ts');
  const off: string[] = [];
  const curve = CURVES[MINUTES] ?? [];
  const days = Number(process.env.DAYS ?? 30);
  const complaints = await playMonth(days, MINUTES, (row, player) => {
    console.log(Object.entries(row).flat().join(' '));
    if (process.env.SHARES) console.log(sharesOf(player).map(toldShare).join(', '));
    const [, chapter, power] = curve.find(([day]) => day === row.day) ?? [0, row.chapter, row.power];
    const isOff = (have: number, due: number) => Math.abs(have / due - 1) > LUCK;
    if (isOff(row.chapter, chapter)) off.push(`day ${row.day}: chapter ${row.chapter}, not ${chapter}`);
    if (isOff(row.power, power)) off.push(`day ${row.day}: power ${row.power}, not ${power}`);
  });
  console.log(complaints.join('\n'));
  expect(off).toEqual([]);
});
