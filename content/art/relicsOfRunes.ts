import type { MaterialName } from './materials.ts';
import { crease, light, mark, type Piece, type Relic, solid, sparkle } from './relicKit.ts';

/** What is cut into a rune, the glow of its lines, and the stone. */
type Sign = readonly [lines: string, glow: string, stone: MaterialName];

/**
 * One entry here makes two relics. The widest sign, the sun, runs from 46 to 154 both ways, and
 * the plate inside a golden rune spans 40 to 160 across, so larger signs would run onto the rim.
 */
const SIGNS: Readonly<Record<string, Sign>> = {
  flame: [
    'M104,50 C108,74 134,88 132,118 C130,146 104,154 94,150 C70,144 62,118 78,96 C82,108 88,112 94,112 C86,90 92,66 104,50Z',
    '#ffb070',
    'red',
  ],
  lotus: [
    'M100,150 C74,128 74,88 100,54 C126,88 126,128 100,150Z M88,138 C62,134 56,110 58,90 C68,94 74,98 80,106 M112,138 C138,134 144,110 142,90 C132,94 126,98 120,106',
    '#ffc4dc',
    'pink',
  ],
  mountain: ['M56,142 L92,62 L110,102 L122,84 L146,142Z M80,90 L92,102 L102,88', '#dff0ff', 'stone'],
  blade: ['M100,46 L114,70 L106,126 L94,126 L86,70Z M76,126 H124 M100,126 V154', '#e8f4ff', 'iron'],
  eye: [
    'M54,100 C76,66 124,66 146,100 C124,134 76,134 54,100Z M100,84 C120,84 120,116 100,116 C80,116 80,84 100,84Z',
    '#fff0a8',
    'brass',
  ],
  wind: [
    'M58,80 H112 C134,80 132,52 112,58 M58,102 H130 C146,102 146,84 136,82 M66,124 H108 C130,124 126,152 106,144',
    '#c8ffe8',
    'jade',
  ],
  thunder: ['M114,46 L74,106 H100 L86,154 L130,90 H104Z', '#f4d8ff', 'violet'],
  tortoise: [
    'M100,52 L140,76 V124 L100,148 L60,124 V76Z M60,76 L100,100 L140,76 M100,100 V148',
    '#d8ffa8',
    'leaf',
  ],
  sun: [
    'M100,76 C132,76 132,124 100,124 C68,124 68,76 100,76Z M100,46 V60 M100,140 V154 M46,100 H60 M140,100 H154 M63,63 L72,72 M128,128 L137,137 M137,63 L128,72 M72,128 L63,137',
    '#fff2a0',
    'fire',
  ],
  moon: ['M118,50 C76,52 54,92 74,126 C90,152 126,154 142,130 C104,130 92,84 118,50Z', '#e0e8ff', 'ink'],
  river: [
    'M56,78 C70,60 86,60 100,78 C114,96 130,96 144,78 M56,104 C70,86 86,86 100,104 C114,122 130,122 144,104 M56,130 C70,112 86,112 100,130 C114,148 130,148 144,130',
    '#b8f0ff',
    'blue',
  ],
};

/**
 * Changing this outline also calls for new inner plates in `golden` and `socket`, which repeat its
 * eight corners a little further in.
 */
const STONE = 'M62,16 L138,14 L176,62 L170,146 L124,188 L54,180 L24,130 L28,56Z';
/**
 * Two bright planes along the top and the left edge. They follow the corners of the outline and
 * have to move with it.
 */
const FACET = 'M64,22 L136,20 L120,40 L70,42Z M30,60 L46,70 L44,124 L30,126Z';

/** Cut into a stone, and filled with light. */
const cut = (lines: string, ground: string, glow: string): Piece[] => [
  crease(lines, 12, ground),
  crease(lines, 6.5, glow),
];

/**
 * The sign's own glow colours both the halo and the filled lines, so stone and light agree.
 */
const stone = ([lines, glow, material]: Sign): readonly Piece[] => [
  light(100, 100, 97, glow, 0.45),
  solid(STONE, material),
  mark(FACET, '#ffffff', 0.35),
  ...cut(lines, '#33243a', glow),
];

/**
 * The empty place in the pattern skips the sign's glow: golden runes share one fixed light and one
 * line colour. The sign's material still shows, as a plate on the golden stone, which leaves the
 * gold visible as a rim.
 */
const golden = ([lines, , material]: Sign): readonly Piece[] => [
  light(100, 100, 98, '#fff0a8', 0.9),
  solid(STONE, 'gold'),
  solid('M72,30 L130,28 L160,68 L155,140 L118,172 L62,166 L40,124 L43,64Z', material),
  mark(FACET, '#ffffff', 0.5),
  ...cut(lines, '#5c3610', '#fff6c8'),
  sparkle(160, 34, 17),
  sparkle(40, 160, 12),
];

/** The place for a rune, and what shall come into it. */
const socket = (rim: MaterialName, lines: string, glow: string): readonly Piece[] => [
  light(100, 100, 97, glow, 0.4),
  solid(STONE, rim),
  solid('M70,32 L130,30 L158,68 L153,140 L117,170 L62,164 L42,124 L45,66Z', 'dark'),
  ...cut(lines, '#17131a', glow),
];

/** Nobody knows yet. */
const UNKNOWN = 'M78,84 C78,60 122,60 122,86 C122,102 100,102 100,120 M100,138 V142';

/**
 * Every sign yields two pairs, so `flame` becomes `flame-rune` and `golden-flame-rune`. The
 * entries after the spread would replace a generated one of the same name.
 */
export const relicsOfRunes: Record<string, Relic> = {
  ...Object.fromEntries(
    Object.entries(SIGNS).flatMap(([name, sign]) => [
      [`${name}-rune`, () => stone(sign)],
      [`golden-${name}-rune`, () => golden(sign)],
    ]),
  ),
  'rune-socket': () => socket('stone', 'M100,66 V134 M66,100 H134', '#ffe2a8'),
  'golden-socket': () => socket('gold', UNKNOWN, '#ffe2a8'),
  'unknown-rune': () => socket('stone', UNKNOWN, '#e0e8ff'),
  'rune-chip': () => [
    light(100, 104, 92, '#c8b0ff', 0.5),
    solid('M40,88 L92,52 L112,96 L84,150 L44,138Z', 'violet'),
    solid('M118,70 L160,58 L172,104 L132,120Z', 'ink'),
    solid('M104,132 L148,132 L154,166 L112,172Z', 'stone'),
    mark('M46,90 L90,58 L94,72 L56,98Z M122,74 L156,64 L158,74 L126,84Z', '#ffffff', 0.4),
    ...cut('M64,100 L84,88 M70,116 L88,108 L80,134', '#33243a', '#ecd8ff'),
    sparkle(146, 36, 12),
  ],
};
