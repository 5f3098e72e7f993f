import { type Row, upgradeId } from '#content/define';
import { wholeWorth } from '#content/worth';
import { MasterType } from '#core/tables/MasterType';
import { followers, tokenOf } from '../core/sample/companions.ts';

const { FIRE, FIRE_GUESSING } = MasterType;

interface Game {
  floor: number;
  /** The flame that is won. */
  skin: number;
  need: number;
  point: number;
  jade: number;
}

/** The lesson's game comes first: two guesses that cannot fail, for the first flame. */
const games: readonly Game[] = [
  { floor: 1, skin: 1, need: 2, point: 0, jade: 0 },
  { floor: 1, skin: 2, need: 8, point: 50, jade: 30 },
  { floor: 2, skin: 3, need: 14, point: 100, jade: 50 },
  { floor: 3, skin: 4, need: 22, point: 200, jade: 80 },
  { floor: 1, skin: 5, need: 6, point: 50, jade: 30 },
  { floor: 2, skin: 6, need: 16, point: 100, jade: 50 },
  { floor: 3, skin: 7, need: 28, point: 200, jade: 80 },
];
const flameOf = (skin: number) => followers[FIRE].find((one) => one.skin === skin);

export const gameTemplates: Row[] = games.map(({ floor, skin, need, point, jade }, index) => ({
  tid: upgradeId(FIRE_GUESSING, index + 1, 1),
  name: flameOf(skin)?.name,
  p1: floor,
  p2: need,
  p3: tokenOf(FIRE, skin),
  p6: skin,
  p5: `1,${point}|1,${jade}`,
}));

/** What the details of a flame's spark tell of its power. */
export const sparks: Row[] = followers[FIRE].map(({ skin, star }) => ({
  tid: tokenOf(FIRE, skin),
  p2: wholeWorth(star).p1,
}));

/** Players reach the second floor with two flames or three, the third with four and some stars. */
export const floorPowers = [
  [1, 0],
  [2, 100],
  [3, 300],
];
