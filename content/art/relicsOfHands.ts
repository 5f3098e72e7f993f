/*
 * Builds three hand signs from rounded bars over a common sleeve. Outstretched fingers go in
 * before the palm, which hides their roots, and folded fingers and the thumb of the scissors after
 * it, since they lie on top.
 */
import type { Material } from './materials.ts';
import { crease, type Piece, placed, type Relic, slab, solid } from './relicKit.ts';

// The hands of a guessing game: fist, scissors and cloth.

const SKIN: Material = ['#fff0e2', '#f9d3b4', '#dd9f7a'];

/** A finger that leans by so many degrees. Its root is the point. */
const finger = (x: number, y: number, long: number, lean = 0, wide = 21): Piece[] =>
  placed(
    [solid(slab(100 - wide / 2, 100 - long / 2, wide, long, wide / 2), SKIN)],
    ...tipped(x, y, long, lean),
  );

/**
 * A finger is drawn centred on 100,100, but callers give its root. The middle therefore has to lie
 * half a length away from the root, along the lean. For root 82,100, length 92 and lean -17, that
 * is about 68.5,56. The tuple holds what placed expects after the pieces: x, y, scale and degrees.
 */
function tipped(x: number, y: number, long: number, lean: number): [number, number, number, number] {
  const angle = (lean * Math.PI) / 180;
  return [x + (Math.sin(angle) * long) / 2, y - (Math.cos(angle) * long) / 2, 1, lean];
}

const sleeve: Piece[] = [
  solid('M62,158 L138,158 L146,192 L54,192Z', 'jade'),
  solid(slab(58, 152, 84, 13, 5), 'gold'),
];
const palm = solid(slab(58, 86, 84, 76, 30), SKIN);

export const relicsOfHands: Record<string, Relic> = {
  'hand-fist': () => [
    ...sleeve,
    solid(slab(52, 66, 98, 96, 34), SKIN),
    ...[64, 86, 108, 130].map((x, i) => solid(slab(x - 12, 54 + Math.abs(i - 1.4) * 4, 24, 50, 12), SKIN)),
    ...placed([solid(slab(58, 86, 84, 28, 14), SKIN)], 96, 116, 0.92, -8),
  ],
  'hand-scissors': () => [
    ...sleeve,
    ...finger(82, 100, 92, -17),
    ...finger(112, 100, 96, 13),
    palm,
    ...[124, 140].map((x, i) => solid(slab(x - 12, 82 + 7 * i, 22, 38 - 4 * i, 11), SKIN)),
    ...placed([solid(slab(60, 87, 80, 26, 13), SKIN)], 98, 126, 0.9, -16),
    crease('M78,104 L88,98', 2, '#c98a66'),
  ],
  'hand-cloth': () => [
    ...sleeve,
    ...finger(70, 106, 76, -14),
    ...finger(91, 100, 90, -4),
    ...finger(112, 100, 86, 6),
    ...finger(131, 108, 66, 17, 19),
    ...finger(66, 146, 62, -58, 23),
    palm,
    crease('M76,122 C92,112 112,114 126,124 M84,142 C96,134 108,134 118,140', 2, '#c98a66'),
  ],
};
