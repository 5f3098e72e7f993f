import { reseed, seededRandom } from '#core/seededRandom';
import type { Player } from '#server/Player';
import { expectApart } from '../keepApart.ts';
import { type Day, playMonth } from './playMonth.ts';
import { type Share, sharesOf } from './shares.ts';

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

/** Luck may make so much of a difference. */
const MARGIN = 0.2;

/** In percent of the power, the damage and the time that the player lasts. */
const toldShare = ({ feature, power, damage, life }: Share) =>
  `${feature} ${[power, damage, life].map((share) => (100 * share).toFixed(1)).join('/')}`;

/**
 * `node tools/run.mjs test/hour/month.ts 10` plays a month of ten minutes a day, or of 30, and ends with what lies off the
 * curve. It takes half an hour and more; a second number has it stop after so many days. `LUCK=2` plays with another luck,
 * and `SHARES=1` tells of each day, too, what the features give in a fight.
 * `KEEP=.cache/month` keeps the world of each morning, and `FROM=.cache/month/day-10` tries the days after one of them.
 */
export async function main(minutes = '10', days = '30'): Promise<void> {
  const rolls = seededRandom(Number(process.env.LUCK ?? 1));
  Math.random = () => rolls.roll();
  reseed();
  console.debug = () => {};
  const off: string[] = [];
  const curve = CURVES[Number(minutes)] ?? [];
  const { KEEP: keep, FROM: from } = process.env;
  const tell = (row: Day, player: Player) => {
    console.log(Object.entries(row).flat().join(' '));
    if (process.env.SHARES) console.log(sharesOf(player).map(toldShare).join(', '));
    const [, chapter, power] = curve.find(([day]) => day === row.day) ?? [0, row.chapter, row.power];
    const isOff = (have: number, due: number) => Math.abs(have / due - 1) > MARGIN;
    if (isOff(row.chapter, chapter)) off.push(`day ${row.day}: chapter ${row.chapter}, not ${chapter}`);
    if (isOff(row.power, power)) off.push(`day ${row.day}: power ${row.power}, not ${power}`);
  };
  const complaints = await playMonth(Number(days), Number(minutes), tell, { keep, from });
  expectApart();
  console.log([...complaints, ...off].join('\n'));
  process.exit(off.length ? 1 : 0);
}
