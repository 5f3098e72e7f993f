import { SceneType } from '#scene/SceneType';

/** The comments of a map, by its kind. */
export const KINDS: Record<number, number | undefined> = {
  18: 1,
  19: 1,
  20: 1,
  37: 2,
  [SceneType.SECT_BATTLE]: 3,
  [SceneType.FAIRYLAND]: 5,
};

/** What tells of victories in a row, from the second one on. */
export const ROW_OF_VICTORIES = 5;
export const LEAST = 2;

/** A short comment that passes over a map. */
export interface BarrageRecord {
  /** Its kind in thousands, and what it is within that. */
  type: number;
  /** Victories in a row, of comments that tell of them. */
  cc?: number;
  /** Whoever has typed it; nobody for what the server says. */
  uid?: number | string;
  name?: string;
  /** What was typed, or the id of a notice. */
  text?: string;
  /** What stands in the places of the notice. */
  params?: unknown[];
}
