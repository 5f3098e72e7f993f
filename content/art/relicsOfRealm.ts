/*
 * Holds the drawings of a mythic realm, from lotus and books to a pagoda, a gate and pills, as a
 * table from name to drawing function. Every function returns a fresh list of pieces in which
 * later ones cover earlier ones, so moving a line changes what hides what. The lotus and the book
 * are built at full size by shared helpers, then shrunk, shifted and turned for the relics that
 * need them. Rings of gems, storeys and stars are computed from short lists of angles or
 * positions.
 */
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

/**
 * One upright petal, with its tip at y 16 and its foot at y 108. It is symmetric about x 100, so
 * equal turns to the left and right give mirror images.
 */
const petal = 'M100,16 C128,44 130,82 100,108 C70,82 72,44 100,16Z';

/**
 * Listed from the back: the pair leaning out by 68, the pair leaning by 36, the pale upright
 * petal, then two petals that close over its foot. The x values of a pair mirror each other about
 * 100, as 44 and 156 do, so a change on one side needs its twin on the other.
 */
const lotusOf = (): Piece[] => [
  ...placed([solid(petal, 'pink')], 44, 106, 0.92, -68),
  ...placed([solid(petal, 'pink')], 156, 106, 0.92, 68),
  ...placed([solid(petal, 'pink')], 62, 84, 1, -36),
  ...placed([solid(petal, 'pink')], 138, 84, 1, 36),
  solid('M100,22 C138,58 136,122 100,152 C64,122 62,58 100,22Z', ['#fff4f8', '#ffb4cc', '#d9648e']),
  solid('M60,70 C92,84 104,120 98,154 C66,150 48,112 60,70Z', 'pink'),
  solid('M140,70 C108,84 96,120 102,154 C134,150 152,112 140,70Z', 'pink'),
];

/**
 * The golden spine comes last because it overlaps the left end of the page edges. Callers lay
 * ornaments on the cover after these pieces; its middle, right of the spine, is 108,89, halfway
 * between 56 and 160 across and between 28 and 150 down.
 */
const bookOf = (cover: 'blue' | 'red' | 'violet'): Piece[] => [
  solid('M42,28 L150,28 Q160,28 160,38 L160,166 L52,166 Q38,166 38,152 L38,34Z', cover),
  solid('M50,150 L160,150 L160,172 L50,172 C38,172 38,150 50,150Z', 'paper'),
  crease('M52,158 L156,158 M52,165 L156,165', 1.6, '#b98e5c'),
  solid('M38,34 Q38,28 44,28 L56,28 L56,150 C44,150 38,156 38,162Z', 'gold'),
];

export const relicsOfRealm: Record<string, Relic> = {
  // At a scale of 0.84 around 100,98 the flower's foot, y 154, comes to about 143. That is just
  // above the leaf's veins, which end at 146 and 150, so they stay in sight.
  lotus: () => [
    light(100, 90, 92, '#ffe0ec', 0.7),
    solid('M14,138 C50,122 150,122 186,138 C170,172 130,184 100,182 C70,184 30,172 14,138Z', 'jade'),
    crease('M100,180 L60,146 M100,180 L140,146 M100,180 L100,150', 2.2, '#16665a'),
    ...placed(lotusOf(), 100, 98, 0.84),
    sparkle(152, 36, 11),
    sparkle(46, 44, 8),
  ],
  // The two rolls are listed after the sheet and hide its upper and lower edges. Each knob is 16
  // high on a roll of 22, hence the shift of 3, and it reaches 4 into the roll so that no gap
  // opens between them.
  scroll: () => [
    solid('M42,40 L158,40 L158,160 L42,160Z', 'paper'),
    mark(
      'M60,66 L140,66 L140,72 L60,72Z M60,84 L128,84 L128,90 L60,90Z M60,102 L140,102 L140,108 L60,108Z',
      '#8a6a44',
    ),
    ...gem(126, 132, 13, 'red'),
    solid(slab(28, 28, 144, 22, 10), 'paper'),
    solid(slab(28, 150, 144, 22, 10), 'paper'),
    ...[28, 150].flatMap((y) => [
      solid(slab(14, y + 3, 18, 16, 6), 'red'),
      solid(slab(168, y + 3, 18, 16, 6), 'red'),
    ]),
  ],
  // The same rolled scroll twice, with a jade band below and a red one above. The coiled end at x
  // 170 is part of each group and so tilts with it; the second group lies on top.
  scrolls: () => [
    ...placed(
      [
        solid(slab(26, 78, 148, 44, 18), 'paper'),
        solid(slab(86, 74, 28, 52, 5), 'jade'),
        solid(round(170, 100, 13, 21), 'paper'),
        crease(round(170, 100, 6, 11), 2.4, '#8a6a44'),
      ],
      104,
      134,
      0.96,
      -12,
    ),
    ...placed(
      [
        solid(slab(26, 78, 148, 44, 18), 'paper'),
        solid(slab(86, 74, 28, 52, 5), 'red'),
        solid(round(170, 100, 13, 21), 'paper'),
        crease(round(170, 100, 6, 11), 2.4, '#8a6a44'),
      ],
      96,
      78,
      0.96,
      20,
    ),
  ],
  // The cord and the gem are inside the group and turn with the cover, while the sparkle outside
  // it stays where it is written.
  book: () => [
    ...placed(
      [...bookOf('blue'), cord('M76,48 L140,48 L140,130 L76,130Z', 'gold', 4), ...gem(108, 89, 20, 'jade')],
      100,
      100,
      1.02,
      -6,
    ),
    sparkle(160, 36, 12),
  ],
  books: () => [
    ...placed(bookOf('violet'), 92, 118, 0.82, -10),
    ...placed([...bookOf('red'), ...gem(108, 89, 18, 'gold')], 110, 86, 0.82, 8),
  ],
  // The handle is listed first, so the frame hides its upper end between y 140 and 156. Half
  // outlines given to `both` run to x 101, one past the middle, which lets the two halves overlap
  // without a seam.
  mirror: () => [
    light(100, 84, 92, '#c8f0ff', 0.6),
    solid(slab(90, 140, 20, 48, 7), 'gold'),
    solid(both('M101,12 C56,10 24,44 24,84 C24,124 56,154 101,156Z'), 'gold'),
    solid(round(100, 84, 56), ['#ffffff', '#a9dcf6', '#4f8ac6']),
    mark('M62,62 L98,36 L112,40 L58,82Z M64,100 L128,50 L136,58 L72,112Z', '#ffffff', 0.75),
    ...[0, 72, 144, 216, 288].flatMap((angle) => {
      // Taking off 90 makes angle 0 point straight up, since y grows downward. Angle 72 becomes
      // -18 degrees, which puts its gem at about 162.8,64.2.
      const turn = ((angle - 90) * Math.PI) / 180;
      // The ring is 66 by 64, so gems of radius 7 stay clear of the glass, whose radius is 56.
      // Zero counts as false, so only the top gem is red.
      return gem(100 + Math.cos(turn) * 66, 84 + Math.sin(turn) * 64, 7, angle ? 'jade' : 'red');
    }),
    solid(round(100, 186, 9), 'red'),
  ],
  // Each row gives the top of the walls, half their width, half the width of the eaves, and the
  // height. The lowest walls run from 132 to 168, where the base begins, and their roof starts at
  // 112. The next walls end at 92 + 32 = 124 and are drawn later, so they stand in front of that
  // roof with no gap. Rows must therefore go from the ground up.
  pagoda: () => [
    light(100, 100, 96, '#ffe9a0', 0.35),
    solid('M34,168 L166,168 L174,186 L26,186Z', 'stone'),
    ...(
      [
        [132, 46, 76, 36],
        [92, 36, 62, 32],
        [56, 27, 48, 28],
      ] as const
    ).flatMap(([y, half, eaves, height]) => [
      solid(slab(100 - half, y, half * 2, height, 2), 'paper'),
      mark(`M${100 - half},${y} h7 v${height} h-7Z M${100 + half - 7},${y} h7 v${height} h-7Z`, '#c2402f'),
      mark(slab(91, y + 12, 18, height - 12, 3), '#ffcf6a'),
      solid(
        both(
          `M101,${y - 20} L${100 - half * 0.7},${y - 20} C${100 - half},${y - 8} ${100 - eaves + 6},${y - 2} ${100 - eaves},${y - 6} C${100 - eaves + 4},${y + 7} ${100 - half},${y + 9} 101,${y + 9}Z`,
        ),
        'jade',
      ),
    ]),
    cord('M100,34 L100,14', 'gold', 6),
    solid(round(100, 14, 8), 'gold'),
  ],
  // The disc that is cut away reaches x 184, beyond the first disc's edge at 166, so the shape
  // stays open on the right and becomes a crescent. A smaller bite lying wholly inside would leave
  // a ring.
  moon: () => [
    light(100, 100, 98, '#cfe0ff', 0.7),
    solid(without(round(94, 100, 72), round(126, 84, 58)), ['#fffdf0', '#ffe9a8', '#e0a84c']),
    ...placed(lotusOf(), 130, 108, 0.34),
    sparkle(156, 48, 13),
    sparkle(128, 32, 7),
    sparkle(168, 92, 6),
  ],
  gate: () => [
    light(100, 104, 90, '#a9c6ff', 0.8),
    solid(without(round(100, 100, 84), round(100, 100, 60)), 'stone'),
    solid(round(100, 100, 60), ['#f0f6ff', '#8fb4ff', '#4a4fc0']),
    crease('M100,58 C140,58 148,112 112,124 C84,132 74,100 96,92 C112,88 116,106 104,108', 7, '#ffffff'),
    ...[0, 60, 120, 180, 240, 300].flatMap((angle) => {
      const turn = ((angle - 90) * Math.PI) / 180;
      // Radius 72 is midway between the ring's edges at 60 and 84, so gems of radius 8 have 4 to
      // spare on either side. Angles 0, 120 and 240 leave no remainder and give blue; the others
      // leave 60 and give gold.
      return gem(100 + Math.cos(turn) * 72, 100 + Math.sin(turn) * 72, 8, angle % 120 ? 'gold' : 'blue');
    }),
    solid('M40,172 L160,172 L170,190 L30,190Z', 'stone'),
  ],
  // The cloth covers the lower ends of the threads and the upper beam covers their tops, so both
  // must follow the threads. The thread positions mirror about 100, which is why the middle gap is
  // 16 and the others 15 or 16.
  loom: () => [
    light(100, 96, 92, '#ffe2a6', 0.6),
    solid(slab(34, 18, 16, 166, 6), 'wood'),
    solid(slab(150, 18, 16, 166, 6), 'wood'),
    ...[62, 77, 92, 108, 123, 138].map((x) => cord(`M${x},34 L${x},120`, 'gold', 3)),
    solid('M52,104 Q100,116 148,104 L148,160 L52,160Z', 'violet'),
    crease('M52,118 Q100,130 148,118 M52,146 L148,146', 2, '#e4c8ff'),
    solid(slab(22, 24, 156, 16, 8), 'wood'),
    solid(slab(22, 154, 156, 18, 9), 'wood'),
    ...gem(30, 32, 8, 'blue'),
    ...gem(170, 32, 8, 'blue'),
    sparkle(76, 134, 9),
    sparkle(112, 138, 7),
    sparkle(132, 130, 5),
  ],
  // The stand comes before the ball, whose lower edge at y 150 then sinks into it.
  orb: () => [
    light(100, 82, 90, '#e0b8ff', 0.8),
    solid('M58,140 C70,160 130,160 142,140 L158,182 L42,182Z', 'gold'),
    solid(round(100, 86, 64), 'violet'),
    crease('M70,92 C78,58 128,60 126,92 C124,116 88,112 92,92 C96,80 112,84 108,94', 6, '#f4e4ff'),
    mark(round(76, 56, 16, 9, -36), '#ffffff', 0.85),
    ...gem(100, 164, 10, 'red'),
  ],
  // The sand is a single outline: the upper heap, a stream 8 wide through the neck, and the lower
  // heap. The golden posts at 52 and 148 stand just outside the glass, which is 56 to 144 at its
  // widest.
  hourglass: () => [
    solid(
      'M56,34 L144,34 C144,74 118,86 112,100 C118,114 144,126 144,166 L56,166 C56,126 82,114 88,100 C82,86 56,74 56,34Z',
      ['#ffffff', '#d0ecf6', '#8fbcd4'],
    ),
    mark(
      'M70,62 C88,70 112,70 130,62 C126,80 108,90 104,100 L104,132 L124,152 L136,162 L64,162 L76,152 L96,132 L96,100 C92,90 74,80 70,62Z',
      '#f0b83c',
    ),
    mark('M66,40 L78,40 C78,60 86,74 92,84 C76,76 66,62 66,40Z', '#ffffff', 0.8),
    solid(slab(42, 20, 116, 18, 7), 'wood'),
    solid(slab(42, 162, 116, 18, 7), 'wood'),
    cord('M52,38 L52,162 M148,38 L148,162', 'gold', 6),
  ],
  // Smoke first, so that the knob on the lid, from y 67 to 81, hides the end where it starts at
  // 78.
  incense: () => [
    cord('M100,78 C84,58 118,46 100,26 C92,16 96,10 102,6', ['#ffffff', '#e6edf2', '#c4d0da'], 7),
    solid(both('M101,74 C70,74 54,86 52,100 L101,100Z'), 'brass'),
    solid(round(100, 74, 9, 7), 'gold'),
    solid(both('M101,98 L30,98 C30,140 54,158 101,160Z'), 'brass'),
    solid(slab(24, 92, 152, 14, 7), 'gold'),
    solid(both('M60,148 L46,186 L64,186 L82,156Z'), 'brass'),
    ...gem(100, 128, 12, 'jade'),
    crease('M48,116 C54,134 66,142 80,144 M152,116 C146,134 134,142 120,144', 3, '#ffe6a0'),
  ],
  // Nine of the ten dots sit on ends or corners of the lines, and the tenth, 100,112, on the
  // upright line under the large sparkle. A point that moves has to move in the line path as well.
  meridian: () => [
    light(100, 100, 96, '#9ff0e0', 0.5),
    solid(
      'M100,14 a19,19 0 0 1 8,36 C136,54 150,74 150,100 L140,126 C166,136 182,152 178,170 C140,186 60,186 22,170 C18,152 34,136 60,126 L50,100 C50,74 64,54 92,50 a19,19 0 0 1 8,-36Z',
      ['#e2fbff', '#5fc4d0', '#24687c'],
    ),
    crease(
      'M100,32 L100,156 M100,70 L66,102 L84,140 M100,70 L134,102 L116,140 M50,164 L100,156 L150,164',
      3,
      '#fff6c8',
    ),
    ...[
      [100, 32],
      [100, 70],
      [66, 102],
      [134, 102],
      [100, 112],
      [84, 140],
      [116, 140],
      [100, 156],
      [50, 164],
      [150, 164],
    ].map(([x, y]) => mark(round(x, y, 5.5), '#ffe27a')),
    sparkle(100, 112, 14),
  ],
  // The first six stars are the corners of the line and must match it; the last two stand alone.
  // Sizes alternate by position in the list, 8 for the first, 12 for the second.
  stars: () => [
    solid(round(100, 100, 82), 'ink'),
    cord(round(100, 100, 82), 'gold', 9),
    crease('M52,66 L82,52 L104,74 L98,104 L130,116 L152,94', 2.6, '#a9c6ff'),
    ...[
      [52, 66],
      [82, 52],
      [104, 74],
      [98, 104],
      [130, 116],
      [152, 94],
      [66, 132],
      [112, 152],
    ].map(([x, y], i) => sparkle(x, y, i % 2 ? 12 : 8, '#fff6c8')),
  ],
  // Both fills of the liquid begin with the same curve, so the lighter band hugs the surface.
  // Change that curve in one and the other no longer fits.
  elixir: () => [
    solid('M82,40 L118,40 L118,78 C152,90 168,120 160,150 C152,180 48,180 40,150 C32,120 48,90 82,78Z', [
      '#ffffff',
      '#cfe8ee',
      '#8ab0c0',
    ]),
    mark('M48,126 C70,116 130,136 153,124 C158,150 148,172 100,172 C52,172 42,150 48,126Z', '#e8506a'),
    mark('M48,126 C70,116 130,136 153,124 L153,132 C130,144 70,124 47,134Z', '#ff9aa8'),
    mark(round(66, 110, 7, 16, 28), '#ffffff', 0.9),
    solid(slab(76, 34, 48, 14, 6), 'gold'),
    solid(slab(84, 12, 32, 24, 7), 'leather'),
    mark(round(112, 152, 6), '#ffc2ca'),
    mark(round(92, 160, 4), '#ffc2ca'),
    cord('M80,78 C92,84 108,84 120,78', 'red', 5),
  ],
  // The golden pill is listed last and rests on the other two: its centre is about 66 from theirs,
  // less than two radii of 40. The swirl uses relative curves, so only its starting point depends
  // on x and y.
  pills: () => [
    ...(
      [
        [62, 128, 'red'],
        [138, 128, 'jade'],
        [100, 74, 'gold'],
      ] as const
    ).flatMap(([x, y, material]) => [
      solid(round(x, y, 40), material),
      mark(round(x - 13, y - 17, 11, 7, -34), '#ffffff', 0.85),
      crease(`M${x - 12},${y + 6} c6,-14 22,-10 20,2 c-2,10 -14,6 -10,-2`, 3.4, '#fff6d0'),
    ]),
  ],
  'medicine-pills': () => [
    light(100, 96, 92, '#e2c8ff', 0.7),
    solid('M14,150 C40,104 160,104 186,150 C160,190 40,190 14,150Z', 'leaf'),
    crease('M24,150 C70,142 130,142 176,150', 4, '#2f6a3a'),
    solid(round(100, 94, 60), 'violet'),
    crease('M82,104 c10,-24 38,-16 34,4 c-4,18 -26,10 -18,-4', 6, '#f4e4ff'),
    mark(round(78, 66, 17, 10, -34), '#ffffff', 0.85),
  ],
};
