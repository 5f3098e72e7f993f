import type { GoodsInfo } from '#core/data/GoodsInfo';

/** What a draw is played on: a ring, a wheel, a nest of eggs. It knows its prizes by their places. */
export interface Machine {
  /** What can be won. */
  prizes: readonly GoodsInfo[];
  /**
   * Plays until it stands on what was won, says so, and calls back when that has been seen. A place may come several
   * times.
   */
  reveal(places: readonly number[], done: () => void, arrived?: () => void): void;
}
