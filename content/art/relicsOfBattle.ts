/*
 * Builds the relics of war and honour as lists of pieces in a box of 200, with y running
 * downwards. List order is painting order, so joints and loose ends are hidden by whatever comes
 * later. Shared builders return fresh pieces, which the entries turn, scale and combine through
 * placed. Symmetrical shapes are given as a left half reaching x = 101; its mirror image starts at
 * 99, so the two overlap and merge without a seam.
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

const sabre = (): Piece[] => [
  solid('M92,132 C84,90 88,44 120,8 C128,50 122,92 110,132Z', 'iron'),
  mark('M98,130 C92,92 96,54 116,22 C112,58 106,96 104,130Z', '#ffffff', 0.5),
  solid(slab(70, 128, 62, 12, 6), 'gold'),
  solid(slab(92, 140, 16, 34, 4), 'red'),
  crease('M93,150 L107,154 M93,160 L107,164', 2),
  solid(round(100, 178, 10), 'gold'),
];

/**
 * The pole reaches x = 64 and the silk starts at 66; the dark line around both fills the gap. Gem
 * gives two pieces, hence the spread.
 */
const banner = (silk: MaterialName): Piece[] => [
  cord('M60,190 L60,20', 'wood', 8),
  solid(round(60, 16, 9), 'gold'),
  solid('M66,32 C96,20 124,46 168,30 L150,70 L168,110 C124,126 96,100 66,112Z', silk),
  ...gem(106, 70, 17, 'gold'),
];

/**
 * The horns come first so that the face covers their roots. The nose has the same skin as the face
 * and stands out only by the line and light that each solid piece gets.
 */
const maskOf = (skin: MaterialName): Piece[] => [
  solid(both('M62,62 C36,54 24,30 30,8 C46,24 66,32 84,42Z'), 'bone'),
  solid(both('M101,34 C58,34 34,60 36,98 C38,134 62,172 101,184Z'), skin),
  solid(both('M101,92 L94,76 C78,62 58,62 46,72 C58,78 78,84 88,96Z'), 'gold'),
  mark(both('M54,92 C66,84 84,92 88,106 C74,112 58,106 54,92Z'), '#fff3b0'),
  mark(both(round(74, 100, 5.5)), '#231620'),
  solid(both('M101,100 C90,102 84,116 86,126 L101,128Z'), skin),
  solid(both('M101,136 C84,134 70,136 62,130 C66,152 80,162 101,162Z'), 'dark'),
  mark(both('M70,137 L78,138 L76,154Z M86,138 L96,138 L91,148Z'), '#fffaf0'),
  ...gem(100, 56, 10, 'jade'),
];

export const relicsOfBattle: Record<string, Relic> = {
  // The blade is curved, so the second sabre is a mirror image instead of a turn by -42. Only the
  // path is flipped; light is added when painting and still comes from the upper left.
  swords: () => [
    ...placed(sabre(), 100, 100, 1, 42),
    ...placed(sabre(), 100, 100, 1, 42).map((piece) => ({ ...piece, path: mirrored(piece.path) })),
    sparkle(100, 36, 12),
  ],
  // The blue field starts 14 units inside the gold at the upper corner (x = 42 against 28), which
  // leaves the rim. The half cross from 62 to 101 becomes arms from 62 to 138.
  shield: () => [
    solid(both('M101,14 C80,28 52,32 28,30 C24,96 46,154 101,188Z'), 'gold'),
    solid(both('M101,30 C82,40 62,44 42,44 C42,98 60,144 101,172Z'), 'blue'),
    solid(both('M101,58 L88,58 L88,84 L62,84 L62,104 L88,104 L88,146 L101,154Z'), 'iron'),
    ...gem(100, 94, 15, 'red'),
  ],
  banner: () => placed(banner('red'), 92, 100, 1),
  // The red banner is last and largest, so it stands in front. Scaling also thins the poles, 8 *
  // 0.78 = 6.24, but not the outline, which is added later.
  banners: () => [
    ...placed(banner('blue'), 60, 108, 0.78, -14),
    ...placed(banner('jade'), 150, 108, 0.78, 16),
    ...placed(banner('red'), 98, 96, 0.92),
  ],
  // The glow does not count towards the bounds, so it can't shrink the mask.
  mask: () => [light(100, 100, 96, '#ff6a4c', 0.5), ...maskOf('red')],
  masks: () => [...placed(maskOf('jade'), 64, 84, 0.66, -10), ...placed(maskOf('red'), 126, 112, 0.8, 8)],
  // Both ends of each handle lie inside the bowl, which is painted over them. Foot and base
  // overlap by 2 units, from 160 to 162.
  trophy: () => [
    light(100, 80, 90, '#ffe9a0', 0.6),
    cord('M58,40 C14,30 20,96 72,100 M142,40 C186,30 180,96 128,100', 'gold', 10),
    solid(both('M101,24 L50,24 C50,80 64,112 92,120 L92,146 L101,146Z'), 'gold'),
    solid(slab(44, 16, 112, 16, 7), 'gold'),
    solid('M72,142 L128,142 L136,162 L64,162Z', 'gold'),
    solid(slab(52, 160, 96, 24, 5), 'red'),
    ...gem(100, 68, 16, 'jade'),
    sparkle(142, 36, 12),
  ],
  // The ribbons end inside the gold disc, which hides their cut edges. The inner disc brings its
  // own bright, middle and shade tones to differ from the 14 units of rim.
  medal: () => [
    solid('M60,10 L92,10 L112,82 L84,96Z', 'red'),
    solid('M140,10 L108,10 L88,82 L116,96Z', 'blue'),
    solid(round(100, 128, 56), 'gold'),
    solid(round(100, 128, 42), ['#fff6cc', '#ffd566', '#d99a34']),
    solid('M100,96 L109,118 L133,119 L114,134 L121,157 L100,143 L79,157 L86,134 L67,119 L91,118Z', 'red'),
  ],
  horn: () => [
    solid(
      'M22,54 C30,120 92,160 150,128 C158,124 166,132 176,112 L140,62 C134,84 128,92 112,92 C84,94 58,78 46,44Z',
      'bone',
    ),
    solid('M140,58 C150,50 190,100 180,116 C168,122 132,74 140,58Z', 'gold'),
    solid('M84,88 L102,92 L92,148 L70,140Z', 'gold'),
    solid('M18,58 L48,40 L54,54 L26,72Z', 'gold'),
    cord('M40,66 C56,150 90,186 104,146', 'red', 5),
  ],
  // Drawn upright with the arrow pointing right, then turned so that it points to the upper right.
  // String and bow share their end points; the bow's curve reaches x = 128 at its middle, where
  // the grip from 118 to 138 is centred.
  bow: () => [
    ...placed(
      [
        cord('M62,14 L62,186', ['#ffffff', '#f0f4f6', '#c4ccd2'], 2.6),
        cord('M62,14 C150,40 150,160 62,186', 'red', 12),
        solid(slab(118, 78, 20, 44, 8), 'leather'),
        cord('M34,100 L170,100', 'wood', 6),
        solid('M166,86 L194,100 L166,114Z', 'iron'),
        solid('M20,86 L46,86 L56,100 L46,114 L20,114 L32,100Z', 'jade'),
      ],
      98,
      100,
      0.96,
      -38,
    ),
  ],
  // The battlements reach 2 units below the top of the wall. The door must follow the joints in
  // the stone, since it covers the end of one of them.
  tower: () => [
    light(100, 60, 90, '#ffb0a0', 0.5),
    solid('M42,188 L56,64 L144,64 L158,188Z', 'stone'),
    crease(
      'M52,110 L80,110 M96,96 L146,96 M48,140 L104,140 M124,126 L150,126 M60,166 L84,166 M120,158 L154,158',
      2.4,
      '#5f625f',
    ),
    solid('M78,188 L78,150 C78,126 122,126 122,150 L122,188Z', 'dark'),
    solid(
      'M40,66 L40,34 L60,34 L60,46 L78,46 L78,34 L122,34 L122,46 L140,46 L140,34 L160,34 L160,66Z',
      'stone',
    ),
    mark(slab(91, 76, 18, 28, 8), '#ffcf6a'),
    cord('M100,36 L100,4', 'wood', 5),
    solid('M102,4 L146,14 L102,26Z', 'red'),
  ],
  skull: () => [
    light(100, 92, 92, '#b49aff', 0.6),
    solid(
      'M100,24 C150,24 172,58 170,94 C168,116 156,124 148,130 L146,158 L54,158 L52,130 C44,124 32,116 30,94 C28,58 50,24 100,24Z',
      'bone',
    ),
    mark(both(round(68, 92, 20, 18, -10)), '#3a2a52'),
    mark(both(round(68, 92, 8)), '#c99aff'),
    mark('M100,108 L110,126 L90,126Z', '#3a2a52'),
    crease('M76,140 L76,158 M92,138 L92,158 M108,138 L108,158 M124,140 L124,158', 3),
    solid(both('M44,52 C22,44 16,22 26,6 C36,24 52,30 66,36Z'), 'dark'),
  ],
  seal: () => [
    solid(both('M101,28 C70,28 56,44 60,62 C44,64 42,86 56,92 L101,94Z'), 'jade'),
    mark(both(round(80, 58, 5)), '#231620'),
    solid(slab(40, 86, 120, 60, 9), 'jade'),
    crease('M54,104 L146,104 M54,116 L146,116', 2.6, '#16665a'),
    solid(slab(34, 140, 132, 18, 5), 'gold'),
    solid(slab(44, 156, 112, 18, 4), 'red'),
  ],
  // The chains end at y = 112, just below the rims of the pans at 110, so the pans have to be
  // painted after them.
  scales: () => [
    cord('M100,26 L100,170 M36,58 C70,42 130,42 164,58', 'gold', 8),
    solid(round(100, 24, 11), 'red'),
    cord('M36,58 L14,112 M36,58 L58,112 M164,58 L142,112 M164,58 L186,112', 'brass', 3),
    solid('M8,110 L64,110 C60,136 12,136 8,110Z', 'gold'),
    solid('M136,110 L192,110 C188,136 140,136 136,110Z', 'gold'),
    solid('M64,188 C66,168 134,168 136,188Z', 'gold'),
  ],
};
