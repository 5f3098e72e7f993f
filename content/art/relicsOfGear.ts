/*
 * Draws weapons, headgear, clothes, jewellery and charms as lists of painted pieces, kept by name
 * in one record. Swords, robes, plates, rings, boots, gloves, belts and necklaces have builders
 * that take materials and sometimes extra pieces; the others are written out in the record itself.
 * Pieces lie in list order, later ones over earlier ones, so a light comes first and gems come
 * late. Coordinates grow rightward and downward around a middle of 100,100, the point that placed
 * moves, scales and turns about. Loading the module builds no pieces: a caller looks up a name and
 * calls the function found there.
 */
import type { MaterialName } from './materials.ts';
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

// What one wears, from plain to precious. The names are those of the signs that the goods have.

interface Sword {
  metal: MaterialName;
  /**
   * The grip starts at y 136, behind the lower part of the guard, which is put in after it and
   * hides its upper end.
   */
  grip: MaterialName;
  /**
   * Serves twice: for the cross guard and for the round knob at the foot of the grip.
   */
  guard: MaterialName;
  /**
   * Sits at 100,134 in the middle of the guard and follows it in the list, or the guard would
   * cover it.
   */
  stone: MaterialName;
  /** The blade's outline. */
  blade: string;
  /** On the blade, and around it. */
  more?: readonly Piece[];
  /**
   * Colour of the light behind the sword. It is tested for truth, so an empty text means no light,
   * just like a missing one.
   */
  glow?: string;
}

/**
 * Blades are drawn upright with the tip above, and turned later. Their foot lies at y 132 because
 * the upper edge of the guard dips to 131 in the middle; a blade that ended higher would leave a
 * gap there.
 */
const STRAIGHT = 'M100,6 L112,28 L110,132 L90,132 L88,28Z';
/**
 * Up to 40 units wide at y 94, where the straight blade has at most 24, but with the same foot at
 * y 132, so one guard fits both.
 */
const BROAD = 'M100,4 L118,30 L114,84 L120,94 L112,132 L88,132 L80,94 L86,84 L82,30Z';

/** Points to the upper right, like all swords in bags. */
const sword = ({ metal, grip, guard, stone, blade, more = [], glow }: Sword): Relic => {
  // The light stays outside placed and comes first, so it lies under the sword and keeps its
  // place. The other pieces turn together by 40 degrees around 100,100: a tip at 100,6 is 94 above
  // the middle and lands near 160,28, while the knob at 100,180 goes to about 49,161. Extra pieces
  // follow the blade and precede the grip, so the guard also covers the roots of the gold wings.
  return () => [
    ...(glow ? [light(100, 100, 96, glow, 0.7)] : []),
    ...placed(
      [
        solid(blade, metal),
        mark('M100,22 L105,36 L103,126 L97,126 L95,36Z', '#ffffff', 0.5),
        ...more,
        solid(slab(93, 136, 14, 38, 3), grip),
        crease('M94,147 L106,151 M94,157 L106,161', 2),
        solid(
          'M64,122 C76,134 124,134 136,122 C140,134 132,144 118,143 L82,143 C68,144 60,134 64,122Z',
          guard,
        ),
        ...gem(100, 134, 7, stone),
        solid(round(100, 180, 9), guard),
      ],
      100,
      100,
      1,
      40,
    ),
  ];
};

/**
 * Cloth first, then cuffs, collar, sash with its hanging end, and the gem on the knot at 100,112,
 * which is the middle of a sash from y 104 to 121. The outlines in both describe the left side;
 * those of cloth and collar go to x 101, one past the middle, so that the halves overlap instead
 * of leaving a seam. It returns pieces rather than a relic, which lets the ample dress add its
 * sparkles after them.
 */
const robeOf = (
  cloth: MaterialName,
  trim: MaterialName,
  sash: MaterialName,
  stone: MaterialName,
): Piece[] => [
  solid(both('M101,26 L78,20 L54,36 L8,108 L40,134 L60,106 L46,180 C70,188 86,190 101,190Z'), cloth),
  solid(both('M10,104 L46,130 L38,140 L2,112Z'), trim),
  solid(both('M101,66 L80,20 L68,25 C74,58 86,88 101,100Z'), trim),
  solid(slab(54, 104, 92, 17, 5), sash),
  solid('M91,112 L109,112 L116,166 L84,166Z', sash),
  ...gem(100, 112, 10, stone),
];

/**
 * With rows, three narrow bands are scored across the metal, at y 86, 112 and 138. Without rows, a
 * second, smaller plate of the same metal lies on the chest, with a line down the middle and a
 * curve below it. The shoulders come after either choice and cover the upper corners, and the gem
 * keeps its place at 100,66 in both.
 */
const plateOf = (metal: MaterialName, trim: MaterialName, stone: MaterialName, rows: boolean): Piece[] => [
  solid(both('M101,34 C86,36 78,28 74,20 L50,28 C44,50 46,70 54,86 L48,150 C64,164 84,170 101,170Z'), metal),
  ...(rows
    ? [
        crease(
          both(
            'M101,86 L54,86 L54,92 L101,92Z M101,112 L52,112 L52,117 L101,117Z M101,138 L50,138 L50,143 L101,143Z',
          ),
          2,
        ),
      ]
    : [
        solid(both('M101,52 C80,54 66,66 64,80 C74,96 90,98 101,96Z'), metal),
        crease('M100,98 L100,166 M62,120 C80,130 120,130 138,120', 2.4),
      ]),
  solid(both('M52,26 C24,26 10,48 14,76 C32,88 50,86 60,72Z'), trim),
  crease(both('M16,62 C32,72 46,70 58,60 L58,62 C46,73 32,74 16,64Z'), 1.6),
  ...gem(100, 66, 11, stone),
];

/**
 * The hole is cut with its centre 2 units lower than that of the band, so the metal is 19 thick
 * above and 15 below. Whatever is passed as top goes last and has to reach down past y 64, where
 * the band begins, or it would float above the ring.
 */
const ringOf = (metal: MaterialName, top: readonly Piece[]): Piece[] => [
  solid(without(round(100, 122, 60, 58), round(100, 124, 42, 41)), metal),
  mark(round(60, 106, 6, 14, 24), '#ffffff', 0.55),
  ...top,
];

/**
 * The leg goes in before the sole and the cuff, which hide its ends at y 170 and 22. The gem, when
 * a stone is given, sits at 92,30 within the cuff; without a stone there is none.
 */
const bootOf = (skin: MaterialName, trim: MaterialName, stone?: MaterialName): Piece[] => [
  solid('M62,22 L122,22 L120,112 C140,124 176,130 180,156 L178,170 L56,170 C52,120 66,80 62,22Z', skin),
  solid('M54,166 L182,166 L180,182 L54,182Z', 'dark'),
  solid('M56,16 L128,16 L128,42 L58,42Z', trim),
  crease('M70,76 L112,70 M68,96 L114,90', 3.4),
  ...(stone ? gem(92, 30, 9, stone) : []),
];
/**
 * Puts the same boot down twice. The first is a little smaller, further up and to the left, so it
 * seems to stand behind the second, which partly covers it. A toe at 180,156 lands near 151,139 in
 * the first and 188,161 in the second. The list is read two times, so this relies on placed
 * leaving its input as it was.
 */
const pairOf = (boot: readonly Piece[]): Piece[] => [
  ...placed(boot, 84, 92, 0.84),
  ...placed(boot, 118, 112, 0.88),
];

/**
 * The hand ends at y 104 and the cuff begins at 102; the overlap of 2 hides the wrist line, as
 * long as the cuff comes second. The gem lies on the cuff, and is left out when no stone is given.
 */
const gloveOf = (skin: MaterialName, trim: MaterialName, stone?: MaterialName): Piece[] => [
  solid(
    'M66,104 C56,84 30,74 34,56 C44,48 60,60 70,70 L68,26 C70,14 84,14 86,26 L88,56 L92,16 C96,6 108,8 110,18 L108,56 L118,24 C122,14 134,18 134,28 L126,64 L142,44 C150,38 158,46 154,56 L132,104Z',
    skin,
  ),
  solid('M58,102 L142,102 L152,172 L48,172Z', trim),
  crease('M54,150 L146,150 M88,60 L88,80 M108,60 L106,80', 2.6),
  ...(stone ? gem(100, 126, 13, stone) : []),
];

/**
 * The strap sags: its upper edge is at y 74 at the ends and at 89 in the middle, its lower edge at
 * 122 and 137. Buckles come in picture coordinates and have to follow that curve themselves, which
 * is why the middle one of three starts at y 84 and its neighbours at 80.
 */
const beltOf = (leather: MaterialName, buckle: readonly Piece[]): Piece[] => [
  solid('M6,74 C60,94 140,94 194,74 L190,122 C140,142 60,142 10,122Z', leather),
  crease('M12,84 C62,102 138,102 188,84 M14,112 C62,130 138,130 186,112', 2, '#ffe2a8'),
  ...buckle,
];

/**
 * The pendant goes over the beads and should start above y 137, the lower rim of the middle bead,
 * to look attached to the string.
 */
const necklaceOf = (beads: MaterialName, pendant: readonly Piece[]): Piece[] => [
  ...Array.from({ length: 13 }, (_, i) => {
    // Runs from 1.08 to -0.08 half turns, a little more than half a circle. As y grows downward,
    // the arc hangs: bead 0 is near 26,21, bead 6 at 100,126 and bead 12 near 174,21. The divisor
    // 12 is one less than the number of beads, so the last one lands exactly on the far end.
    const turn = Math.PI * (1.08 - (i / 12) * 1.16);
    // The remainder is 0 for beads 0, 6 and 12, so the two ends and the middle get radius 11 and
    // the others 9.
    return solid(round(100 + Math.cos(turn) * 76, 42 + Math.sin(turn) * 84, i % 6 ? 9 : 11), beads);
  }),
  ...pendant,
];

/**
 * Values are functions without arguments. The swords get theirs from sword, which runs once at
 * load and hands back such a function; the other entries call their builder inside an arrow, at
 * painting time.
 */
export const relicsOfGear: Record<string, Relic> = {
  broadsword: sword({ metal: 'iron', grip: 'leather', guard: 'bronze', stone: 'red', blade: STRAIGHT }),
  katana: sword({
    metal: 'iron',
    grip: 'red',
    guard: 'gold',
    stone: 'jade',
    blade: 'M122,4 C128,50 122,96 112,132 L92,132 C92,90 98,40 122,4Z',
  }),
  'ancient-sword': sword({ metal: 'jade', grip: 'dark', guard: 'gold', stone: 'red', blade: BROAD }),
  'rune-sword': sword({
    metal: 'violet',
    grip: 'ink',
    guard: 'gold',
    stone: 'blue',
    blade: BROAD,
    glow: '#c99aff',
    more: [crease('M94,44 L106,52 L94,60 M94,76 L106,84 L94,92 M94,106 L106,114', 3, '#fff3ff')],
  }),
  'relic-blade': sword({
    metal: 'fire',
    grip: 'dark',
    guard: 'gold',
    stone: 'jade',
    blade:
      'M100,2 C112,18 124,30 116,50 C126,60 126,76 116,86 C122,100 118,118 112,132 L88,132 C82,118 78,100 84,86 C74,76 74,60 84,50 C76,30 88,18 100,2Z',
    glow: '#ffb04a',
  }),
  'winged-sword': sword({
    metal: 'bone',
    grip: 'red',
    guard: 'gold',
    stone: 'red',
    blade: STRAIGHT,
    glow: '#fff0b0',
    more: [
      solid(
        both('M96,138 C70,128 36,132 10,104 C28,104 42,106 54,110 C42,98 34,86 32,70 C54,88 82,98 98,120Z'),
        'gold',
      ),
    ],
  }),

  'light-helm': () => [
    solid(both('M101,22 C54,24 34,62 36,120 L40,170 L72,182 L76,122 L101,116Z'), 'iron'),
    solid(both('M101,92 L32,102 L34,120 L101,114Z'), 'bronze'),
    solid('M90,18 L110,18 L108,116 L92,116Z', 'bronze'),
  ],
  'samurai-helmet': () => [
    solid(both('M101,40 C62,40 42,66 42,96 L12,140 L34,172 L66,132 L101,126Z'), 'red'),
    crease(both('M40,112 L18,146 L20,148 L42,115Z M50,122 L28,160 L30,161 L52,124Z'), 2),
    solid(both('M101,92 C76,88 56,92 42,102 L46,120 C64,112 82,110 101,112Z'), 'gold'),
    solid(both('M96,88 C74,76 58,46 60,10 C76,40 92,60 101,66 L101,90Z'), 'gold'),
    ...gem(100, 80, 11, 'jade'),
  ],
  'jewel-crown': () => [
    light(100, 100, 94, '#ffd0e0', 0.5),
    solid(both('M101,150 L34,146 C26,110 20,80 8,56 C34,70 46,86 54,96 C60,70 78,40 101,14Z'), 'gold'),
    solid(slab(30, 142, 140, 22, 9), 'gold'),
    ...gem(100, 82, 19, 'red'),
    ...gem(62, 122, 9, 'blue'),
    ...gem(138, 122, 9, 'blue'),
    ...[46, 73, 100, 127, 154].flatMap((x) => gem(x, 153, 6, 'jade')),
    sparkle(146, 40, 12),
  ],
  'imperial-crown': () => [
    light(100, 100, 96, '#ffe9a0', 0.7),
    solid(both('M101,52 C58,48 26,74 34,122 L48,140 L101,140Z'), 'red'),
    cord('M100,52 C70,60 52,92 54,138 M100,52 C130,60 148,92 146,138 M100,52 L100,138', 'gold', 9),
    solid(slab(30, 134, 140, 32, 8), 'gold'),
    solid(
      'M94,10 L106,10 L106,20 L116,20 L116,32 L106,32 L106,44 L94,44 L94,32 L84,32 L84,20 L94,20Z',
      'gold',
    ),
    solid(round(100, 52, 12), 'gold'),
    ...gem(100, 150, 11, 'red'),
    ...[52, 76, 124, 148].flatMap((x) => gem(x, 150, 7, 'jade')),
  ],

  // The four materials share one type, so their order alone tells them apart: cloth, trim, sash,
  // stone. Swapping two still compiles.
  kimono: () => robeOf('paper', 'leather', 'ink', 'bronze'),
  robe: () => robeOf('jade', 'paper', 'red', 'gold'),
  'ample-dress': () => [
    ...robeOf('pink', 'gold', 'violet', 'gold'),
    ...[
      [70, 156],
      [130, 156],
      [64, 64],
      [136, 64],
    ].map(([x, y]) => sparkle(x, y, 8)),
  ],
  // The last argument chooses the scored rows; the breastplate below passes false and gets the
  // second chest plate.
  lamellar: () => plateOf('bronze', 'red', 'jade', true),
  breastplate: () => plateOf('gold', 'fire', 'blue', false),

  // Hand and cuff share a material here, and without a third argument there is no gem.
  gloves: () => gloveOf('leather', 'leather'),
  bracers: () => gloveOf('leather', 'iron', 'blue'),
  gauntlet: () => gloveOf('gold', 'red', 'jade'),
  'leather-boot': () => bootOf('leather', 'leather'),
  'walking-boot': () => pairOf(bootOf('leather', 'bone')),
  'tabi-boot': () => pairOf(bootOf('blue', 'bone')),
  // The stone belongs to the boot before it is doubled, so each of the two gets its own gem, near
  // 77,33 and 111,50.
  boots: () => pairOf(bootOf('red', 'gold', 'jade')),

  // The gem reaches from y 43 to 77 and so overlaps the top of the band, which spans 64 to 83.
  ring: () => ringOf('bronze', gem(100, 60, 17, 'blue')),
  'power-ring': () => ringOf('iron', [solid(slab(66, 34, 68, 50, 9), 'iron'), ...gem(100, 59, 18, 'violet')]),
  'fire-ring': () => [
    light(100, 90, 92, '#ff9a3c', 0.7),
    ...ringOf('gold', [
      solid(
        'M100,6 C112,26 132,38 130,62 C128,82 72,82 70,62 C68,48 82,42 84,26 C92,32 94,38 96,42 C100,32 102,20 100,6Z',
        'fire',
      ),
      mark('M100,44 C106,52 112,58 108,68 C104,74 94,74 92,68 C90,60 98,54 100,44Z', '#fff2ac'),
    ]),
  ],

  // The frame is cut open from x 86 to 114, so the strap shows through. The tongue starts at x 80,
  // on the left bar, and ends at 112 inside the opening.
  belt: () =>
    beltOf('leather', [
      solid(without(slab(74, 76, 52, 62, 8), slab(86, 90, 28, 34, 3)), 'iron'),
      cord('M80,107 L112,107', 'iron', 6),
    ]),
  'black-belt': () =>
    beltOf('ink', [
      solid('M84,116 L66,176 L88,182 L104,122Z', 'ink'),
      solid('M116,116 L134,176 L112,182 L96,122Z', 'ink'),
      solid(slab(80, 86, 40, 42, 9), 'ink'),
    ]),
  'belt-buckles': () =>
    beltOf(
      'red',
      [46, 100, 154].flatMap((x) => [
        solid(slab(x - 17, x === 100 ? 84 : 80, 34, 46, 7), 'gold'),
        ...gem(x, x === 100 ? 107 : 103, 9, 'jade'),
      ]),
    ),
  'belt-armor': () =>
    beltOf('gold', [
      solid('M100,52 L142,84 L134,130 L100,158 L66,130 L58,84Z', 'gold'),
      solid('M100,68 L128,90 L122,122 L100,142 L78,122 L72,90Z', 'dark'),
      ...gem(100, 104, 18, 'fire'),
    ]),

  'pearl-necklace': () => necklaceOf('bone', gem(100, 146, 17, 'bone')),
  'gem-necklace': () =>
    necklaceOf('gold', [
      solid('M100,118 L126,140 L100,182 L74,140Z', 'blue'),
      mark('M100,122 L122,140 L78,140Z', '#ffffff', 0.5),
    ]),
  'emerald-necklace': () =>
    necklaceOf('jade', [
      solid('M82,116 L118,116 L134,146 L118,178 L82,178 L66,146Z', 'gold'),
      solid('M86,126 L114,126 L124,146 L114,168 L86,168 L76,146Z', 'jade'),
      mark('M88,128 L112,128 L118,140 L82,140Z', '#ffffff', 0.5),
    ]),

  'tribal-pendant': () => [
    cord('M40,20 C60,60 80,74 100,80 C120,74 140,60 160,20', 'leather', 5),
    solid('M100,76 C128,84 142,110 134,136 L100,186 L66,136 C58,110 72,84 100,76Z', 'bone'),
    crease('M84,118 C92,104 108,104 116,118 M88,136 L112,136 M94,152 L106,152', 3.4, '#a06a44'),
    solid(round(66, 70, 9), 'red'),
    solid(round(134, 70, 9), 'red'),
  ],
  // Both ends of the red loop meet at 100,44, just inside the disc, whose upper rim is at y 42.
  // The gold gem is centred there and comes last to cover the join.
  triquetra: () => [
    cord('M100,44 C78,12 122,12 100,44', 'red', 6),
    solid(without(round(100, 104, 62), round(100, 104, 24)), 'jade'),
    crease('M100,56 a48,48 0 0 1 42,24 M148,120 a48,48 0 0 1 -28,30 M58,80 a48,48 0 0 0 -4,44', 4, '#d6ffee'),
    cord('M92,166 L90,192 M100,168 L100,194 M108,166 L110,192', 'red', 5),
    ...gem(100, 44, 9, 'gold'),
  ],
  'yin-yang': () => [
    light(100, 100, 96, '#c8f0ff', 0.6),
    solid(round(100, 100, 82), 'gold'),
    solid(round(100, 100, 66), 'bone'),
    solid('M100,34 a66,66 0 0 1 0,132 a33,33 0 0 1 0,-66 a33,33 0 0 0 0,-66Z', 'ink'),
    mark(round(100, 67, 10), '#2c3860'),
    mark(round(100, 133, 10), '#fffaf0'),
  ],
  'glowing-artifact': () => [
    light(100, 100, 98, '#d6a8ff', 0.9),
    ...[0, 60, 120, 180, 240, 300].flatMap((turn) =>
      placed([solid('M100,4 L114,44 L100,62 L86,44Z', turn % 120 ? 'gold' : 'violet')], 100, 100, 1, turn),
    ),
    solid(round(100, 100, 46), 'gold'),
    ...gem(100, 100, 32, 'violet'),
    sparkle(112, 88, 14),
  ],
  'cloud-ring': () => [
    solid(without(round(100, 100, 80), round(100, 100, 54)), 'blue'),
    ...[30, 150, 270].flatMap((turn) =>
      placed(
        [
          solid(
            'M62,110 C48,108 48,88 64,88 C64,70 92,66 98,82 C112,70 134,82 128,94 C142,96 140,112 126,112Z',
            'bone',
          ),
        ],
        100 + Math.cos((turn * Math.PI) / 180) * 66,
        100 + Math.sin((turn * Math.PI) / 180) * 66,
        0.8,
      ),
    ),
  ],
  'ringed-planet': () => [
    light(100, 100, 98, '#ffd98a', 0.7),
    cord('M22,130 C-6,170 90,150 160,92 C214,46 190,26 146,46', 'gold', 11),
    solid(round(100, 100, 54), 'fire'),
    crease('M52,84 C80,96 120,84 146,72 M54,118 C84,126 126,112 152,98', 5, '#ffe9a0'),
    cord('M22,130 C40,138 120,116 172,58', 'gold', 11),
    mark(round(78, 70, 10, 6, -34), '#ffffff', 0.8),
    sparkle(160, 140, 10),
    sparkle(40, 50, 8),
  ],
};
