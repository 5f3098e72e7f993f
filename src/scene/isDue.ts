import { now } from '#engine';

/**
 * Whether a moment of `GApp.timer` has come. A frame that lies a hair before it counts, else the same fight would go
 * another way when it begins at another time.
 */
export function isDue(moment: number): boolean {
  return now() >= moment - 1;
}
