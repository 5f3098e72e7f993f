export const CELL = 60;

/** How a track is laid out, for those who line up with it. */
export const TRACK = {
  /** The width of a grade. */
  stop: 84,
  /** The column of the next great reward, at the right edge. */
  great: 104,
  /** It reaches to the golden line of its frame on both sides. */
  edge: -12,
  /** Between the rewards of a grade, one over the other. */
  gap: 5,
  /** The height of the rail with the grades. */
  rail: 40,
} as const;

/** How large its cells are drawn. A single one has room for more, and the next great one for most. */
const SCALES = { several: 0.86, one: 68 / CELL, great: 84 / CELL } as const;

/** A line whose grades have so many rewards: how high it is, and how large they are. */
export function lineOf(rewards: number, isGreat: boolean): { height: number; scale: number } {
  if (rewards === 1) return { height: SCALES.great * CELL, scale: SCALES[isGreat ? 'great' : 'one'] };
  return { height: SCALES.several * (rewards * (CELL + TRACK.gap) - TRACK.gap), scale: SCALES.several };
}
