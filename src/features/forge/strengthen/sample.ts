import { grades, type Row, upgradeId } from '#content/define';
import { MasterType } from '#core/tables/MasterType';
import { MaxLevel } from '#core/tables/MaxLevel';

/** What an attack slot gains with each grade stands 100000 above this, and what the others gain 200000. */
const ATTRIBUTES = 40_000_000;

export const STAR_IRON = 300_300_101;

export const forgeAttributes: Row[] = [
  { tid: ATTRIBUTES + 100_000, atk: 2.15, p1: 5.4 },
  { tid: ATTRIBUTES + 200_000, hp: 21.5, p1: 5.4 },
];

/** Every slot rises like the others; `cost` is the coins of the first grade. */
export const strengthenTemplates: Row[] = [
  { tid: upgradeId(MasterType.STRENGTHEN, 1, 1), name: 'Strengthening', cost: '120', attrid: ATTRIBUTES },
];

/** The first stars are sure, the last ones take luck. */
const chance = (star: number) => Math.max(1000 - 60 * Math.max(star - 2, 0), 150);

export const starTemplates: Row[] = grades(MasterType.STAR_UP, 1, MaxLevel.UPSTAR_MAX_LEVEL, (star) => ({
  name: 'Stars',
  p1: 20 * star,
  p2: chance(star),
  cost: `${STAR_IRON},${star}`,
}));

export const forgeItems: Row[] = [
  {
    tid: STAR_IRON,
    name: 'Star Iron',
    icon: 'meteor-impact',
    qua: 5,
    desc: 'Still warm from its fall. Gear that holds a drop of it begins to shine.',
    outsrc: 'Chapters and their bosses',
    revGold: 400,
  },
];

/** Perfect-star stones by the stars that a slot has. */
export const perfectCosts: number[] = Array.from({ length: MaxLevel.UPSTAR_MAX_LEVEL }, (_, star) =>
  Math.ceil(1 + star ** 1.6 / 6),
);
