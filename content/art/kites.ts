/*
 * Builds three kites out of painted pieces and offers them in two ways. relicsOfKites maps names
 * to functions that gather pieces when called: a whole kite joins its parts in the order of PARTS,
 * a single part goes through alone, which enlarges it. The kites folder instead paints one part at
 * its place in the whole, without enlarging it, so that the pictures fit when stacked. Both read
 * KITES, which is built once as the module loads, so the helpers it calls must be defined above
 * it.
 */
import { picture } from './canvas.ts';
import type { Folder } from './index.ts';
import type { Material, MaterialName } from './materials.ts';
import {
  both,
  cord,
  crease,
  mark,
  type Piece,
  paintPieces,
  placed,
  type Relic,
  round,
  solid,
} from './relicKit.ts';
import { sign } from './relicsOfHonour.ts';

// Kites that players put together piece by piece. All pieces of one lie where the whole kite has them.

/** From what lies behind to what lies in front. */
const PARTS = ['tail', 'frame', 'silk', 'eyes', 'whistle', 'reel'] as const;
/**
 * Taken from PARTS, so a part added there must also be given to each kite in KITES and to ALONE
 * before the types agree.
 */
type Part = (typeof PARTS)[number];
type Kite = Record<Part, readonly Piece[]>;

/**
 * Each of these materials runs from its light tone to its dark one. Several of the tones are
 * written out again as plain strings in the creases and marks below, such as '#a32a26' in the
 * carp's tail, so a change here does not reach those.
 */
const red: Material = ['#ffb99a', '#e85a3c', '#a32a26'];
const golden: Material = ['#fff0b0', '#f5c04a', '#b0691c'];
const navy: Material = ['#8fb2ea', '#3b5fa8', '#1d2f66'];
const sky: Material = ['#e6f8ff', '#9fd4f2', '#5590c4'];
const rose: Material = ['#ffe2ea', '#f58fae', '#b0486e'];
const green: Material = ['#c9f5b4', '#4fae6a', '#1f6146'];
const teal: Material = ['#d6fff0', '#6fd0ba', '#2c8078'];

/** Both eyes, wide open: a kite sees more than others. */
const eyes = (x: number, y: number, size: number, iris: string): Piece[] => [
  solid(both(round(x, y, size)), ['#ffffff', '#fffaf0', '#d9d2c4']),
  mark(both(round(x + size * 0.1, y - size * 0.05, size * 0.62)), iris),
  mark(both(round(x + size * 0.12, y, size * 0.36)), '#1b1218'),
  mark(both(round(x - size * 0.1, y - size * 0.25, size * 0.18)), '#ffffff'),
];

/**
 * Drawn around 100,100, where the two loops meet under the knot, and then moved to x,y at 0.62 of
 * its size. The swallow wears two, at 66 and 134 with turns of 40 and -40, so they mirror each
 * other about the middle line at 100.
 */
const bow = (x: number, y: number, turn: number): Piece[] =>
  placed(
    [
      solid(
        'M100,100 C88,86 74,84 70,92 C68,104 84,110 100,100Z M100,100 C112,86 126,84 130,92 C132,104 116,110 100,100Z',
        rose,
      ),
      solid(round(100, 99, 5), rose),
    ],
    x,
    y,
    0.62,
    turn,
  );

/** Rows of scales down the back. */
const scales = (rows: readonly (readonly [y: number, ...xs: number[]])[], colour: string): Piece[] =>
  rows.flatMap(([y, ...xs]) =>
    xs.map((x) => crease(`M${x - 8},${y} C${x - 7},${y + 9} ${x + 7},${y + 9} ${x + 8},${y}`, 2.6, colour)),
  );

/** Split bamboo. */
const bamboo = (...rods: string[]): Piece[] => rods.map((rod) => cord(rod, 'wood', 5.5));

/** It hums as long as the wind blows. */
const whistle = (x: number, y: number, material: MaterialName): Piece[] => [
  cord(`M${x - 26},${y + 2} C${x - 12},${y - 7} ${x + 12},${y - 7} ${x + 26},${y + 2}`, 'wood', 3),
  ...[-15, 15].flatMap((aside) => [
    solid(round(x + aside, y + 2, 7, 8), material),
    mark(round(x + aside, y - 1, 3.2, 1.8), '#1b1218'),
  ]),
  solid(round(x, y, 9, 11), 'gold'),
  mark(round(x, y - 4, 4, 2.2), '#1b1218'),
];

/** What the string is wound on. */
const reel = (material: MaterialName): Piece[] => [
  cord('M158,186 L186,158', 'wood', 6),
  solid('M160,166 L178,148 L194,164 L176,182Z', material),
  ...[0, 5, 10].map((step) =>
    crease(`M${164 + step},${166 + step} L${179 + step},${151 + step}`, 1.8, '#fff8e2'),
  ),
  solid(round(177, 165, 4.5), 'brass'),
];
/**
 * The string comes before the reel because later pieces cover earlier ones. Its end at 168,160
 * lies just inside the reel's body, which hides it, so the two must be moved together.
 */
const onString = (material: MaterialName): Piece[] => [
  cord('M100,72 C112,110 128,150 168,160', 'paper', 2.2),
  ...reel(material),
];

/** Smaller and smaller discs follow the dragon's head. */
const segments = (
  [
    [126, 158, 13],
    [114, 138, 17],
    [102, 116, 21],
  ] as const
).flatMap(([x, y, r]) => [
  cord(`M${x - r - 13},${y + 3} L${x + r + 13},${y - 3}`, 'wood', 2.6),
  solid(round(x - r - 15, y + 3, 4), golden),
  solid(round(x + r + 15, y - 3, 4), golden),
  solid(round(x, y, r), green),
  mark(round(x, y, r * 0.62), '#f5c04a', 0.95),
  mark(round(x, y, r * 0.34), '#e85a3c'),
]);

/**
 * The reel's material is kept apart from KITES because it is needed twice: with the string in the
 * whole kite, and without it in alone. The keys also fix which kites KITES must hold.
 */
const REELS = { carp: 'red', swallow: 'blue', dragon: 'leaf' } as const;

/**
 * All coordinates share one square of 200 units with the middle line at x = 100. Half outlines
 * given to both run on to x = 101, so the two halves overlap and leave no seam. Within a part the
 * order counts too: the swallow's navy cap comes after its sky body and covers the top of it.
 */
const KITES: Readonly<Record<keyof typeof REELS, Kite>> = {
  carp: {
    tail: [
      cord('M92,136 C84,152 96,164 86,186', golden, 7),
      cord('M108,136 C116,152 104,164 114,186', red, 7),
      solid(
        'M100,124 C82,132 66,150 60,168 C76,164 88,156 100,146 C112,156 124,164 140,168 C134,150 118,132 100,124Z',
        red,
      ),
      ...[76, 88, 112, 124].map((x) => crease(`M${65 + x * 0.35},138 L${x},154`, 2, '#a32a26')),
    ],
    frame: bamboo('M44,112 C70,98 130,98 156,112', 'M10,92 C50,62 150,62 190,92', 'M100,20 L100,148'),
    silk: [
      solid(both('M76,66 C52,58 30,66 18,86 C34,88 40,98 44,106 C56,100 68,98 80,96Z'), golden),
      crease('M30,82 C44,78 58,78 72,80 M170,82 C156,78 142,78 128,80', 2, '#b0691c'),
      solid(both('M101,26 C78,26 66,46 66,70 C66,98 82,122 96,138 L101,138Z'), red),
      mark(both('M101,60 C86,60 78,66 76,76 C80,100 90,116 101,128Z'), '#fbe9c8', 0.95),
      ...scales(
        [
          [74, 100],
          [84, 91, 109],
          [94, 100],
          [104, 93, 107],
          [113, 100],
        ],
        '#e85a3c',
      ),
    ],
    eyes: [
      ...eyes(84, 48, 9, '#f5c04a'),
      crease('M92,34 C97,38 103,38 108,34', 2.6, '#7e1a1e'),
      cord('M72,58 C58,60 52,68 50,78 M128,58 C142,60 148,68 150,78', golden, 3),
    ],
    whistle: whistle(100, 16, 'jade'),
    reel: onString(REELS.carp),
  },
  swallow: {
    tail: [
      solid(both('M101,108 C92,116 76,146 54,172 C74,168 90,152 101,130Z'), navy),
      crease('M92,124 C84,142 74,156 64,166 M108,124 C116,142 126,156 136,166', 2.2, '#8fb2ea'),
      ...bow(66, 170, 40),
      ...bow(134, 170, -40),
    ],
    frame: bamboo('M24,92 C70,66 130,66 176,92', 'M4,42 C50,36 150,36 196,42', 'M100,22 L100,128'),
    silk: [
      solid(both('M101,52 C84,40 52,34 12,46 C24,58 32,72 36,88 C52,78 72,76 88,86 L101,90Z'), navy),
      mark(both('M92,58 C74,50 56,46 36,50 C46,56 52,64 56,72 C68,68 80,68 92,74Z'), '#9fd4f2', 0.95),
      ...[53, 147].map((x) => sign('flower-emblem', x, 60, 24, '#f58fae')),
      solid(both('M101,30 C84,30 78,42 80,58 C82,84 90,104 101,120Z'), sky),
      mark(both('M101,62 C92,62 88,68 88,76 C90,92 95,104 101,112Z'), '#ffffff', 0.85),
      solid(both('M101,28 C86,28 78,36 78,48 C84,54 92,56 101,56Z'), navy),
    ],
    eyes: [...eyes(89, 42, 7, '#9fd4f2'), solid('M94,49 L106,49 L100,60Z', golden)],
    whistle: whistle(100, 18, 'pink'),
    reel: onString(REELS.swallow),
  },
  dragon: {
    tail: [cord('M132,168 C146,172 150,186 166,186', golden, 6), ...segments],
    frame: bamboo('M34,96 C60,80 140,80 166,96', 'M16,80 C56,50 144,50 184,80', 'M100,20 L100,116'),
    silk: [
      solid(both('M72,54 C50,50 34,58 24,74 C36,74 42,80 44,90 C56,84 66,82 76,84Z'), teal),
      solid(both('M101,28 C76,28 62,44 62,66 C62,78 70,84 74,92 C80,104 90,108 101,108Z'), green),
      mark(both('M101,76 C86,74 78,80 80,90 C86,100 94,103 101,103Z'), '#fbe9c8', 0.95),
      mark(both(round(93, 84, 2.6)), '#1f6146'),
    ],
    eyes: [
      ...eyes(82, 60, 10, '#f5c04a'),
      solid(both('M78,38 C66,30 62,16 66,2 C74,12 84,18 92,30Z'), golden),
      cord('M74,92 C58,98 50,110 44,122 M126,92 C142,98 150,110 156,122', red, 3.4),
      crease('M84,94 C92,99 108,99 116,94', 2.4, '#7e1a1e'),
      mark(both('M70,46 C78,42 88,44 94,50 C86,50 78,52 72,54Z'), '#1f6146'),
    ],
    whistle: whistle(100, 14, 'violet'),
    reel: onString(REELS.dragon),
  },
};
type Name = keyof typeof KITES;

/** How large pieces are painted that lie there alone. */
const ALONE: Readonly<Record<Part, number>> = {
  tail: 1.4,
  frame: 1.2,
  silk: 1.2,
  eyes: 1.9,
  whistle: 2.2,
  reel: 3,
};
/**
 * Applies to rods shown alone. In the whole kite they keep their own width.
 */
const THICK = 1.9;

function alone(kite: Name, part: Part): Piece[] {
  // KITES holds the reel with its string, which leads up to the kite and would hang loose here, so
  // the bare reel is built anew.
  const pieces = part === 'reel' ? reel(REELS[kite]) : KITES[kite][part];
  // Spreading makes new rods, so the thicker width never gets back into KITES and the whole kite
  // stays slender. A width of 5.5 becomes 10.45, and a rod without a width counts as 0.
  const thick =
    part === 'frame' ? pieces.map((rod) => ({ ...rod, width: THICK * (rod.width ?? 0) })) : pieces;
  return placed(thick, 100, 100, ALONE[part]);
}

/** "kite-carp", and each of its pieces: "kite-carp-tail". */
export const relicsOfKites: Readonly<Record<string, Relic>> = Object.fromEntries(
  Object.entries(KITES).flatMap(([name, kite]): [string, Relic][] => [
    [`kite-${name}`, () => PARTS.flatMap((part) => kite[part])],
    ...PARTS.map((part): [string, Relic] => [`kite-${name}-${part}`, () => alone(name as Name, part)]),
  ]),
);

const SIZE = 520;
/** Around the box of the pieces, for their outline. */
const EDGE = 8;

/** "kite/carp-tail.png": one piece, where it lies when all of them are laid on each other. */
export const kites: Folder = {
  start: 'kite/',
  // Each address is a batch of its own, so one call of draw yields one picture.
  batch: (name) => name,
  draw(_, address) {
    // "kite/carp-tail.png" loses its folder and its ending and splits into "carp" and "tail". The
    // hyphen is the divider, so names of kites and parts must not contain one.
    const [name, part] = address
      .slice('kite/'.length)
      .replace(/\.\w+$/, '')
      .split('-');
    // The casts check nothing at run time. An unknown kite or part, or an address without a
    // hyphen, falls back to no pieces and still gives a picture under its address, with nothing on
    // it.
    const pieces = KITES[name as Name]?.[part as Part] ?? [];
    const canvas = picture(SIZE, SIZE, (pen) => {
      // The 200 units and an edge on both sides fill the picture: 520 / 216 is about 2.41 pixels
      // to the unit.
      const scale = SIZE / (200 + 2 * EDGE);
      pen.scale(scale, scale);
      // Comes after the scaling, so EDGE counts in kite units: the point 0,0 lands about 19 pixels
      // in from the corner. Moving first would shift it by 8 pixels only and upset the margins.
      pen.translate(EDGE, EDGE);
      paintPieces(pen, pieces, 3);
    });
    return { [address]: canvas };
  },
};
