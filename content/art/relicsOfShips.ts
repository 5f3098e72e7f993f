/*
 * Builds four cloud ships from one drawing, told apart by materials, figurehead, roofs and wings.
 * `ship` takes a description and returns the function that draws it. Roofs, sails and head are
 * listed before the hull, which hides their feet; portholes and wings follow it and lie in front.
 */
import type { MaterialName } from './materials.ts';
import { cord, crease, gem, light, mark, type Piece, type Relic, round, slab, solid } from './relicKit.ts';

// Ships that sail on clouds, seen from the side, with their heads to the right.

interface Ship {
  hull: MaterialName;
  rail: MaterialName;
  /**
   * The tall one moves with the roofs, while the small one stays at x 138.
   */
  sails: readonly [tall: MaterialName, small: MaterialName];
  /** What looks ahead at the bow. */
  head?: 'carp' | 'dragon';
  /** So many roofs stand on the stern. */
  roofs?: number;
  /** It has wings in place of oars. */
  wings?: MaterialName;
}

/** A sail with its ribs, like the fin of a fish. */
function sail(x: number, top: number, width: number, height: number, material: MaterialName): Piece[] {
  // The mast splits the width 42 to 58. With x 78, top 22, width 62 and height 84, the sail runs
  // from about 52 to 114 and its foot is at 106.
  const [left, right, foot] = [x - width * 0.42, x + width * 0.58, top + height];
  const ribs = [0.24, 0.48, 0.72].map((share) => {
    const y = top + height * share;
    // Lower ribs are longer because the sail widens downward: the right end is held back by 4.56
    // at share 0.24, but by 1.68 at 0.72. Each rib rises by 5 toward the right.
    return `M${left + 3 - share * 3},${y + 5} L${right - 6 + share * 6},${y}`;
  });
  return [
    cord(`M${x},${top - 10} L${x},${foot + 16}`, 'wood', 5),
    solid(
      `M${left + 4},${top + 8} L${right - 10},${top - 6} Q${right + 8},${top + height * 0.5} ${right},${foot} L${left},${foot + 4} Q${left + 9},${top + height * 0.5} ${left + 4},${top + 8}Z`,
      material,
    ),
    crease(ribs.join(' '), 2.6),
  ];
}

/**
 * Made once on loading, unlike the other parts, and shared by ships with the same head, so these
 * pieces must not be altered.
 */
const heads: Record<NonNullable<Ship['head']>, readonly Piece[]> = {
  carp: [
    solid('M156,116 C158,88 176,72 198,78 C202,92 194,108 178,118Z', 'fire'),
    mark(round(183, 89, 4.5), '#231620'),
  ],
  dragon: [
    solid(
      'M158,116 C162,96 160,82 170,72 L166,58 L178,66 C190,64 198,72 199,82 L190,90 C182,90 180,98 180,108 L172,124Z',
      'gold',
    ),
    mark(round(181, 76, 4), '#231620'),
    cord('M196,90 C200,98 196,104 190,102', 'red', 3),
  ],
};

const roof = (floor: number): Piece[] => {
  // Floor 0 gives y 96 and half 27, floor 1 gives 72 and 21. The upper walls end at 94, below the
  // lower roof's ridge at 82, so they cover it. From floor 5 on, `half` would be negative.
  const y = 96 - floor * 24;
  const half = 27 - floor * 6;
  return [
    solid(slab(38 - half * 0.7, y, half * 1.4, 22, 2), 'paper'),
    mark(slab(33, y + 7, 10, 10, 2), '#ffcf6a'),
    solid(
      `M${38 - half - 4},${y + 2} Q${38 - half * 0.5},${y - 4} ${38},${y - 14} Q${38 + half * 0.5},${y - 4} ${38 + half + 4},${y + 2}Z`,
      'jade',
    ),
  ];
};

/**
 * With roofs the tall mast goes from 78 to 94, because the lowest eaves reach x 69 and the sail
 * would otherwise begin at 52. Missing head or wings add an empty list.
 */
const ship =
  ({ hull, rail, sails: [tall, small], head, roofs = 0, wings }: Ship): Relic =>
  () => [
    light(100, 150, 90, '#d8f0ff', 0.5),
    ...Array.from({ length: roofs }, (_, floor) => roof(floor)).flat(),
    ...sail(roofs ? 94 : 78, roofs ? 18 : 22, 62, 84, tall),
    ...sail(138, 50, 42, 56, small),
    cord(`M${roofs ? 94 : 78},10 L${roofs ? 118 : 102},16`, 'red', 6),
    ...(head ? heads[head] : []),
    solid(
      'M6,104 L20,106 C50,122 134,124 164,112 L184,98 C186,134 164,164 134,168 L58,168 C26,164 8,138 6,104Z',
      hull,
    ),
    crease('M18,132 C60,142 134,142 176,126 M34,152 C70,158 126,158 158,148', 2.2),
    solid(
      'M4,100 L20,102 C50,118 134,120 164,108 L186,94 L185,106 L165,120 C134,132 50,130 20,114 L6,112Z',
      rail,
    ),
    ...[58, 84, 110, 136].flatMap((x) => [
      solid(round(x, 138, 7), 'iron'),
      mark(round(x, 138, 3.6), '#231620'),
    ]),
    ...(wings
      ? [
          solid(
            'M92,144 C60,146 26,166 10,196 C40,190 52,186 62,194 C72,184 84,182 94,188 C104,176 112,160 112,146Z',
            wings,
          ),
          crease('M96,150 C70,158 46,172 30,188 M102,152 C86,162 74,174 66,188', 2.4),
        ]
      : []),
    ...(head === 'dragon' ? gem(24, 118, 6, 'red') : []),
  ];

export const relicsOfShips: Readonly<Record<string, Relic>> = {
  'sky-sampan': ship({ hull: 'wood', rail: 'leather', sails: ['paper', 'bone'] }),
  'sky-junk': ship({ hull: 'wood', rail: 'red', sails: ['fire', 'paper'], head: 'carp' }),
  'sky-galley': ship({ hull: 'bronze', rail: 'gold', sails: ['red', 'fire'], head: 'dragon', roofs: 1 }),
  'sky-palace': ship({
    hull: 'ink',
    rail: 'gold',
    sails: ['violet', 'pink'],
    head: 'dragon',
    roofs: 2,
    wings: 'jade',
  }),
};
