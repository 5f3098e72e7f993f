/*
 * Builds the drawings of natural and treasure-like relics as lists of shaped pieces, held in one
 * map from a name to a function. Outlines are written as path text on a square of about 200 by 200
 * with its middle at 100,100, and the small builders above the map turn them into pieces that
 * several entries share in other colours, places or sizes. An entry joins such lists, and the
 * order matters: what comes later lies over what came before, so glows come first and highlights
 * late. Loading the module only makes strings and functions; the pieces are built when an entry is
 * called.
 */
import type { Material, MaterialName } from './materials.ts';
import {
  both,
  cord,
  crease,
  gem,
  light,
  mark,
  type Piece,
  placed,
  type Relic,
  round,
  slab,
  solid,
  sparkle,
  without,
} from './relicKit.ts';

// What grows, flows, burns and shines: the stuff that all raising needs. The names are those of the signs.

const dropOf = (material: MaterialName): Piece[] => [
  solid(
    'M100,14 C118,58 156,88 156,126 C156,162 130,184 100,184 C70,184 44,162 44,126 C44,88 82,58 100,14Z',
    material,
  ),
  mark(round(72, 128, 9, 22, 20), '#ffffff', 0.8),
];

/**
 * Shared by the orange fire, the blue fire and the shield's emblem, so a change to this outline
 * shows in all three. It stands on 100,186 and fills most of the square; the shield shrinks it
 * with placed.
 */
const FLAME =
  'M100,186 C56,186 34,156 40,120 C44,96 62,88 64,56 C78,66 84,78 86,90 C98,66 98,36 88,10 C130,28 146,62 144,90 C150,84 152,76 152,68 C166,92 170,126 160,150 C150,174 128,186 100,186Z';
/**
 * The bright core, drawn to sit inside FLAME: its foot is at y 180, six units above the outer foot
 * at 186. It has to come after FLAME in a list, or the larger shape would cover it. If one outline
 * is moved, the other must follow.
 */
const INNER =
  'M100,180 C78,180 66,164 70,146 C74,132 88,126 90,104 C104,114 112,126 112,138 C118,134 120,128 120,122 C130,136 134,150 128,164 C122,176 112,180 100,180Z';

/** A crystal that stands on its point; its left side is lit. */
const shard = (x: number, top: number, width: number, foot: number, material: MaterialName): Piece[] => [
  solid(
    `M${x},${top} L${x + width},${top + width * 1.3} L${x + width * 0.8},${foot} L${x - width * 0.8},${foot} L${x - width},${top + width * 1.3}Z`,
    material,
  ),
  mark(
    `M${x},${top + 4} L${x - width * 0.1},${foot - 3} L${x - width * 0.74},${foot - 3} L${x - width * 0.92},${top + width * 1.34}Z`,
    '#ffffff',
    0.42,
  ),
];

/**
 * The stone is drawn once around 100,100 and then moved and scaled as a group, so highlight and
 * edges stay on its faces. With y 78 and size 0.66 the top corner at 44 lands at 78 - 56 × 0.66,
 * about 41. The edge lines have a fixed grey and do not follow the material.
 */
const boulder = (x: number, y: number, size: number, material: MaterialName | Material = 'stone'): Piece[] =>
  placed(
    [
      solid('M24,132 L36,76 L78,44 L132,50 L172,92 L178,140 L142,160 L54,160Z', material),
      mark('M78,48 L130,53 L112,88 L52,92 L40,78Z', '#ffffff', 0.34),
      crease('M52,92 L112,88 L134,52 M112,88 L142,156', 2.4, '#6a6d6a'),
    ],
    x,
    y,
    size,
  );

/**
 * Here x and y are the centre and size is the distance from there to a tip. The corners are worked
 * out at their final place, so no call to placed is needed.
 */
const starOf = (x: number, y: number, size: number, material: MaterialName): Piece[] => {
  // Ten corners make five tips with five notches between them. Even numbers are tips and odd ones
  // notches, so the count has to stay even for the two to alternate around the whole outline.
  const points = Array.from({ length: 10 }, (_, i) => {
    // Each step turns by 36 degrees, and the quarter turn taken off makes the first tip point up,
    // since y grows downwards. Notches lie at half the reach. For starOf(100, 76, 58), corner 0 is
    // at 100,18 and corner 1, with reach 29, is near 117,52.5.
    const [turn, reach] = [(i * Math.PI) / 5 - Math.PI / 2, i % 2 ? size * 0.5 : size];
    // The pair is already written as path text, so joining the corners with " L" and putting an M
    // in front gives the full outline.
    return `${x + Math.cos(turn) * reach},${y + Math.sin(turn) * reach}`;
  });
  // The glint's offset and radii are shares of size, so it keeps its place at the upper left on
  // large and small stars alike: a size of 58 puts it 11.6 left of and 17.4 above the centre.
  return [
    solid(`M${points.join(' L')}Z`, material),
    mark(round(x - size * 0.2, y - size * 0.3, size * 0.2, size * 0.13, -30), '#ffffff', 0.85),
  ];
};

/**
 * Both arguments are plain colours for the flat marks, not material names; the glass has its own
 * three fixed shades. The bright strip repeats the top curve of the liquid and returns about nine
 * units lower, so the two curves must be changed together. Collar and stopper come last to cover
 * the open end of the neck.
 */
const flaskOf = (liquid: string, bright: string): Piece[] => [
  solid(round(100, 122, 62), ['#ffffff', '#cfe8ee', '#8ab0c0']),
  solid('M82,34 L118,34 L116,72 L84,72Z', ['#ffffff', '#cfe8ee', '#8ab0c0']),
  mark('M42,114 C66,102 132,126 158,112 C166,150 140,180 100,180 C60,180 34,150 42,114Z', liquid),
  mark('M42,114 C66,102 132,126 158,112 L159,121 C132,134 66,111 41,124Z', bright),
  mark(round(66, 96, 7, 14, 36), '#ffffff', 0.95),
  mark(round(116, 152, 6), bright),
  mark(round(92, 146, 4), bright),
  solid(slab(78, 28, 44, 13, 5), 'gold'),
  solid(slab(86, 8, 28, 22, 6), 'leather'),
];

/**
 * Every petal is the same outline turned about 100,100 by an equal share of the circle: five
 * petals give 0, 72, 144, 216 and 288 degrees. The outline must therefore have its base at
 * 100,100, or the petals will not meet in the middle. A count of zero gives an empty list.
 */
const petals = (count: number, outline: string, material: MaterialName, size = 1): Piece[] =>
  Array.from({ length: count }, (_, i) =>
    placed([solid(outline, material)], 100, 100, size, (i * 360) / count),
  ).flat();

/**
 * The stem starts at y 110 but the outer petals reach down to 130, so they must be listed after it
 * to hide its upper end. The inner bloom then covers the middle of the outer petals, and the curl
 * is drawn on top. The bouquet places three of these.
 */
export const roseOf = (): Piece[] => [
  cord('M100,110 C102,140 96,166 104,192', 'leaf', 8),
  solid('M100,150 C120,126 154,128 170,142 C150,164 120,168 100,150Z', 'leaf'),
  solid(
    'M38,60 C40,112 70,130 100,130 C130,130 160,112 162,60 C146,76 130,70 122,56 C110,70 90,70 78,56 C70,70 54,76 38,60Z',
    'red',
  ),
  solid('M62,44 C66,16 134,16 138,44 C140,84 122,100 100,100 C78,100 60,84 62,44Z', 'red'),
  crease('M78,44 C86,28 116,30 120,46 C122,64 92,66 92,50 C94,42 106,44 106,52', 4, '#861d24'),
];

/** A stone cut to a long shape. */
const cut = (stone: 'jade' | 'gold', line: string) => [
  solid('M100,8 L146,50 L146,150 L100,192 L54,150 L54,50Z', stone),
  mark('M100,12 L142,52 L122,66 L78,66 L58,52Z M58,54 L78,68 L78,132 L58,148Z', '#ffffff', 0.42),
  crease('M78,66 L122,66 L122,134 L78,134Z', 2.4, line),
  sparkle(140, 36, 13),
];

/** Cut to a point, with a broad table. */
const brilliant = (stone: MaterialName, line: string) => [
  solid('M58,28 L142,28 L182,84 L100,178 L18,84Z', stone),
  mark('M58,32 L78,84 L24,84Z M142,32 L122,84 L176,84Z', '#ffffff', 0.4),
  mark('M80,86 L120,86 L100,172Z', '#ffffff', 0.28),
  crease('M20,84 L180,84 M78,84 L100,174 L122,84 L100,30 L78,84', 2.4, line),
  sparkle(154, 36, 14),
];

/**
 * Keys are typed as plain strings, so the compiler does not catch a misspelt name in this map or
 * in a lookup. Each value is a function that takes no arguments and returns its pieces from back
 * to front.
 */
export const relicsOfNature: Record<string, Relic> = {
  // Wrapped in a function because dropOf needs a material; the rose below takes none and can be
  // given directly.
  drop: () => dropOf('blue'),
  // The same drop is shrunk and moved three times. At size 0.6 around y 122 its tip goes from 14
  // to 122 - 86 × 0.6, about 70. The upper drop is listed last, so it lies over the lower two
  // where they touch.
  droplets: () => [
    ...placed(dropOf('blue'), 58, 122, 0.6),
    ...placed(dropOf('jade'), 142, 122, 0.6),
    ...placed(dropOf('violet'), 100, 66, 0.66),
  ],
  // The glow comes first so that it shines from behind, then the body, then the core. The blue
  // fire uses the same two outlines at the same size and differs only in its colours and the
  // height of its glow.
  flame: () => [light(100, 110, 96, '#ff9a3c', 0.7), solid(FLAME, 'fire'), mark(INNER, '#fff0a0')],
  'small-fire': () => [light(100, 100, 96, '#7ad0ff', 0.7), solid(FLAME, 'blue'), mark(INNER, '#eefcff')],
  // The feather is drawn upright along x 100 and tilted by 34 degrees as a whole. Shaft and barbs
  // can so be edited with simple coordinates: each pair of barbs leaves the shaft at one height,
  // such as 62, and ends equally far to either side.
  feather: () => [
    ...placed(
      [
        solid('M100,196 L96,150 C62,132 58,60 100,8 C142,60 138,132 104,150Z', 'blue'),
        crease(
          'M100,190 L100,30 M100,62 L80,46 M100,62 L120,46 M100,90 L74,70 M100,90 L126,70 M100,118 L74,98 M100,118 L126,98',
          3,
          '#28559f',
        ),
      ],
      100,
      100,
      1,
      34,
    ),
  ],
  // Four leaves give quarter turns, and each outline starts and ends at 100,100. The stem begins
  // at y 110, within the lower leaf, and is listed first so that the leaf hides its end.
  clover: () => [
    cord('M100,110 C104,150 116,174 136,188', 'leaf', 8),
    ...petals(
      4,
      'M100,100 C72,84 54,58 66,38 C76,24 94,28 100,42 C106,28 124,24 134,38 C146,58 128,84 100,100Z',
      'leaf',
    ),
    sparkle(150, 40, 11),
  ],
  rose: roseOf,
  // The outer roses lean by 24 degrees in opposite ways, and the larger middle one lies over them.
  // The wrapping must follow all three to hide the stems: the middle stem ends at 64 + 92 × 0.7,
  // about 128, below the rim, which dips to about 118.
  bouquet: () => [
    ...placed(roseOf(), 62, 84, 0.62, -24),
    ...placed(roseOf(), 138, 84, 0.62, 24),
    ...placed(roseOf(), 100, 64, 0.7),
    solid('M52,108 C76,122 124,122 148,108 L116,194 L84,194Z', 'bone'),
    crease('M78,122 L94,190 M122,122 L106,190', 3),
    solid('M74,142 C88,152 112,152 126,142 L122,158 C110,164 90,164 78,158Z', 'red'),
  ],
  'flower-twirl': () => [
    light(100, 100, 96, '#ffc2da', 0.6),
    ...petals(5, 'M100,100 C66,84 58,36 96,16 C128,22 134,76 100,100Z', 'pink'),
    ...gem(100, 100, 17, 'gold'),
  ],
  // Wings and spots are written for the left side only, and both adds the mirrored side, where x
  // becomes 200 - x. The feelers are written out for each side, since they are one cord. The body
  // goes last and covers the line where the wings meet.
  butterfly: () => [
    solid(both('M99,96 C76,34 28,18 14,40 C6,66 34,104 98,108Z'), 'violet'),
    solid(both('M99,104 C62,108 38,126 44,152 C54,178 92,160 100,116Z'), 'pink'),
    mark(both(round(48, 58, 12, 9, 30)), '#ffffff', 0.75),
    mark(both(round(66, 142, 8, 7)), '#ffffff', 0.75),
    cord('M96,66 C92,44 80,32 70,28 M104,66 C108,44 120,32 130,28', 'dark', 3.4),
    solid(round(100, 108, 9, 42), 'dark'),
  ],
  'stone-block': () => boulder(100, 100, 1),
  'stone-pile': () => [...boulder(60, 132, 0.66), ...boulder(144, 134, 0.62), ...boulder(102, 78, 0.66)],
  // The shards end at y 140 to 144 with flat feet. The boulder follows them because its top is
  // near 150 - 56 × 0.8, about 105, so it hides those feet and the crystals seem to grow out of
  // it.
  minerals: () => [
    ...shard(70, 40, 20, 140, 'stone'),
    ...shard(124, 26, 24, 140, 'bone'),
    ...shard(98, 62, 19, 144, 'stone'),
    ...boulder(100, 150, 0.8),
    sparkle(152, 40, 11),
  ],
  'crystal-growth': () => [
    light(100, 90, 94, '#a8e4ff', 0.6),
    ...shard(56, 66, 17, 160, 'blue'),
    ...shard(146, 58, 18, 160, 'blue'),
    ...shard(100, 14, 27, 162, 'blue'),
    ...shard(78, 84, 16, 168, 'jade'),
    ...shard(124, 92, 16, 168, 'violet'),
    solid('M30,158 C60,146 140,146 170,158 L160,184 L40,184Z', 'stone'),
    sparkle(152, 30, 11),
  ],
  'crystal-cluster': () => [
    light(100, 100, 96, '#a8e4ff', 0.7),
    ...[0, 60, 120, 180, 240, 300].flatMap((turn) =>
      placed(shard(100, 2, 15, 92, turn % 120 ? 'blue' : 'violet'), 100, 100, 1, turn),
    ),
    ...gem(100, 100, 24, 'blue'),
  ],
  'crystal-shine': () => [
    light(100, 100, 98, '#a8e4ff', 0.9),
    solid('M100,26 L160,64 L160,136 L100,174 L40,136 L40,64Z', 'blue'),
    mark('M100,30 L156,66 L126,84 L74,84 L44,66Z', '#ffffff', 0.55),
    mark('M74,84 L126,84 L134,120 L100,140 L66,120Z', '#ffffff', 0.25),
    crease('M74,84 L126,84 L134,120 L100,140 L66,120Z', 2.2, '#28559f'),
    sparkle(150, 40, 16),
    sparkle(50, 150, 10),
  ],
  'floating-crystal': () => [
    light(100, 92, 96, '#c4a8ff', 0.8),
    solid('M100,8 L146,78 L100,172 L54,78Z', 'violet'),
    mark('M100,12 L100,166 L58,78Z', '#ffffff', 0.4),
    crease('M56,78 L100,92 L144,78 M100,92 L100,166', 2.4, '#58358f'),
    cord('M36,120 C50,152 150,152 164,120', 'gold', 6),
  ],
  // The second argument is the colour of the facet lines, a dark shade given separately because
  // the lines take a colour and not a material. The blue diamond uses the same cut and puts a glow
  // behind it.
  amethyst: () => brilliant('violet', '#58358f'),
  'blue-diamond': () => [light(100, 100, 96, '#9fdcff', 0.6), ...brilliant('blue', '#1d5aa0')],
  // Only jade and gold are accepted by cut, so another stone in this shape needs its parameter
  // type widened first.
  rupee: () => cut('jade', '#16665a'),
  // The glow stands before the spread pieces; after them it would lie over the stone.
  topaz: () => [light(100, 100, 96, '#ffe28a', 0.6), ...cut('gold', '#a9601a')],
  'rune-stone': () => [
    light(100, 100, 96, '#8ff0ff', 0.5),
    solid('M62,20 L136,14 L168,62 L160,150 L112,186 L52,170 L30,96Z', 'stone'),
    mark('M64,24 L134,18 L116,50 L54,56Z', '#ffffff', 0.35),
    crease('M100,62 L100,150 M100,72 L132,96 L100,112 M100,112 L72,90', 8, '#1d5a78'),
    crease('M100,62 L100,150 M100,72 L132,96 L100,112 M100,112 L72,90', 4.5, '#a8f6ff'),
  ],
  'polar-star': () => [
    light(100, 100, 98, '#fff0b0', 0.9),
    solid('M100,6 L118,82 L194,100 L118,118 L100,194 L82,118 L6,100 L82,82Z', 'gold'),
    mark(
      'M100,14 L100,100 L84,84Z M14,100 L100,100 L84,116Z M100,186 L100,100 L116,116Z M186,100 L100,100 L116,84Z',
      '#ffffff',
      0.5,
    ),
  ],
  'star-formation': () => [
    light(100, 96, 96, '#fff0b0', 0.6),
    ...starOf(48, 128, 38, 'blue'),
    ...starOf(152, 128, 38, 'pink'),
    ...starOf(100, 76, 58, 'gold'),
  ],
  // The three stars do not overlap, so their order among themselves is free, but the glow must
  // stay first. The large star's right tip reaches 70 + 52 × cos 18°, about 119.5, and the small
  // star starts only beyond 148 - 24 = 124.
  sparkles: () => [
    light(100, 100, 98, '#c8ffea', 0.8),
    ...starOf(70, 120, 52, 'jade'),
    ...starOf(142, 66, 38, 'gold'),
    ...starOf(148, 150, 24, 'blue'),
  ],
  'potion-ball': () => flaskOf('#2fae88', '#a8f4d4'),
  'round-bottom-flask': () => flaskOf('#8a5ad8', '#dcc0ff'),
  'magic-potion': () => flaskOf('#3f8fe0', '#bfe4ff'),
  'honey-jar': () => [
    solid('M44,62 C26,84 26,160 46,180 L154,180 C174,160 174,84 156,62Z', 'gold'),
    solid(
      'M42,58 C40,78 52,80 56,94 C62,106 72,96 72,84 C78,76 88,84 90,98 C94,110 106,106 106,92 C110,82 122,82 128,90 C140,96 158,80 158,58Z',
      ['#fff6c8', '#ffce5c', '#d98a24'],
    ),
    solid(slab(36, 30, 128, 32, 10), 'wood'),
    solid(round(100, 138, 28, 25), 'paper'),
    ...placed([solid('M100,60 L135,80 L135,120 L100,140 L65,120 L65,80Z', 'gold')], 100, 138, 0.4),
  ],
  // Book and pen are two groups because each has its own tilt, -8 and 30 degrees; the pen is
  // listed second and lies on the book. The rings run from x 30 to 50, across the cover's left
  // edge at 36 up to the paper, and so must come after both.
  notebook: () => [
    ...placed(
      [
        solid(slab(36, 18, 128, 164, 9), 'blue'),
        solid(slab(50, 26, 108, 148, 4), 'paper'),
        mark('M66,52 h76 v6 h-76Z M66,74 h76 v6 h-76Z M66,96 h60 v6 h-60Z M66,118 h76 v6 h-76Z', '#b98e5c'),
        ...[40, 72, 104, 136, 162].map((y) => cord(`M30,${y} L50,${y}`, 'gold', 6)),
      ],
      96,
      100,
      1,
      -8,
    ),
    ...placed(
      [
        solid('M92,20 L108,20 L108,150 L100,174 L92,150Z', 'red'),
        solid('M92,150 L108,150 L100,176Z', 'paper'),
        solid(slab(91, 12, 18, 16, 4), 'gold'),
      ],
      146,
      118,
      0.76,
      30,
    ),
  ],
  // The robe's half outlines reach x 101, one unit past the middle, so the mirrored halves
  // overlap. The head ends at y 85 and covers the neckline at 82, then hair and face are laid on
  // it. Head and hands repeat the same three skin shades, so change those in both places.
  meditation: () => [
    light(100, 90, 98, '#ffe9a0', 0.9),
    cord(round(100, 54, 42), 'gold', 5),
    solid(both('M101,82 C78,84 64,98 60,122 L40,136 C24,144 14,160 22,172 C44,184 80,178 101,178Z'), 'jade'),
    solid(both('M101,84 L86,84 L101,116Z'), 'paper'),
    solid(round(100, 58, 27), ['#fff4e4', '#fbe0c4', '#d8a888']),
    solid('M72,56 C70,24 130,24 128,56 C118,44 82,44 72,56Z', 'ink'),
    solid(round(100, 24, 10), 'ink'),
    crease('M84,62 C87,66 91,66 94,62 M106,62 C109,66 113,66 116,62 M96,72 C98,74 102,74 104,72', 2.6),
    solid(round(100, 146, 15, 9), ['#fff4e4', '#fbe0c4', '#d8a888']),
  ],
  // Eyes, glints and cheeks are given once for the left and mirrored: the eye at x 78 gets its
  // partner at 122. The glints must follow the eyes to be seen. The mouth already lies evenly
  // around x 100 and needs no mirroring.
  soul: () => [
    light(100, 100, 98, '#a8f0ff', 0.9),
    solid(
      'M100,22 C144,22 164,56 162,98 C160,140 176,160 178,182 C160,186 150,172 136,178 C124,186 116,172 100,178 C84,186 72,170 56,176 C40,180 44,150 40,120 C34,60 56,22 100,22Z',
      ['#ffffff', '#c8f2ff', '#74b8e0'],
    ),
    mark(both(round(78, 82, 8, 12)), '#26456a'),
    mark(both(round(75, 78, 3, 4)), '#ffffff'),
    mark(both(round(62, 104, 9, 6)), '#ffb4cc', 0.8),
    crease('M92,106 C96,114 104,114 108,106', 3.4, '#26456a'),
  ],
  // Each toe row holds x, y and tilt, in mirrored pairs: 74 and 126 add up to 200, with tilts of
  // -8 and 8. Change rows in pairs to keep the paw even. A plain map is enough because solid gives
  // one piece for each toe.
  paw: () => [
    solid(
      'M100,92 C132,92 160,130 150,158 C142,180 120,168 100,168 C80,168 58,180 50,158 C40,130 68,92 100,92Z',
      'leather',
    ),
    ...(
      [
        [38, 90, -24],
        [74, 52, -8],
        [126, 52, 8],
        [162, 90, 24],
      ] as const
    ).map(([x, y, turn]) => solid(round(x, y, 19, 26, turn), 'leather')),
    mark(round(84, 124, 12, 8, -30), '#ffffff', 0.5),
  ],
  'rolling-dices': () =>
    [
      [66, 118, -14, 'red'],
      [136, 84, 16, 'bone'],
    ].flatMap(([x, y, turn, material]) =>
      placed(
        [
          solid(slab(44, 44, 112, 112, 20), material as MaterialName),
          ...[
            [72, 72],
            [128, 72],
            [100, 100],
            [72, 128],
            [128, 128],
          ].map(([dx, dy]) => mark(round(dx, dy, 10), material === 'red' ? '#fff4d8' : '#c2402f')),
        ],
        Number(x),
        Number(y),
        0.84,
        Number(turn),
      ),
    ),
  'gold-bar': () => [
    solid('M30,106 L62,66 L138,66 L170,106 L182,156 L18,156Z', 'gold'),
    solid('M62,66 L138,66 L164,106 L36,106Z', ['#fffbe0', '#ffdf84', '#eab048']),
    mark(slab(76, 118, 48, 24, 4), '#a9601a', 0.55),
    sparkle(152, 50, 15),
  ],
  'fire-shield': () => [
    light(100, 100, 98, '#ffb04a', 0.7),
    solid(both('M101,12 C80,28 52,32 26,30 C22,98 46,156 101,190Z'), 'gold'),
    solid(both('M101,32 C82,42 62,46 42,46 C42,100 60,144 101,172Z'), 'dark'),
    ...placed([solid(FLAME, 'fire'), mark(INNER, '#fff0a0')], 100, 102, 0.6),
  ],
  'mimic-chest': () => [
    solid('M26,84 C26,20 174,20 174,84 L170,92 L30,92Z', 'wood'),
    solid('M26,84 C26,58 38,44 56,38 L56,92 L30,92Z', 'gold'),
    solid('M174,84 C174,58 162,44 144,38 L144,92 L170,92Z', 'gold'),
    solid('M30,88 L170,88 L166,124 L34,124Z', ['#7a2438', '#5c1830', '#2c0a1a']),
    solid('M78,106 C84,98 116,98 122,106 L126,150 C118,162 94,160 92,148Z', 'pink'),
    solid('M30,118 L170,118 L164,184 L36,184Z', 'wood'),
    solid(
      'M34,90 L44,110 L54,90 L66,112 L78,90 L90,110 L100,90 L110,110 L122,90 L134,112 L146,90 L156,110 L166,90Z',
      'bone',
    ),
    solid('M34,124 L48,106 L60,124 L74,106 L86,124Z M114,124 L126,106 L140,124 L152,106 L166,124Z', 'bone'),
    solid('M78,116 L124,116 L120,150 C112,160 92,158 86,148Z', 'pink'),
    ...gem(72, 62, 14, 'jade'),
    ...gem(128, 62, 14, 'jade'),
    mark(both(round(72, 62, 4, 9)), '#231620'),
  ],
  // Loops and tails are separate solids, with the right ones mirroring the left by hand: 60
  // answers to 140. A change on one side has to be repeated on the other. The gold knot comes last
  // to cover the place where all four meet.
  ribbon: () => [
    solid('M100,86 C60,30 12,34 20,78 C26,116 72,112 100,94Z', 'red'),
    solid('M100,86 C140,30 188,34 180,78 C174,116 128,112 100,94Z', 'red'),
    solid('M96,100 L52,186 L74,178 L90,192 L108,108Z', 'red'),
    solid('M104,100 L148,186 L126,178 L110,192 L92,108Z', 'red'),
    solid(round(100, 92, 18, 16), 'gold'),
  ],
  // Six leaves climb the left side from bottom to top, and mirrored copies make the right side.
  // The star and the ring-shaped tie are added after them.
  laurels: () => [
    ...[0, 1, 2, 3, 4, 5].flatMap((i) => {
      // The angle in radians goes from 0.62π to 1.345π, about 112 to 242 degrees, in steps of
      // about 26. All of it lies between 90 and 270 degrees, which keeps the leaf centres left of
      // x 100, as the mirroring needs.
      const turn = Math.PI * (0.62 + i * 0.145);
      // Leaf centres follow an oval around 100,92 with radii 72 and 76: the first is near
      // 73.5,162.7 and the last near 66.3,24.8. The angle is turned into degrees because placed
      // takes degrees, and the added 158 sets the slant of each leaf to the oval.
      const leaf = placed(
        [solid('M100,60 C122,80 122,116 100,140 C78,116 78,80 100,60Z', 'gold')],
        100 + Math.cos(turn) * 72,
        92 + Math.sin(turn) * 76,
        0.52,
        (turn * 180) / Math.PI + 158,
      );
      // The spread copies each piece with its other fields and replaces only the path, so the
      // pieces in leaf stay unchanged.
      return [...leaf, ...leaf.map((piece) => ({ ...piece, path: both(piece.path) }))];
    }),
    ...starOf(100, 92, 34, 'red'),
    solid(without(round(100, 172, 15, 11), round(100, 172, 4, 3)), 'red'),
  ],
  'stone-sphere': () => [
    solid(round(100, 100, 84), 'stone'),
    mark('M100,18 L140,52 L122,92 L76,92 L58,52Z', '#ffffff', 0.3),
    crease(
      'M58,52 L100,20 L140,52 L122,92 L76,92Z M58,52 L24,68 M140,52 L176,68 M76,92 L46,128 L22,122 M122,92 L154,128 L178,122 M46,128 L70,172 M154,128 L130,172 M46,128 L100,150 L154,128 M100,150 L100,182',
      3,
      '#6a6d6a',
    ),
  ],
  'pouring-chalice': () => [
    light(74, 70, 80, '#a8e4ff', 0.6),
    ...placed(
      [
        solid(
          'M44,40 L156,40 C156,96 134,120 110,124 L108,150 L136,168 L64,168 L92,150 L90,124 C66,120 44,96 44,40Z',
          'gold',
        ),
        solid(round(100, 40, 56, 15), 'gold'),
        mark(round(100, 41, 45, 10), '#58a8ec'),
        ...gem(100, 82, 12, 'red'),
      ],
      118,
      92,
      0.9,
      -38,
    ),
    solid(
      'M58,84 C70,96 68,116 60,134 C74,150 72,182 48,186 C22,188 16,156 34,140 C44,126 38,104 46,88Z',
      'blue',
    ),
    mark(round(40, 160, 5, 9, 20), '#ffffff', 0.85),
  ],
  // The thumb hole is cut out of the outline itself, so what lies behind shows through. With "as
  // const" the third entry of each row keeps its type as a material name; as a plain string gem
  // would not accept it. A gem is a list of pieces, hence flatMap.
  palette: () => [
    solid(
      without(
        'M100,22 C154,22 186,56 184,94 C182,124 150,120 138,128 C122,140 146,168 118,178 C70,188 16,152 16,100 C16,56 52,22 100,22Z',
        round(86, 138, 14, 11),
      ),
      'wood',
    ),
    ...(
      [
        [58, 70, 'red'],
        [98, 52, 'gold'],
        [140, 72, 'jade'],
        [48, 112, 'blue'],
      ] as const
    ).flatMap(([x, y, material]) => gem(x, y, 15, material)),
  ],
  'wax-seal': () => [
    solid(
      'M100,14 C122,10 132,28 150,32 C172,38 168,62 180,78 C192,98 174,112 174,132 C172,154 150,152 136,168 C120,184 104,172 86,178 C62,184 58,162 42,152 C22,142 32,120 22,102 C12,80 34,70 38,50 C42,28 64,36 78,24 C84,18 92,14 100,14Z',
      'red',
    ),
    solid(round(100, 96, 54), ['#f06a54', '#cc3f36', '#8f1f26']),
    ...starOf(100, 96, 36, 'gold'),
  ],
  // Both stems are one cord of two strokes that meet at 136,22. Their lower ends, at 70,112 and
  // 138,124, lie inside the fruits, so the fruits must follow to hide them. The right cherry is
  // listed second and slightly overlaps the left.
  cherry: () => [
    cord('M70,112 C78,70 104,40 136,22 M138,124 C140,86 138,50 136,22', 'leaf', 7),
    solid('M134,24 C98,2 62,12 50,30 C78,50 110,46 134,24Z', 'leaf'),
    solid(round(62, 142, 42), 'red'),
    solid(round(140, 150, 40), 'red'),
    mark(round(48, 126, 12, 8, -34), '#ffffff', 0.85),
    mark(round(126, 134, 11, 7, -34), '#ffffff', 0.85),
  ],
  'treasure-map': () => [
    solid('M20,44 L74,24 L128,44 L182,24 L182,156 L128,176 L74,156 L20,176Z', 'paper'),
    mark('M74,24 L128,44 L128,176 L74,156Z', '#8a6a44', 0.18),
    crease('M74,26 L74,154 M128,46 L128,174', 2.2, '#b98e5c'),
    crease('M38,146 L44,130 M50,118 L60,110 M74,108 L88,114 M100,118 L110,106 M116,94 L122,80', 5, '#c2402f'),
    crease('M136,52 L160,74 M160,50 L136,76', 9, '#c2402f'),
    mark('M36,84 L50,58 L64,84Z M56,84 L66,66 L76,84Z', '#5f9a7c'),
  ],
  'piggy-bank': () => [
    solid('M52,142 L46,178 L72,178 L76,150Z M124,150 L130,178 L156,178 L152,138Z', 'pink'),
    solid(
      'M96,44 C146,44 172,72 172,106 C172,142 142,162 98,162 C62,162 42,146 34,126 L14,120 L14,86 L34,82 C44,58 66,44 96,44Z',
      'pink',
    ),
    solid('M52,60 L50,28 L84,48Z', 'pink'),
    cord('M170,92 C188,88 190,72 180,70', 'pink', 6),
    mark(round(62, 88, 6, 8), '#231620'),
    mark(slab(96, 54, 40, 7, 3), '#8a3457'),
    crease('M22,96 L22,108', 4, '#8a3457'),
    mark(round(76, 108, 10, 7), '#ff6f9c', 0.6),
    solid(round(116, 26, 19), 'gold'),
  ],
};
