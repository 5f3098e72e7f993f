/** Values of a skill slot beside the sub type of the skill in it. */
export const CLOSED = -1;
export const EMPTY = 0;

/** The level, and the VIP grade, that open each of the slots. Either is enough. */
export const SLOT_LEVELS = [1, 5, 15, 30, 50, 80];
export const SLOT_VIPS = [1, 2, 3, 4, 5, 6];

export function opensFor(slot: number, level: number, vip: number): boolean {
  return level >= SLOT_LEVELS[slot] || vip >= SLOT_VIPS[slot];
}
