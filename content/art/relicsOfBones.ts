/*
 * Builds pictures of bones as lists of flat pieces, one function for each named relic in the map
 * at the end. A palette goes into a shape builder, which draws a bone upright around the point
 * 100,100; placed then shrinks, turns and moves it, and the map entry joins the results into one
 * list. Order in a list is depth: a later piece lies over an earlier one, so light comes first and
 * highlights come late. Nothing is kept between calls, since the builders read only their
 * arguments and the constant palettes.
 */
import type { Material } from './materials.ts';
import {
  both,
  crease,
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

// The bones of four beasts. Each beast has its own colour and light; what is alike among them has one shape.

interface Beast {
  /**
   * Three colours from light to dark. The order matters, because talon takes entry 0 for its
   * bright ridge and entry 2 for its shaded root, and essence ends its drop with entry 2.
   */
  bone: Material;
  /** Hollows, and the marks on it. */
  dark: string;
  /**
   * The accent for small details that tell the beasts apart, such as the tiger's stripes or the
   * dot on each bone of a backbone.
   */
  bright: string;
  /**
   * Used for the light behind the bones, and in essence also as the middle colour of the drop, so
   * one change shows in both places.
   */
  glow: string;
}

/**
 * This palette also colours bone-essence, so a change here reaches further than the relics with
 * crane in their key.
 */
const crane: Beast = {
  bone: ['#ffffff', '#e6edf6', '#8fa4bd'],
  dark: '#3c4a63',
  bright: '#e2574a',
  glow: '#bfe0ff',
};
/**
 * The bright green is written out a second time as the middle colour of the inner plate in
 * tortoise-shell. Changing it here alone leaves that plate as it was.
 */
const tortoise: Beast = {
  bone: ['#f7f6d8', '#cdd09a', '#75834c'],
  dark: '#38452a',
  bright: '#5fae72',
  glow: '#b8f0b0',
};
/**
 * The marrow relic borrows these bone colours but brings its own light, so it follows a change of
 * bone and not one of glow. The eyes of the tiger-skull have a fixed yellow of their own.
 */
const tiger: Beast = {
  bone: ['#fff6df', '#f2d29a', '#b0753c'],
  dark: '#54301d',
  bright: '#e8792f',
  glow: '#ffc98a',
};
/**
 * These colours also make pure-essence. The golden horns of the dragon-skull are fixed in that
 * entry and don't follow this palette.
 */
const dragon: Beast = {
  bone: ['#f8eeff', '#cdb2ee', '#6f4ea0'],
  dark: '#33204f',
  bright: '#ffd76a',
  glow: '#c99aff',
};

/**
 * Puts the light in front of the list, which places it behind the bones. The pieces are copied
 * into a new list, so the one handed in stays unchanged.
 */
const glowing = ({ glow }: Beast, pieces: readonly Piece[]): Piece[] => [
  light(100, 100, 98, glow, 0.55),
  ...pieces,
];

/** A bone with its two knobs at each end, upright around the middle. */
function shaft({ bone }: Beast, long: number, thick: number, knob = thick * 0.95): Piece[] {
  // The length runs between the centres of the knobs, not from tip to tip. With long 62 the ends
  // lie at 69 and 131, and knobs of radius 15.2 add that much above and below, about 92 in all.
  const [top, foot] = [100 - long / 2, 100 + long / 2];
  // Both are half widths, measured from the middle line at 100. For thick 16 they are 6.72 and
  // 9.92.
  const [waist, width] = [thick * 0.42, thick * 0.62];
  // Each side is one curve whose two handles stand at the waist, 30% of the length in from the
  // ends. A curve doesn't reach its handles: halfway down, the half width is a quarter of width
  // plus three quarters of waist, or 0.47 of thick. For thick 16 that is about 7.5, so the middle
  // is nearly as thick as the number asked for.
  const outline = `M${100 - width},${top} C${100 - waist},${top + long * 0.3} ${100 - waist},${foot - long * 0.3} ${100 - width},${foot} L${100 + width},${foot} C${100 + waist},${foot - long * 0.3} ${100 + waist},${top + long * 0.3} ${100 + width},${top}Z`;
  // Two knobs stand side by side at each end, 0.72 of their radius from the middle line. Because
  // that is less than the radius they overlap, and a notch is left between them. With knob 15.2
  // the centres are near 89 and 111.
  const knobs = [top, foot].flatMap((y) => [
    solid(round(100 - knob * 0.72, y, knob), bone),
    solid(round(100 + knob * 0.72, y, knob), bone),
  ]);
  // The knobs go first so that the shaft covers their inner parts and the joint doesn't show. The
  // highlight lies left of the middle and grows with both waist and length, so it fits thin and
  // thick bones alike.
  return [
    ...knobs,
    solid(outline, bone),
    mark(round(100 - waist * 0.7, 100, waist * 0.26, long * 0.26), '#ffffff', 0.7),
  ];
}

/** A talon that hooks from its root at the upper left down to the right. */
const talon = ({ bone }: Beast): Piece[] => [
  solid('M58,22 C120,14 178,70 182,178 C152,120 116,96 60,98 C30,100 20,32 58,22Z', bone),
  crease('M78,40 C118,44 146,74 160,112', 4, bone[0]),
  crease('M62,34 C50,50 50,74 64,88', 5, bone[2]),
];

/**
 * Draws four left ribs and lets both add the right side. The ribs begin at x 94, and the spine,
 * which spans 88 to 112, is painted afterwards to hide their roots. The dark joints lie 8 below
 * each rib's starting height: 48, 74, 100 and 126 for 40, 66, 92 and 118. Moving a rib means
 * moving its joint too.
 */
const ribsOf = ({ bone, dark }: Beast): Piece[] => [
  ...[40, 66, 92, 118].flatMap((y, index) => {
    // Half the breadth of a rib pair, greatest near the second. The four values are 51.2, 60.2,
    // 54.8 and 45.8, which gives the cage its bulge. The tip ends at 0.62 of the reach from the
    // middle, so the second rib's tip stands near x 62.7.
    const reach = 62 - Math.abs(index - 1.2) * 9;
    return [
      solid(
        both(
          `M94,${y} C${100 - reach},${y - 26} ${92 - reach},${y + 18} ${100 - reach * 0.62},${y + 36} C${104 - reach},${y + 12} ${108 - reach},${y - 4} 94,${y + 13}Z`,
        ),
        bone,
      ),
    ];
  }),
  solid(slab(88, 22, 24, 142, 11), bone),
  crease('M90,48 H110 M90,74 H110 M90,100 H110 M90,126 H110', 3, dark),
];

/** Bones of a back along a line, each smaller than the last. */
const backbone = ({ bone, bright }: Beast, places: readonly (readonly number[])[]): Piece[] =>
  places.flatMap(([x, y, size, turn]) =>
    placed(
      [
        solid('M100,18 L122,62 L78,62Z', bone),
        solid('M30,92 L72,70 L128,70 L170,92 L128,120 L72,120Z', bone),
        mark(round(100, 94, 15), bright, 0.9),
      ],
      x,
      y,
      size,
      turn,
    ),
  );

/**
 * Only the left half, to be doubled with both. It runs to x 101, one past the middle, so that the
 * halves overlap and no thin gap opens between them. In dragon-hip the opening is doubled in the
 * same way before it is cut out.
 */
const PELVIS =
  'M100,72 C84,30 30,26 22,62 C18,96 52,108 66,122 C72,150 88,160 101,158 L101,132 C88,128 82,114 86,104 L101,100Z';

/** A drop in which a bone floats. */
const essence = (beast: Beast): Piece[] => [
  light(100, 116, 96, beast.glow, 0.6),
  solid(
    'M100,10 C120,58 162,88 162,126 C162,164 134,188 100,188 C66,188 38,164 38,126 C38,88 80,58 100,10Z',
    ['#ffffff', beast.glow, beast.bone[2]],
  ),
  ...placed(shaft(beast, 62, 16), 102, 130, 0.9, 42),
  mark(round(66, 118, 8, 20, 18), '#ffffff', 0.85),
];

/**
 * The entries are functions, so no picture is built until one is called, and each call makes a
 * fresh list. The type promises a Relic for any string, but an unknown key still gives undefined
 * at run time, which the compiler may not report. The bones of dragon-tail follow a curl: from
 * first to last the turn goes from 62 down to -206 while the size shrinks from 0.56 to 0.24.
 */
export const relicsOfBones: Readonly<Record<string, Relic>> = {
  'crane-skull': () =>
    glowing(crane, [
      solid('M78,74 L188,118 L192,126 L78,122Z', crane.bone),
      solid('M84,116 L176,130 L178,136 L82,138Z', crane.bone),
      solid(round(62, 92, 44, 40), crane.bone),
      mark('M30,68 C40,46 76,42 92,62 C72,62 46,66 30,68Z', crane.bright),
      mark(round(72, 92, 14), crane.dark),
      mark(round(76, 88, 4.5), '#ffffff'),
      crease('M112,100 L140,110', 4, crane.dark),
    ]),
  'crane-wishbone': () =>
    glowing(crane, [
      solid(
        both('M101,20 C88,20 88,38 92,52 C84,96 62,132 38,158 C28,170 44,186 56,174 C80,150 96,118 101,88Z'),
        crane.bone,
      ),
      mark(round(100, 36, 7), crane.bright),
      sparkle(146, 66, 13),
    ]),
  'crane-wing': () =>
    glowing(crane, [
      ...[
        [150, 118, 0.62, -16],
        [122, 128, 0.7, 0],
        [92, 130, 0.68, 14],
        [64, 122, 0.58, 30],
      ].flatMap(([x, y, size, turn]) =>
        placed(
          [solid('M100,12 C118,60 116,130 100,188 C84,130 82,60 100,12Z', crane.bone)],
          x,
          y,
          size,
          turn,
        ),
      ),
      ...placed(shaft(crane, 120, 17), 78, 62, 0.86, 62),
      ...placed(shaft(crane, 78, 15), 150, 64, 0.8, 118),
    ]),
  'crane-pinion': () =>
    glowing(crane, [
      ...placed(shaft(crane, 130, 14), 74, 100, 1, 20),
      ...placed(shaft(crane, 108, 11), 112, 108, 1, 30),
      ...placed(shaft(crane, 78, 9), 146, 116, 1, 42),
      mark(round(96, 40, 6), crane.bright),
    ]),
  'crane-shin': () =>
    glowing(crane, [
      ...placed(shaft(crane, 116, 16), 92, 76, 1, 8),
      ...[-52, -8, 34].flatMap((turn, index) =>
        placed(shaft(crane, 58, 10), 58 + index * 32, 164 - (index === 1 ? -2 : 6), 0.9, turn + 90 - 90),
      ),
    ]),

  'tortoise-skull': () =>
    glowing(tortoise, [
      solid(
        'M30,104 C28,54 74,34 112,40 C152,46 178,76 176,104 C176,120 160,128 140,130 L54,134 C38,132 30,122 30,104Z',
        tortoise.bone,
      ),
      solid('M60,134 C90,142 136,140 162,124 C164,150 132,164 100,164 C76,164 60,152 60,134Z', tortoise.bone),
      mark(round(126, 86, 17, 15), tortoise.dark),
      mark(round(131, 81, 5), '#ffffff'),
      mark('M160,98 L170,100 L162,108Z', tortoise.dark),
      mark('M48,64 L74,50 L92,62 L78,82 L52,82Z', tortoise.bright, 0.85),
      crease('M40,98 L66,96', 4, tortoise.dark),
    ]),
  'tortoise-shell': () =>
    glowing(tortoise, [
      solid(
        'M100,16 C150,16 178,62 178,108 C178,156 146,186 100,186 C54,186 22,156 22,108 C22,62 50,16 100,16Z',
        tortoise.bone,
      ),
      solid('M100,54 L140,78 V126 L100,150 L60,126 V78Z', ['#b9f0c4', '#5fae72', '#2f6b48']),
      crease(
        'M100,54 V18 M140,78 L168,60 M140,126 L170,146 M100,150 V184 M60,126 L30,146 M60,78 L32,60',
        5,
        tortoise.dark,
      ),
      mark(round(84, 86, 12, 7, -30), '#ffffff', 0.7),
    ]),
  'tortoise-ribs': () => glowing(tortoise, ribsOf(tortoise)),
  'tortoise-arm': () =>
    glowing(tortoise, [
      ...placed(shaft(tortoise, 112, 27), 78, 88, 1, 34),
      ...placed(shaft(tortoise, 108, 18), 126, 112, 1, 34),
    ]),
  'tortoise-foot': () =>
    glowing(tortoise, [
      ...placed(shaft(tortoise, 82, 30), 78, 62, 1, 12),
      ...[
        [58, 142, 0.34, 62],
        [92, 152, 0.38, 44],
        [128, 142, 0.36, 22],
      ].flatMap(([x, y, size, turn]) => placed(talon(tortoise), x, y, size, turn)),
      solid(round(82, 120, 34, 22, 10), tortoise.bone),
      mark(round(76, 114, 10, 6, 10), '#ffffff', 0.7),
    ]),

  'tiger-skull': () =>
    glowing(tiger, [
      solid(both('M101,24 C58,22 26,48 30,86 C32,104 44,112 54,116 L62,150 L101,156Z'), tiger.bone),
      solid(both('M66,136 L84,140 C84,162 80,178 72,190 C64,172 62,154 66,136Z'), tiger.bone),
      mark(both(round(66, 88, 18, 15, 24)), tiger.dark),
      mark(both(round(70, 86, 5)), '#ffe08a'),
      mark(both('M101,112 L88,126 L101,134Z'), tiger.dark),
      mark(both('M94,30 L101,58 L101,30Z M72,34 L84,58 L80,32Z M50,46 L66,62 L58,40Z'), tiger.bright),
    ]),
  'tiger-fangs': () =>
    glowing(tiger, [
      solid('M22,44 C60,22 140,22 178,44 L172,78 L28,78Z', tiger.bone),
      solid(both('M40,74 C34,112 44,152 64,184 C78,148 78,108 72,74Z'), tiger.bone),
      solid(both('M80,76 L98,76 L90,108Z'), tiger.bone),
      mark(both('M50,84 C48,112 52,134 60,150'), '#ffffff', 0.7),
      mark(both('M58,34 L66,60 L74,32Z M84,30 L90,54 L97,29Z'), tiger.bright),
    ]),
  'tiger-ribs': () => glowing(tiger, ribsOf(tiger)),
  'tiger-claws': () =>
    glowing(tiger, [
      ...[
        [132, 66, 0.62],
        [102, 98, 0.7],
        [70, 132, 0.62],
      ].flatMap(([x, y, size]) => placed(talon(tiger), x, y, size, 8)),
    ]),
  'tiger-thigh': () =>
    glowing(tiger, [
      ...placed(shaft(tiger, 124, 34), 100, 100, 1, 40),
      mark('M92,92 L120,84 L104,104Z M80,112 L104,110 L88,126Z', tiger.bright),
    ]),

  'dragon-skull': () =>
    glowing(dragon, [
      solid('M60,62 C40,46 32,22 40,4 C58,24 82,32 100,46Z', ['#fff2c4', '#f0b94c', '#9a5f22']),
      solid('M96,50 C92,28 100,10 116,2 C120,24 130,38 138,56Z', ['#fff2c4', '#f0b94c', '#9a5f22']),
      solid(
        'M34,92 C36,56 78,40 112,50 C140,58 160,78 188,90 C194,104 186,116 172,118 L112,122 C98,132 60,134 46,122 C36,114 32,104 34,92Z',
        dragon.bone,
      ),
      solid('M70,130 C100,140 140,130 172,128 C170,148 134,164 104,162 C82,160 68,148 70,130Z', dragon.bone),
      solid(
        'M118,118 L126,118 L122,136Z M142,116 L150,116 L146,132Z M164,114 L172,114 L168,128Z',
        dragon.bone,
      ),
      mark(round(96, 84, 17, 13, 16), dragon.dark),
      mark(round(99, 84, 6), dragon.bright),
      mark(round(170, 98, 5, 3.5), dragon.dark),
    ]),
  'dragon-spine': () =>
    glowing(
      dragon,
      backbone(dragon, [
        [84, 40, 0.5, -16],
        [96, 76, 0.6, -8],
        [100, 116, 0.7, 0],
        [94, 160, 0.78, 8],
      ]),
    ),
  'dragon-claw': () =>
    glowing(dragon, [
      ...placed(shaft(dragon, 66, 26), 44, 40, 1, -52),
      ...placed(talon(dragon), 112, 108, 1, 4),
      ...placed(talon(dragon), 74, 134, 0.5, 30),
      mark(round(72, 64, 10), dragon.bright),
    ]),
  'dragon-hip': () =>
    glowing(dragon, [
      solid(without(both(PELVIS), both(round(66, 84, 13, 18, -24))), dragon.bone),
      solid(slab(88, 30, 24, 78, 8), dragon.bone),
      crease('M90,52 H110 M90,74 H110', 4, dragon.dark),
      mark(round(100, 92, 7), dragon.bright),
    ]),
  'dragon-tail': () =>
    glowing(
      dragon,
      backbone(dragon, [
        [150, 42, 0.56, 62],
        [110, 46, 0.52, 16],
        [72, 66, 0.47, -28],
        [54, 102, 0.42, -72],
        [66, 136, 0.36, -118],
        [98, 154, 0.3, -160],
        [128, 146, 0.24, -206],
      ]),
    ),

  // A thick limb with its lower end cut open: a wide pale oval covers that end, and a smaller one
  // in hot colours lies inside it. The ovals share the limb's turn of 40, so all of these angles
  // must change together. The light is called directly because its colour isn't the tiger's glow.
  marrow: () => [
    light(100, 100, 96, '#ffb27a', 0.5),
    ...placed(shaft(tiger, 112, 40), 108, 92, 1, 40),
    solid(round(64, 146, 38, 30, 40), tiger.bone),
    solid(round(60, 151, 25, 18, 40), ['#ffc27a', '#e0593c', '#8d2230']),
    mark(round(54, 145, 9, 5, 40), '#ffffff', 0.8),
  ],
  'bone-essence': () => essence(crane),
  'pure-essence': () => essence(dragon),
};
