import type { Amount } from '#core/goods/enough';

/** How a fight on a map has ended, as `GEvent.MAP_RESULT` brings it. */
export interface MapResult {
  win: boolean | 0 | 1;
  /** What it has brought; the player has it already. */
  goods?: readonly Amount[];
}
