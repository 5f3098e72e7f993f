import { App } from '#core/App';

const [SMALLEST, GROWN] = [0.5, 1];

/** A pupil is a little tree: the share of its full size. */
export function sizeOfTree(growth: number): number {
  return SMALLEST + (GROWN - SMALLEST) * Math.min(1, growth / App.apprentice.graduation);
}
