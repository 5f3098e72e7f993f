import { StaticData as Known } from '#core/tables/StaticData';

// The board of two hearts, which client and server reckon alike.

/** Steps of a layer; the last one leads to the next layer. */
export const STEPS = 18;
export const MAX_LAYER = 5;
/** Where somebody stands on the last layer who has reached its gate, and who has opened it. */
export const AT_GATE = 19;
export const FINISHED = 21;

/** The upper left corners of the cells, from the first one on. */
export const CELLS: readonly (readonly [x: number, y: number])[] = [
  [375, 612],
  [375, 532],
  [294, 532],
  [214, 532],
  [134, 532],
  [50, 532],
  [50, 452],
  [50, 372],
  [134, 372],
  [214, 372],
  [294, 372],
  [375, 372],
  [375, 292],
  [375, 212],
  [294, 212],
  [214, 212],
  [134, 212],
  [50, 212],
  [50, 132],
];

interface Face {
  rotation: number;
  /** Where the light and the hand are turned around. */
  shine: readonly [x: number, y: number];
  pointer: readonly [x: number, y: number];
}

/** The faces of the dial, from one to six. */
export const FACES: readonly Face[] = [
  { rotation: 239, shine: [266, 683], pointer: [261, 670] },
  { rotation: 297, shine: [250, 693], pointer: [258, 684] },
  { rotation: 0, shine: [230, 687], pointer: [244, 688] },
  { rotation: 60, shine: [231, 667], pointer: [235, 680] },
  { rotation: 120, shine: [245, 655], pointer: [237, 665] },
  { rotation: 180, shine: [263, 663], pointer: [250, 660] },
];

/** Where somebody stands after so many steps. Who has passed the last layer stands on its last cell. */
export function placeOf(score: number): { layer: number; cell: number } {
  const layer = Math.floor(score / STEPS) + 1;
  return layer > MAX_LAYER ? { layer: MAX_LAYER, cell: STEPS } : { layer, cell: score % STEPS };
}

/** What the gate at the end holds. The last throw says how many times. */
const BEHIND_GATE: readonly (readonly [tid: number, count: number])[] = [
  [Known.TID_STAR_1, 1],
  [Known.TID_JADE_ID, 60],
];

export const gatePrize = (face: number): string =>
  BEHIND_GATE.map(([tid, count]) => `${tid},${count * face}`).join('|');
