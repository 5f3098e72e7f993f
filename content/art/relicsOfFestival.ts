/*
 * Draws festive things, such as lanterns, food, toys, eggs and a pair of wings, as lists of pieces
 * painted from back to front. Shapes needed more than once have their own builder, and the map at
 * the end scales, tilts and combines them with light and sparkles. Colours come either as a
 * material name or as three shades from light to dark. Turning goes through placed around the
 * point 100,100, which is why petals, blades and feathers are drawn with their root near that
 * point.
 */
import type { MaterialName } from './materials.ts';
import {
  both,
  cord,
  crease,
  gem,
  light,
  mark,
  mirrored,
  type Piece,
  placed,
  type Relic,
  round,
  slab,
  solid,
  sparkle,
} from './relicKit.ts';

/**
 * Carries no light of its own, so that a caller can put one light behind one lantern or several.
 * The upper cap spans 32 to 46 and the lower one 138 to 152. They come after the body, which runs
 * from 38 to 146, and cover its ends as well as the end of the hanging cord. The tassels start at
 * 152, right at the lower cap's edge.
 */
export const lanternOf = (): Piece[] => [
  cord('M100,8 L100,34', 'gold', 4),
  solid(round(100, 92, 64, 54), 'red'),
  mark(round(100, 92, 26, 52), '#ffb45c', 0.6),
  crease('M70,46 C54,72 54,112 70,138 M130,46 C146,72 146,112 130,138 M100,40 L100,144', 2.6, '#8f1f24'),
  mark(round(66, 68, 9, 14, 24), '#ffffff', 0.5),
  solid(slab(74, 32, 52, 14, 5), 'gold'),
  solid(slab(74, 138, 52, 14, 5), 'gold'),
  cord('M84,152 L82,190 M100,152 L100,194 M116,152 L118,190', 'gold', 5),
];

/**
 * The flap shares the upper corners of the body, 44 and 156, and its lower edge dips to y 76 in
 * the middle. The seal at y 78 sits over that lowest point as if it held the flap shut, so flap
 * and seal should move together.
 */
const envelopeOf = (): Piece[] => [
  solid(slab(44, 18, 112, 164, 10), 'red'),
  solid('M44,28 Q44,18 54,18 L146,18 Q156,18 156,28 L156,58 C130,82 70,82 44,58Z', [
    '#ff9a84',
    '#e8604c',
    '#a82c2c',
  ]),
  solid(round(100, 78, 21), 'gold'),
  mark(slab(92, 70, 16, 16, 2), '#a9601a'),
  crease(
    'M64,124 C78,112 92,136 106,124 C118,114 130,130 138,122 M64,146 C78,134 92,158 106,146 C118,136 130,152 138,144',
    3.4,
    '#ffcf6a',
  ),
];

/**
 * Built from the ground up, so that each ball of snow overlaps the one below. The scarf comes
 * after the head and covers the neck, and the hat is last because it rests on the forehead.
 */
const snowmanOf = (): Piece[] => {
  // One set of shades for all three balls. Without as const it would be a plain list of strings,
  // which doesn't fit where exactly three colours are asked for.
  const snow = ['#ffffff', '#e3eefa', '#93b4d4'] as const;
  // The arms are listed before the snow so that they stay behind it.
  return [
    cord('M58,104 L18,74 M34,86 L18,94 M142,104 L182,76 M166,88 L184,94', 'wood', 6),
    solid(round(100, 152, 46, 42), snow),
    solid(round(100, 98, 36, 33), snow),
    solid(round(100, 54, 28, 27), snow),
    solid('M70,76 Q100,96 130,76 L134,88 L122,94 L126,122 L110,124 L108,96 Q84,98 66,88Z', 'red'),
    mark(round(90, 50, 4), '#2b2a33'),
    mark(round(110, 50, 4), '#2b2a33'),
    solid('M100,56 L126,62 L100,67Z', ['#ffc27a', '#f08a35', '#a8521a']),
    mark(round(96, 134, 4.5), '#2b2a33'),
    mark(round(96, 152, 4.5), '#2b2a33'),
    solid('M54,42 Q100,54 146,42 L104,8 Q100,5 96,8Z', 'gold'),
  ];
};

/** A feather that grows upwards from the point 100, 100. */
const feather = (length: number, width: number): string =>
  `M100,102 C${100 - width},${100 - length * 0.35} ${100 - width},${100 - length * 0.75} 100,${100 - length} C${100 + width * 0.9},${100 - length * 0.7} ${100 + width},${100 - length * 0.3} 100,102Z`;

/** One row of feathers after the other along the arm, the longest at the tip. */
const wing = (metal: MaterialName): Piece[] => [
  ...[0, 1, 2, 3, 4, 5, 6].flatMap((i) =>
    placed(
      [solid(feather(92 - i * 8, 13), metal), crease(`M100,92 L100,${22 + i * 8}`, 1.8, '#a9601a')],
      36 + i * 9,
      54 + i * 13,
      1,
      -30 - i * 13,
    ),
  ),
  ...[0, 1, 2, 3, 4, 5].flatMap((i) =>
    placed(
      [solid(feather(44 - i * 3, 10), ['#fffdf0', '#ffe6a4', '#dfa04a'])],
      40 + i * 9.5,
      52 + i * 15,
      1,
      -46 - i * 12,
    ),
  ),
  solid('M24,34 C40,36 84,98 100,142 C98,152 88,152 82,146 C74,112 40,66 22,46 C18,40 20,34 24,34Z', [
    '#ffffff',
    '#fff0c4',
    '#e0a84c',
  ]),
];

/** An egg with a band around it. */
const eggOf = (metal: MaterialName, edge: string): Piece[] => [
  light(100, 100, 96, '#fff0b0', 0.6),
  solid(
    'M100,18 C140,18 166,76 166,116 C166,156 138,180 100,180 C62,180 34,156 34,116 C34,76 60,18 100,18Z',
    metal,
  ),
  crease(
    'M36,108 L56,94 L76,112 L98,92 L120,112 L142,94 L165,108 M40,136 L58,124 L78,140 L100,122 L122,140 L142,124 L161,136',
    4.5,
    edge,
  ),
  mark(round(72, 62, 10, 18, 28), '#ffffff', 0.8),
  sparkle(150, 40, 13),
];

/**
 * Names are matched to functions that take no arguments; snowman hands over its builder directly,
 * while others wrap theirs to add placing or light. The eggs differ in nothing but the material
 * and the colour of the band. Key and material need not agree: silver-egg is painted with stone
 * and diamond-egg with blue.
 */
export const relicsOfFestival: Record<string, Relic> = {
  snowman: snowmanOf,
  // The light has the same centre as the lantern's body, 100,92, and not the middle of the
  // picture.
  lantern: () => [light(100, 92, 98, '#ffb45c', 0.6), ...lanternOf()],
  // Two lanterns share a single light. The body is 64 wide to each side, so at 0.72 around x 56 it
  // reaches about 102, and at 0.84 around x 140 it begins near 86. They overlap there, and the
  // larger one is in front because it comes second.
  lanterns: () => [
    light(100, 92, 98, '#ffb45c', 0.5),
    ...placed(lanternOf(), 56, 78, 0.72),
    ...placed(lanternOf(), 140, 112, 0.84),
  ],
  // With the middle at 100,100 and size 1, placed does nothing here but tilt the envelope by 8.
  // The sparkles stand outside it and keep their own places.
  envelope: () => [...placed(envelopeOf(), 100, 100, 1, 8), sparkle(160, 40, 12), sparkle(34, 150, 8)],
  // The two lean opposite ways, -14 and 12, so that both stay visible where the second covers the
  // first.
  envelopes: () => [
    ...placed(envelopeOf(), 76, 100, 0.82, -14),
    ...placed(envelopeOf(), 122, 104, 0.86, 12),
    sparkle(160, 34, 12),
  ],
  // The studs follow the round front of the drum by a cosine, which makes each row sag towards the
  // middle. In the upper row x 34 gives y of about 105.4 and x 82 about 113.2. The divisor 46
  // keeps the cosine positive up to about 72 from the middle; studs further out would rise above
  // the row's base height. The two red stick heads come last, because rim and skin would otherwise
  // cover them.
  drum: () => [
    cord('M34,34 L92,62', 'wood', 9),
    cord('M166,34 L108,62', 'wood', 9),
    solid('M26,76 L174,76 C184,110 184,130 170,160 C140,184 60,184 30,160 C16,130 16,110 26,76Z', 'red'),
    ...[34, 58, 82, 118, 142, 166].map((x) =>
      mark(round(x, 104 + Math.cos((x - 100) / 46) * 10, 4.5), '#ffd566'),
    ),
    ...[40, 64, 88, 112, 136, 160].map((x) =>
      mark(round(x, 150 + Math.cos((x - 100) / 46) * 12, 4.5), '#ffd566'),
    ),
    solid(round(100, 76, 78, 27), 'gold'),
    solid(round(100, 74, 66, 21), 'paper'),
    solid(round(94, 63, 11), 'red'),
    solid(round(112, 66, 11), 'red'),
  ],
  // Nine rays, 40 degrees apart, take three colours in turn. As nine is a multiple of three, the
  // last ray is blue and the first pink, so no two neighbours match even where the circle closes.
  // Another number of rays or colours has to keep that.
  firework: () => [
    light(128, 58, 78, '#ff9ac4', 0.6),
    ...[0, 40, 80, 120, 160, 200, 240, 280, 320].map((turn, i) => {
      // Turns degrees into a direction of length 1, since Math.cos expects radians. The line then
      // runs from 20 to 44 away from 128,60: a turn of 0 gives 148,60 to 172,60. Because y grows
      // downwards, larger turns go clockwise.
      const [x, y] = [Math.cos((turn * Math.PI) / 180), Math.sin((turn * Math.PI) / 180)];
      return cord(
        `M${128 + x * 20},${60 + y * 20} L${128 + x * 44},${60 + y * 44}`,
        (['pink', 'gold', 'blue'] as const)[i % 3],
        7,
      );
    }),
    cord('M84,118 L108,88', ['#fff6d0', '#ffd566', '#f0a63a'], 5),
    ...placed(
      [
        solid('M72,66 L128,66 L128,170 L72,170Z', 'red'),
        solid('M64,66 L100,14 L136,66Z', 'gold'),
        mark('M72,90 L128,76 L128,92 L72,106Z M72,126 L128,112 L128,128 L72,142Z', '#ffd566'),
        solid(slab(66, 162, 68, 13, 4), 'gold'),
      ],
      60,
      140,
      0.62,
      38,
    ),
    sparkle(128, 60, 17),
  ],
  // Two ovals of equal size, the darker one 20 lower, make the side of the cake. The petals are
  // placed twice: first each is turned around its root at 100,100, then the whole flower is shrunk
  // to 0.8 and moved to 100,110. A petal of 34 thus reaches about 27 and stays within the ring,
  // whose smaller radius is 32.
  mooncake: () => [
    solid(round(100, 132, 80, 44), ['#e2a45c', '#b8702e', '#74401c']),
    solid(round(100, 112, 80, 44), ['#ffe0a0', '#e8a650', '#b0702c']),
    crease(round(100, 112, 62, 32), 3.4, '#a9601a'),
    ...placed(
      [0, 72, 144, 216, 288].flatMap((turn) => placed([mark(feather(34, 9), '#b8702e')], 100, 100, 1, turn)),
      100,
      110,
      0.8,
    ),
    mark(round(100, 110, 6, 4), '#7a4418'),
    cord(
      'M56,60 C48,48 64,42 56,28 M100,54 C92,42 108,36 100,20 M144,60 C136,48 152,42 144,28',
      ['#ffffff', '#eef2f4', '#c8d2da'],
      5,
    ),
  ],
  // The leaves come after the fruit and start at its lowest point, y 180, so that the peach seems
  // to rest on them. Their veins must follow them in the list.
  peach: () => [
    solid(
      'M112,16 C116,40 180,56 178,110 C176,152 138,180 98,180 C58,180 22,152 22,110 C22,60 92,50 112,16Z',
      ['#fff0d8', '#ffa8b4', '#d9506a'],
    ),
    crease('M112,20 C116,60 142,90 126,150', 3.2, '#c0485c'),
    mark(round(54, 100, 11, 22, 24), '#ffffff', 0.6),
    solid('M96,180 C66,196 34,188 22,164 C48,154 80,160 96,180Z', 'leaf'),
    solid('M100,180 C122,198 158,194 174,172 C148,158 116,162 100,180Z', 'leaf'),
    crease('M94,178 C76,168 56,164 36,166 M104,178 C122,170 140,168 160,172', 2.2, '#38702f'),
  ],
  // Steam first, then the dumplings, then the basket that hides their flat bases. At size 0.8 a
  // base drawn at y 126 ends near 121 for the outer two and near 113 for the middle one. Both are
  // below the rim's upper edge at 106; a dumpling placed much higher would show its base floating.
  dumplings: () => [
    cord(
      'M66,60 C56,46 74,40 64,24 M100,50 C90,36 108,30 98,14 M134,60 C124,46 142,40 132,24',
      ['#ffffff', '#eef2f4', '#c8d2da'],
      5,
    ),
    ...(
      [
        [62, 100],
        [138, 100],
        [100, 92],
      ] as const
    ).flatMap(([x, y]) =>
      placed(
        [
          solid('M100,66 C136,72 150,104 146,126 L54,126 C50,104 64,72 100,66Z', 'bone'),
          crease(
            'M100,70 C92,84 78,92 72,106 M100,70 C100,88 100,96 100,110 M100,70 C108,84 122,92 128,106',
            2.8,
            '#b8a080',
          ),
          solid(round(100, 68, 8, 6), 'bone'),
        ],
        x,
        y,
        0.8,
      ),
    ),
    solid('M18,112 L182,112 L172,168 L28,168Z', 'wood'),
    crease('M20,130 L180,130 M24,150 L176,150', 2.6),
    solid(slab(12, 106, 176, 14, 6), 'wood'),
  ],
  // Handle and spout are listed before the body so that it covers where they join. The cup follows
  // the pot and stands in front of it, and the tea is an oval smaller than the cup's mouth, which
  // leaves a rim showing.
  tea: () => [
    cord('M84,30 C74,18 92,12 84,2 M106,32 C96,20 114,14 106,4', ['#ffffff', '#eef2f4', '#c8d2da'], 5),
    cord('M146,88 C184,80 184,140 142,140', 'jade', 11),
    solid('M56,100 C34,96 30,80 16,72 L12,82 C22,96 26,128 60,136Z', 'jade'),
    solid(both('M101,62 C58,62 42,84 42,116 C42,150 62,170 101,170Z'), 'jade'),
    solid('M64,70 C74,50 126,50 136,70 C126,80 74,80 64,70Z', 'jade'),
    solid(round(100, 48, 10, 9), 'gold'),
    crease('M72,120 C84,106 96,134 108,120 C116,110 124,122 130,116', 4, '#eafff6'),
    solid('M132,148 L186,148 C186,176 172,186 159,186 C146,186 132,176 132,148Z', 'bone'),
    solid(round(159, 148, 27, 8), 'bone'),
    mark(round(159, 149, 20, 5), '#c98a3c'),
  ],
  // Blades, ribs and dots turn around one pivot, 100,162, since placed moves the point 100,100
  // there. Blades with an odd index are pink, and the dots at -40, 0 and 40 fall on just those
  // three. A turn of 0 counts as false, which gives the middle dot its own colour. The gem at the
  // pivot is painted over the ribs where they meet.
  fan: () => [
    ...[-60, -40, -20, 0, 20, 40, 60].flatMap((turn, i) =>
      placed(
        [solid('M82,-28 L118,-28 L108,50 L92,50Z', i % 2 ? 'pink' : ['#fff8fa', '#ffd0de', '#e08fab'])],
        100,
        162,
        0.98,
        turn,
      ),
    ),
    ...[-60, -40, -20, 0, 20, 40, 60].flatMap((turn) =>
      placed([cord('M100,98 L100,54', 'wood', 6)], 100, 162, 0.98, turn),
    ),
    ...[-40, 0, 40].flatMap((turn) =>
      placed([mark(round(100, 6, 8), turn ? '#d9506a' : '#e8a53c')], 100, 162, 0.98, turn),
    ),
    ...gem(100, 162, 11, 'gold'),
    cord('M100,172 C94,180 104,184 98,192', 'red', 5),
  ],
  // Drawn lying level and tilted as a whole by -28, so the coordinates within are those before the
  // turn. Each bridge is a triangle from 7 above its point to 7 below: the first, at y 80, spans
  // 73 to 87 and crosses the strings at 76 and 85. The red cord is outside and isn't tilted.
  zither: () => [
    ...placed(
      [
        solid('M10,70 C40,58 160,58 190,70 L190,126 C160,138 40,138 10,126Z', 'wood'),
        solid('M10,70 C16,68 22,67 30,66 L30,130 C22,129 16,128 10,126Z', 'dark'),
        solid('M190,70 C184,68 178,67 170,66 L170,130 C178,129 184,128 190,126Z', 'dark'),
        ...[76, 85, 94, 103, 112, 121].map((y) => crease(`M28,${y} L172,${y}`, 1.8, '#fff1c8')),
        ...[
          [52, 80],
          [72, 90],
          [92, 98],
          [112, 106],
          [132, 114],
        ].map(([x, y]) => solid(`M${x},${y - 7} l7,14 l-14,0Z`, 'bone')),
      ],
      100,
      100,
      1,
      -28,
    ),
    cord('M160,78 C176,92 168,112 178,126', 'red', 5),
  ],
  // The two darker faces under the board give it thickness. The lines cross at 70,97, 100,79,
  // 130,97 and 100,115; four stones belong to these points and the fifth lies between them. Stones
  // are drawn 4 higher than listed, so that they appear to stand on the board. Each highlight
  // directly follows its stone, so a later stone can cover both.
  chess: () => [
    solid('M100,44 L190,96 L100,152 L10,96Z', 'wood'),
    solid('M10,96 L100,152 L100,178 L10,120Z', ['#b07a48', '#7a4c2a', '#4a2c1a']),
    solid('M190,96 L100,152 L100,178 L190,120Z', ['#8a5c36', '#5f3a22', '#3a2214']),
    crease('M40,79 L130,133 M70,61 L160,115 M70,133 L160,79 M40,115 L130,61', 2, '#5c3620'),
    ...(
      [
        [70, 98, 'dark'],
        [100, 80, 'bone'],
        [130, 98, 'dark'],
        [100, 116, 'bone'],
        [100, 98, 'dark'],
      ] as const
    ).flatMap(([x, y, material]) => [
      solid(round(x, y - 4, 14, 10), material),
      mark(round(x - 4, y - 8, 5, 3), '#ffffff', 0.6),
    ]),
  ],
  // The stem starts at y 28, just inside the fruit's top at 26, and is listed first so that its
  // foot is hidden. The red cord lies across the waist at about y 90; changing the outline there
  // means moving the cord.
  gourd: () => [
    cord('M100,28 C96,18 104,12 114,10', 'leaf', 7),
    solid(
      'M100,26 C122,26 134,44 130,64 C128,76 124,82 126,90 C154,98 168,120 162,146 C156,176 130,186 100,186 C70,186 44,176 38,146 C32,120 46,98 74,90 C76,82 72,76 70,64 C66,44 78,26 100,26Z',
      ['#ffe08a', '#e89a3c', '#9c4f1c'],
    ),
    cord('M74,88 C90,98 110,98 126,88', 'red', 8),
    cord('M110,94 C122,108 114,122 124,134', 'red', 5),
    mark(round(66, 126, 10, 20, 24), '#ffffff', 0.55),
    mark(round(86, 50, 6, 10, 24), '#ffffff', 0.55),
  ],
  'wine-jar': () => [
    solid('M66,60 C28,78 22,142 58,184 L142,184 C178,142 172,78 134,60Z', ['#d98a4e', '#9c552a', '#5c2c18']),
    solid('M60,26 C76,12 124,12 140,26 L148,66 C122,78 78,78 52,66Z', 'red'),
    cord('M58,56 C80,66 120,66 142,56', 'gold', 8),
    solid('M100,88 L138,126 L100,164 L62,126Z', 'paper'),
    mark('M84,116 h32 v8 h-32Z M96,108 h8 v38 h-8Z M84,132 h32 v7 h-32Z', '#b8402e'),
    mark(round(50, 112, 7, 20, 10), '#ffffff', 0.4),
  ],
  // Along the arm the long feathers get shorter and turn further: the first is 92 long at 36,54
  // with a turn of -30, the seventh 44 long at 90,132 with a turn of -108. The short feathers and
  // then the arm are painted over their roots.
  wings: () => {
    // Built once and used for both sides, so the two wings can't differ.
    const left = wing('gold');
    // The right wing copies each piece and replaces its path alone, which keeps colours and order
    // the same. The light is centred and stays out of the mirroring. The gem comes last to cover
    // the place where both arms meet.
    return [
      light(100, 96, 98, '#fff0b0', 0.6),
      ...left,
      ...left.map((piece) => ({ ...piece, path: mirrored(piece.path) })),
      ...gem(100, 148, 13, 'red'),
    ];
  },
  // The stand is behind and the gold disc of radius 80 lies under sectors of radius 66, which
  // leaves a rim of 14. The pointer's tip reaches y 34, 8 below the upper edge of the sectors, so
  // it clearly marks one place on the wheel.
  wheel: () => [
    solid('M84,150 L116,150 L136,190 L64,190Z', 'wood'),
    solid(round(100, 92, 80), 'gold'),
    ...[0, 1, 2, 3, 4, 5, 6, 7].map((i) => {
      // Each sector takes an eighth of the circle and ends at the angle where the next begins, so
      // they meet without gaps.
      const [from, to] = [(i * Math.PI) / 4, ((i + 1) * Math.PI) / 4];
      // A point on the sectors' edge. Its 66 must equal the radius in the arc below, or the curve
      // no longer fits its ends. For i 0 the sector runs from 166,92 to about 146.7,138.7.
      const at = (angle: number) => `${100 + Math.cos(angle) * 66},${92 + Math.sin(angle) * 66}`;
      // The arc flags 0 and 1 pick the short way round, clockwise, which holds for sectors under
      // half a circle. There is one colour for each index, so a ninth sector would need a ninth
      // colour.
      return solid(
        `M100,92 L${at(from)} A66,66 0 0 1 ${at(to)}Z`,
        (['red', 'paper', 'jade', 'paper', 'blue', 'paper', 'violet', 'paper'] as const)[i],
      );
    }),
    ...gem(100, 92, 17, 'gold'),
    solid('M86,2 L114,2 L100,34Z', 'red'),
  ],
  // The light has the same warm colour for all the eggs; only the shell and its band change with
  // the arguments.
  egg: () => eggOf('gold', '#c07a24'),
  'bronze-egg': () => eggOf('bronze', '#6a3a1c'),
  'silver-egg': () => eggOf('stone', '#6c7686'),
  'diamond-egg': () => eggOf('blue', '#d8f6ff'),
  'jade-egg': () => eggOf('jade', '#e8fff0'),
  // The tail is listed first and begins at y 138, behind the body's lower end at 146. Body and
  // gold middle are half outlines that run to x 101 so that the doubled halves overlap. Eyes and
  // cheeks are written out in pairs whose x values add up to 200, and both of a pair must move.
  kite: () => [
    cord('M100,138 C84,160 118,168 96,194', 'red', 4),
    solid(both('M101,22 L14,66 C30,74 50,78 62,92 L82,140 L101,146Z'), 'blue'),
    solid(both('M101,22 L84,44 L88,140 L101,146Z'), 'gold'),
    solid(round(62, 70, 11), 'pink'),
    solid(round(138, 70, 11), 'pink'),
    mark(round(92, 58, 4), '#231620'),
    mark(round(108, 58, 4), '#231620'),
    crease('M94,72 C98,78 102,78 106,72', 2.6),
  ],
};
