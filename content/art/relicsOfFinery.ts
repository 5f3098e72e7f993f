/*
 * Draws jewellery, a veil, a fan and two figures as lists of pieces, ordered from back to front.
 * Symmetrical shapes are given as a left half and doubled, while rings are one oval cut out of
 * another. Things that repeat around a centre get their place from cosine and sine or from a turn
 * in placed. The map at the end ties each name to its function, and its entries hold most of the
 * drawing themselves.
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

// Finery that no warrior wears, and two who are known by theirs.

/** A feather that stands on the middle of the lower edge. */
const PLUME = 'M100,96 C84,70 82,34 100,4 C118,34 116,70 100,96Z';

/**
 * Cloth, folds and sheen come first, then the gold band and the gems that sit on it. The side
 * ornaments use pairs of x values that add up to 200, which keeps them even around the middle.
 * Each cord ends at y 98 and its gem of size 7 hangs at 104, so the two touch.
 */
const veilOf = (): Piece[] => [
  solid(both('M101,14 C60,14 40,46 38,84 C36,122 22,150 12,178 C40,192 70,190 101,186Z'), 'pink'),
  crease('M64,64 C60,110 50,146 40,176 M84,74 C82,120 78,154 74,184 M116,74 C118,120 122,154 126,184', 2.6),
  crease('M136,64 C140,110 150,146 160,176', 2.6),
  mark(both('M60,40 C46,64 46,96 38,126 C34,142 28,156 22,168 C40,150 52,116 54,88Z'), '#ffffff', 0.45),
  solid(both('M101,34 C76,34 58,46 48,66 L54,78 C66,62 82,54 101,54Z'), 'gold'),
  ...gem(100, 44, 11, 'red'),
  ...[70, 130].flatMap((x) => gem(x, 53, 6, 'jade')),
  ...[46, 154].flatMap((x) => [cord(`M${x},76 L${x},98`, 'gold', 4), ...gem(x, 104, 7, 'bone')]),
];

/**
 * Gives only the bare skin, a little taller than wide: size 25 makes 25 by 27. Callers add the
 * features afterwards, and hair or beard later still, since anything listed earlier would be
 * hidden behind the face.
 */
const face = (x: number, y: number, size: number): Piece[] => [
  solid(round(x, y, size, size * 1.08), ['#fff0e0', '#f8d8be', '#c99074']),
];

/**
 * The plates of jade-bangle sit at 71 and 67.5 from the centre, halfway between the outer radii 86
 * and 82 and the inner 56 and 53; resizing the ring means working these out again. The feathers of
 * feather-fan are listed from the outside in, left and right by turns, so the upright one lies on
 * top. The mist-widow's hair follows her face in order to frame it.
 */
export const relicsOfFinery: Record<string, Relic> = {
  // The ring is about 25 thick, since the hole's radii 58 and 55 are taken from 84 and 80. At the
  // top the band spans y 20 to 45, and the gem at 31 sits within it.
  bangle: () => [
    solid(without(round(100, 100, 84, 80), round(100, 100, 58, 55)), 'bronze'),
    crease('M36,84 a66,64 0 0 1 36,-44 M128,40 a66,64 0 0 1 36,44 M44,136 a66,64 0 0 0 112,0', 4, '#fbdcb4'),
    ...gem(100, 31, 12, 'jade'),
  ],
  'jade-bangle': () => [
    light(100, 100, 98, '#b8ffe2', 0.7),
    solid(without(round(100, 100, 86, 82), round(100, 100, 56, 53)), 'jade'),
    crease('M40,72 a70,66 0 0 1 26,-30 M30,112 a70,66 0 0 0 14,32', 6, '#e2fff4'),
    ...[90, 210, 330].flatMap((turn) =>
      placed(
        [solid(slab(78, 72, 44, 56, 8), 'gold'), ...gem(100, 100, 13, 'red')],
        100 + Math.cos((turn * Math.PI) / 180) * 71,
        100 + Math.sin((turn * Math.PI) / 180) * 67.5,
        0.86,
        turn + 90,
      ),
    ),
    sparkle(150, 44, 13),
  ],
  // The whole pin is drawn upright and tilted by 38 at the end, pendants included. The five petals
  // are first turned in steps of 72 around their roots and gathered at 100,46, where the last gem
  // hides the point at which they meet.
  hairpin: () =>
    placed(
      [
        solid('M94,70 L106,70 L102,196 L98,196Z', 'gold'),
        cord('M66,62 C58,84 62,96 62,112 M138,62 C146,84 142,96 142,112', 'gold', 4),
        ...[62, 138].flatMap((x) => [...gem(x, 118, 8, 'bone'), ...gem(x, 136, 6, 'red')]),
        ...[0, 72, 144, 216, 288].flatMap((turn) =>
          placed([solid('M100,96 C70,80 74,40 100,34 C126,40 130,80 100,96Z', 'pink')], 100, 46, 0.95, turn),
        ),
        ...gem(100, 46, 13, 'gold'),
      ],
      100,
      100,
      1,
      38,
    ),
  veil: veilOf,
  // Twelve rays, 30 degrees apart, alternate between long fire and short gold ones; an even number
  // is needed for this to work out where the circle closes. Their bases lie 68 and 70 from the
  // centre, under the ring's outer edge at 76, so the ring must come after them. The gems stand at
  // 65, midway between the ring's radii 76 and 54. Each ray is itself a list, hence the flat.
  halo: () => [
    light(100, 100, 98, '#ffe28a', 0.9),
    ...Array.from({ length: 12 }, (_, i) =>
      placed(
        [solid(i % 2 ? 'M92,30 L100,8 L108,30Z' : 'M88,32 L100,-8 L112,32Z', i % 2 ? 'gold' : 'fire')],
        100,
        100,
        1,
        i * 30,
      ),
    ).flat(),
    solid(without(round(100, 100, 76), round(100, 100, 54)), 'gold'),
    crease('M48,76 a58,58 0 0 1 30,-31 M46,118 a58,58 0 0 0 36,37', 4, '#fffbe0'),
    ...[45, 135, 225, 315].flatMap((turn) =>
      gem(100 + Math.cos((turn * Math.PI) / 180) * 65, 100 + Math.sin((turn * Math.PI) / 180) * 65, 7, 'red'),
    ),
  ],
  'feather-fan': () => [
    ...[-62, 62, -42, 42, -21, 21, 0].flatMap((turn) =>
      placed(
        [
          solid(PLUME, 'bone'),
          crease('M100,20 L100,92', 2),
          mark('M100,4 C108,14 112,26 113,38 L87,38 C88,26 92,14 100,4Z', '#3fb894', 0.9),
        ],
        100 + Math.sin((turn * Math.PI) / 180) * 12,
        118 - Math.cos((turn * Math.PI) / 180) * 12,
        1.2,
        turn,
      ),
    ),
    solid('M92,116 L108,116 L105,192 L95,192Z', 'wood'),
    solid('M66,104 C78,88 122,88 134,104 C128,130 112,138 100,138 C88,138 72,130 66,104Z', 'gold'),
    ...gem(100, 114, 12, 'red'),
    cord('M100,190 C112,196 116,184 122,194', 'red', 4),
  ],

  /** Waits in the mist, and nobody has seen her eyes. */
  'mist-widow': () => [
    light(100, 90, 98, '#d8dcff', 0.8),
    solid(both('M101,56 C70,60 58,92 50,124 L30,188 L101,190Z'), 'ink'),
    solid(both('M101,70 C88,74 84,110 82,190 L101,190Z'), 'violet'),
    ...face(100, 46, 25),
    mark('M92,58 C97,62 103,62 108,58 C104,66 96,66 92,58Z', '#a8324a'),
    solid(
      'M62,104 C52,60 62,8 100,8 C138,8 148,60 138,104 C130,90 130,66 126,46 C112,52 88,52 74,46 C70,66 70,90 62,104Z',
      'dark',
    ),
    ...gem(100, 24, 7, 'violet'),
    ...[
      [40, 170, 0.62],
      [160, 172, 0.62],
      [100, 184, 0.7],
    ].flatMap(([x, y, size]) =>
      placed(
        [
          solid(
            'M40,120 C14,118 14,84 44,84 C46,54 90,48 100,74 C122,54 160,70 152,94 C180,96 178,122 150,122Z',
            'bone',
          ),
        ],
        x,
        y,
        size,
      ),
    ),
  ],
  /** Behind his beard he smiles: whoever meets him goes home with more. */
  'wealth-god': () => [
    light(100, 100, 98, '#ffe28a', 0.8),
    solid(both('M101,96 C56,98 26,124 20,188 L101,190Z'), 'red'),
    solid(both('M101,104 C84,106 78,118 76,188 L101,188Z'), 'gold'),
    ...face(100, 76, 40),
    mark(round(72, 86, 8, 6), '#f09a8a', 0.7),
    mark(round(128, 86, 8, 6), '#f09a8a', 0.7),
    crease('M74,72 C79,66 87,66 91,72 M109,72 C113,66 121,66 126,72', 3.6),
    solid(both('M101,92 C84,86 70,94 60,88 C62,118 80,140 101,148Z'), 'dark'),
    mark('M90,98 C96,104 104,104 110,98 C106,108 94,108 90,98Z', '#d9503f'),
    solid(both('M101,46 L60,50 L22,44 C12,42 12,56 22,57 L60,62 L101,60Z'), 'ink'),
    solid(both('M101,4 C72,6 62,26 60,52 L101,56Z'), 'red'),
    ...gem(100, 36, 11, 'gold'),
    solid('M76,150 a24,20 0 0 1 48,0Z', 'gold'),
    solid('M52,142 C82,160 118,160 148,142 C148,174 134,182 120,182 L80,182 C66,182 52,174 52,142Z', 'gold'),
    sparkle(140, 148, 10),
  ],
};
