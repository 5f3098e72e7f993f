/*
 * Draws dishes and fruit, and a jasmine flower, from a few shared colours and table parts. What
 * lies behind is listed first: a plate comes before its food, while a bowl comes after its
 * contents so that its wall hides their lower half. Every entry of the map builds a new list when
 * called.
 */
import { cord, crease, mark, type Piece, placed, type Relic, round, slab, solid } from './relicKit.ts';

/**
 * For gloss on fruit; white that belongs to a dish itself is written out where it is used.
 */
const SHINE = '#ffffff';
/**
 * As const keeps these as exactly three colours, as solid and cord need them. The festival relics
 * write out the same shades for their steam and won't follow a change here.
 */
const STEAM = ['#ffffff', '#eef2f4', '#c8d2da'] as const;
/**
 * Also colours the petals of jasmine, not just rice. The grains in bowl-of-rice repeat the darkest
 * shade as a fixed value.
 */
const RICE = ['#ffffff', '#f6f2e6', '#cfc8b4'] as const;
/**
 * Shared by fish and chicken. The cuts on the fish repeat the darkest shade as a fixed value.
 */
const CRUST = ['#ffdc9c', '#d98c3e', '#84481c'] as const;
/**
 * The surface of the soup in both noodles and hot-meal.
 */
const BROTH = ['#ffcf7a', '#e08a34', '#a2521c'] as const;

/**
 * The size is the half width, and the spot is 1.7 times as tall: 10 gives 10 by 17, leaning by 24.
 */
const shine = (x: number, y: number, size: number): Piece =>
  mark(round(x, y, size, size * 1.7, 24), SHINE, 0.55);

/**
 * Three like wisps, 32 apart, that end at y 54 or above and so leave the space below for the dish.
 */
const steam = (): Piece[] => [
  cord('M70,54 C60,42 78,34 68,18 M102,50 C92,36 110,28 100,12 M134,54 C124,42 142,34 132,18', STEAM, 5),
];

/**
 * Meant to be listed before the food, which then covers whatever part of the sticks it reaches.
 */
const sticks = (): Piece[] => [cord('M112,18 L188,58 M126,8 L194,46', 'wood', 7)];

/**
 * Has to come last among contents and bowl. The wall begins at y 96, so a soup oval at 92 with a
 * height of 26 to each side shows from 66 to 96 and loses the rest behind the wall.
 */
const bowlOf = (colour: 'blue' | 'red' | 'dark'): Piece[] => [
  solid('M20,96 L180,96 C178,142 148,166 132,172 L132,184 L68,184 L68,172 C52,166 22,142 20,96Z', colour),
  crease('M30,116 C60,128 140,128 170,116', 3, '#ffffff'),
];

/**
 * Comes before the food, unlike bowlOf, because food lies on a plate and not behind its edge.
 */
const plate = (): Piece[] => [
  solid(round(100, 150, 92, 30), 'bone'),
  mark(round(100, 146, 70, 18), '#c9bda6', 0.7),
];

/** A roll of rice in seaweed, with something in its middle. */
const rollWith = (x: number, y: number, filling: string): Piece[] => [
  solid(
    `M${x - 36},${y} L${x - 36},${y + 40} C${x - 34},${y + 62} ${x + 34},${y + 62} ${x + 36},${y + 40} L${x + 36},${y}Z`,
    'ink',
  ),
  solid(round(x, y, 36, 21), RICE),
  mark(round(x, y, 17, 9), filling),
];

/** What the kitchen serves. Drinks are painted with other flasks. */
export const relicsOfFood: Record<string, Relic> = {
  // The stem begins at y 50, below the fruit's top at 44, and the fruit painted after it hides
  // that end.
  plum: () => [
    cord('M102,50 C98,32 108,20 122,12', 'wood', 7),
    solid('M112,36 C130,10 166,12 184,30 C162,52 132,54 112,36Z', 'leaf'),
    solid(round(98, 116, 70, 72), 'violet'),
    crease('M104,46 C78,82 80,146 106,186', 3.2, '#58358f'),
    shine(58, 94, 11),
  ],
  // Here too the stem starts inside the fruit, at 40 against a top of 34.
  pear: () => [
    cord('M100,40 C98,26 106,16 116,10', 'wood', 7),
    solid('M106,32 C124,8 156,12 172,28 C152,48 124,48 106,32Z', 'leaf'),
    solid(
      'M100,34 C122,34 130,54 132,78 C136,104 162,116 162,146 C162,178 134,190 100,190 C66,190 38,178 38,146 C38,116 64,104 68,78 C70,54 78,34 100,34Z',
      ['#f8f9b4', '#c3d452', '#70902c'],
    ),
    shine(64, 138, 10),
  ],
  // The cut half is three discs of radius 46, 37 and 32, which leaves 9 of peel and 5 of pith. The
  // upright line is 64 long, exactly the width of the flesh, so the radii and lines must change
  // together.
  orange: () => [
    solid('M84,38 C94,12 128,8 148,22 C134,46 106,52 84,38Z', 'leaf'),
    solid(round(88, 112, 72, 70), ['#ffe0a0', '#ff9f38', '#c25c18']),
    shine(50, 88, 11),
    solid(round(142, 144, 46), ['#ffcf7a', '#ff9f38', '#c25c18']),
    mark(round(142, 144, 37), '#fff0cc'),
    mark(round(142, 144, 32), '#ffb84d'),
    crease('M142,112 V176 M114,128 L170,160 M170,128 L114,160', 4, '#fff0cc'),
  ],
  // Rows of four, three, two and one. Neighbours are about 32 apart but 42 wide, so they overlap;
  // each gloss directly follows its berry, and the next berry can cover both.
  grapes: () => [
    cord('M104,44 C100,30 108,18 122,12', 'wood', 8),
    solid('M100,42 C70,10 34,20 22,44 C46,66 80,62 100,42Z', 'leaf'),
    ...[
      [52, 70],
      [84, 66],
      [116, 66],
      [148, 70],
      [66, 98],
      [100, 96],
      [134, 98],
      [82, 126],
      [118, 126],
      [100, 154],
    ].flatMap(([x, y]) => [solid(round(x, y, 21), 'violet'), mark(round(x - 7, y - 8, 5, 4), SHINE, 0.8)]),
  ],
  // Rind, pale layer and flesh share the straight edge at y 66 and shrink inwards, from x 10 to 22
  // to 32, so each leaves a band of the one before.
  watermelon: () => [
    solid('M10,66 L190,66 C188,136 150,178 100,178 C50,178 12,136 10,66Z', 'leaf'),
    mark('M22,66 L178,66 C176,130 142,164 100,164 C58,164 24,130 22,66Z', '#f4f7d8'),
    mark('M32,66 L168,66 C166,122 136,152 100,152 C64,152 34,122 32,66Z', '#f0564e'),
    ...[
      [66, 86],
      [100, 90],
      [134, 86],
      [82, 114],
      [118, 114],
      [100, 136],
    ].map(([x, y]) => mark(round(x, y, 4.5, 7), '#3a1a1a')),
  ],
  'bowl-of-rice': () => [
    ...sticks(),
    solid('M34,100 C36,52 72,40 100,40 C128,40 164,52 166,100Z', RICE),
    crease('M62,72 l10,4 M92,58 l10,3 M120,70 l9,-4 M82,84 l9,-3 M112,88 l10,3 M142,84 l8,4', 4, '#cfc8b4'),
    ...bowlOf('blue'),
  ],
  // Egg and greens come after the noodles to float on top, but before the bowl.
  noodles: () => [
    ...sticks(),
    solid(round(100, 92, 78, 26), BROTH),
    crease(
      'M40,92 C56,74 70,106 86,88 M70,100 C86,80 104,110 120,90 M106,98 C120,80 138,104 158,88',
      6,
      '#ffe9a8',
    ),
    mark(round(70, 82, 17, 10), '#ffffff'),
    mark(round(70, 82, 8, 6), '#ffb02e'),
    crease('M112,76 l16,4 M136,80 l12,-4', 5, '#5a9a3c'),
    ...bowlOf('red'),
  ],
  'fried-fish': () => [
    ...plate(),
    solid(
      'M16,116 C48,70 116,66 148,106 L184,78 C178,102 178,122 188,146 L148,124 C116,160 46,156 16,116Z',
      CRUST,
    ),
    crease('M74,86 L64,144 M98,82 L90,148 M122,92 L116,140', 5, '#84481c'),
    mark(round(42, 110, 6), '#fff6e0'),
    mark(round(42, 110, 3), '#2a1a14'),
  ],
  'hot-meal': () => [
    ...steam(),
    solid(round(100, 90, 80, 26), BROTH),
    mark(round(70, 86, 16, 9), '#f0564e'),
    mark(round(118, 82, 18, 9), '#8a4a1e'),
    mark(round(100, 98, 13, 7), '#7dba4a'),
    mark(round(142, 94, 11, 6), '#ffe9a8'),
    ...bowlOf('dark'),
    cord('M22,112 C2,112 2,138 30,136 M178,112 C198,112 198,138 170,136', 'dark', 7),
  ],
  'roast-chicken': () => [
    ...plate(),
    solid('M24,120 C24,78 66,54 108,62 C152,70 176,98 166,132 C150,162 40,164 24,120Z', CRUST),
    solid('M108,120 C104,92 136,80 152,98 L184,72 L192,84 L164,112 C164,136 116,146 108,120Z', CRUST),
    solid(round(188, 72, 9), 'bone'),
    shine(62, 88, 9),
  ],
  // The upper roll is first because its lower end, near y 108, reaches behind the front two, whose
  // tops begin at 87.
  sushis: () => [
    ...rollWith(100, 52, '#ff8a5c'),
    ...rollWith(56, 108, '#7dba4a'),
    ...rollWith(144, 108, '#ffcf4a'),
  ],
  // The petals have their roots near 100,100, so turning them in steps of 72 opens them around
  // 100,96. The yellow centre covers the roots.
  jasmine: () => [
    solid('M28,150 C48,118 86,122 104,140 C84,172 48,172 28,150Z', 'leaf'),
    solid('M172,150 C152,118 114,122 96,140 C116,172 152,172 172,150Z', 'leaf'),
    ...[0, 72, 144, 216, 288].flatMap((turn) =>
      placed([solid('M100,104 C70,76 76,34 100,18 C124,34 130,76 100,104Z', RICE)], 100, 96, 0.9, turn),
    ),
    mark(round(100, 96, 13), '#ffcf4a'),
    mark(slab(97, 90, 6, 12, 3), '#e08a34'),
  ],
};
