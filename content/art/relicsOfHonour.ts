/*
 * Draws two families of emblems, cloth standards and upright tablets, each bearing an icon. Two
 * tables pair a relic name with an icon name and a ground, which holds colours and materials and,
 * for cloth, the lower edge. When a relic is called, the pair goes to standard or tablet, which
 * lay out the pieces and place the icon through sign.
 */
import { Path2D } from '@napi-rs/canvas';
import { iconPath } from './icons.ts';
import type { Material, MaterialName } from './materials.ts';
import {
  both,
  cord,
  crease,
  gem,
  light,
  mark,
  type Piece,
  type Relic,
  round,
  slab,
  solid,
} from './relicKit.ts';

// What tells of somebody by a sign: the standards of heroes, and the tablets of ancestors.

/** A sign as large as asked for, around a point. */
export function sign(name: string, x: number, y: number, size: number, colour: string): Piece {
  const path = new Path2D();
  // Icons measure 512 units a side. With size 84 around 100,102 the scale is about 0.164, and the
  // icon reaches from 58,60 to 142,144.
  const scale = size / 512;
  path.addPath(iconPath(name), { a: scale, b: 0, c: 0, d: scale, e: x - size / 2, f: y - size / 2 });
  return mark(path, colour);
}

/**
 * The hem continues a path that standard has begun along the top edge to 158,30. It must therefore
 * start with a line down the right side, end at x 42 on the left and close with Z.
 */
interface Silk {
  cloth: Material;
  rim: string;
  ink: string;
  /**
   * For the two side cords, which hang beside the cloth: they keep to x 30 to 34 and 166 to 170,
   * and the cloth spans 42 to 158.
   */
  fringe: MaterialName;
  /** How the cloth ends. */
  hem: string;
}

/** One for each order of heroes: the gate, the river and the lamp. */
const gate: Silk = {
  cloth: ['#ff9a84', '#c8402f', '#7a1b22'],
  rim: '#ffd98a',
  ink: '#ffe9b8',
  fringe: 'gold',
  hem: 'L158,152 L100,186 L42,152Z',
};
const river: Silk = {
  cloth: ['#a9ecff', '#3a8fc4', '#1f4a7c'],
  rim: '#e9fbff',
  ink: '#f4feff',
  fringe: 'jade',
  hem: 'L158,176 C138,160 120,160 100,172 C80,184 62,184 42,168Z',
};
/**
 * Three points at y 186 with two notches between them at 162.
 */
const lamp: Silk = {
  cloth: ['#8d7bc4', '#483a7c', '#221a44'],
  rim: '#ffcf6a',
  ink: '#ffe08a',
  fringe: 'gold',
  hem: 'L158,186 L129,162 L100,186 L71,162 L42,186Z',
};

/**
 * The pole over the top edge follows the cloth and hides where it begins, and the gold knobs
 * follow the pole to cover its ends. The icon comes after the cloth, or it would vanish beneath
 * it.
 */
const standard = (name: string, { cloth, rim, ink, fringe, hem }: Silk): Piece[] => [
  cord('M100,36 L100,8', 'wood', 7),
  cord('M34,34 L30,92 M166,34 L170,92', fringe, 5),
  solid(`M42,30 L158,30 ${hem}`, cloth),
  mark('M50,40 H150 V45 H50Z M50,52 H150 V54 H50Z', rim, 0.9),
  sign(name, 100, 102, 84, ink),
  cord('M26,30 L174,30', 'wood', 10),
  solid(round(26, 30, 9), 'gold'),
  solid(round(174, 30, 9), 'gold'),
  solid(round(100, 12, 9), 'gold'),
];

/**
 * The edge material also makes the foot and the crest, not just the frame.
 */
interface Wood {
  board: Material;
  edge: MaterialName;
  ink: string;
  glow: string;
}

const blessed: Wood = {
  board: ['#e07a5c', '#9a2f2a', '#541418'],
  edge: 'gold',
  ink: '#ffe6a6',
  glow: '#ffe0a0',
};
const feared: Wood = {
  board: ['#6d6a8c', '#332f4e', '#17142a'],
  edge: 'bronze',
  ink: '#ff9f7c',
  glow: '#c79bff',
};

/**
 * The frame is a full slab with the smaller board on top, which leaves a border of 9 at the sides,
 * 10 above and 6 below. The crest reaches down to y 50, over the frame's upper edge at 44, so no
 * gap shows.
 */
const tablet = (name: string, { board, edge, ink, glow }: Wood): Piece[] => [
  light(100, 96, 98, glow, 0.5),
  solid('M52,168 L148,168 L164,192 L36,192Z', edge),
  solid(slab(58, 44, 84, 128, 5), edge),
  solid(slab(67, 54, 66, 112, 3), board),
  sign(name, 100, 104, 58, ink),
  mark('M76,62 H124 V65 H76Z M76,153 H124 V156 H76Z', ink, 0.7),
  solid(both('M101,10 C88,10 84,22 74,24 C58,24 48,34 52,48 L101,50Z'), edge),
  ...gem(100, 32, 9, 'red'),
  crease('M66,40 C72,34 80,36 82,42 M134,40 C128,34 120,36 118,42', 2.2),
];

/** By their names: the sign, and what it stands on. */
const STANDARDS: Readonly<Record<string, readonly [sign: string, silk: Silk]>> = {
  'standard-ox': ['bull-horns', gate],
  'standard-soup': ['cooking-pot', gate],
  'standard-plum': ['plum', gate],
  'standard-wall': ['brick-wall', gate],
  'standard-left': ['bell-shield', gate],
  'standard-right': ['round-shield', gate],
  'standard-key': ['skeleton-key', gate],
  'standard-gate': ['heaven-gate', gate],
  'standard-reed': ['reed', river],
  'standard-boat': ['canoe', river],
  'standard-heron': ['heron', river],
  'standard-rain': ['raining', river],
  'standard-duck': ['duck', river],
  'standard-bridge': ['japanese-bridge', river],
  'standard-wave': ['big-wave', river],
  'standard-coin': ['two-coins', river],
  'standard-wick': ['candle-flame', lamp],
  'standard-moth': ['butterfly', lamp],
  'standard-dusk': ['sunset', lamp],
  'standard-thief': ['candle-holder', lamp],
  'standard-sparrow': ['hummingbird', lamp],
  'standard-half': ['moon', lamp],
  'standard-embers': ['burning-embers', lamp],
  'standard-morning': ['sunrise', lamp],
};

/**
 * These names are spread into the final record after the standards, so a name used in both tables
 * would end up as the tablet.
 */
const TABLETS: Readonly<Record<string, readonly [sign: string, wood: Wood]>> = {
  'tablet-plough': ['grain-bundle', blessed],
  'tablet-star': ['polar-star', blessed],
  'tablet-well': ['well', blessed],
  'tablet-book': ['open-book', blessed],
  'tablet-sail': ['sailboat', blessed],
  'tablet-anvil': ['anvil', blessed],
  'tablet-crown': ['crown', feared],
  'tablet-fog': ['fog', feared],
  'tablet-flute': ['flute', feared],
  'tablet-mirror': ['mirror-mirror', feared],
  'tablet-pot': ['camp-cooking-pot', feared],
  'tablet-judge': ['gavel', feared],
};

/**
 * The type parameter ties a table to its painter: a table of silks cannot be passed with tablet.
 * The arrow delays the painting until a relic is called.
 */
const painted = <Ground>(
  signs: Readonly<Record<string, readonly [string, Ground]>>,
  paint: (sign: string, ground: Ground) => Piece[],
): Record<string, Relic> =>
  Object.fromEntries(
    Object.entries(signs).map(([name, [what, ground]]) => [name, () => paint(what, ground)]),
  );

export const relicsOfHonour: Readonly<Record<string, Relic>> = {
  ...painted(STANDARDS, standard),
  ...painted(TABLETS, tablet),
};
