import type { Figure } from '../../src/engine/bench/compare.ts';
import { playHour } from '../hour/playHour.ts';

/** All of the game but its pictures, as fast as it goes. */
export async function bench(): Promise<Figure[]> {
  const start = performance.now();
  await playHour();
  const value = (performance.now() - start) / 1000;
  return [{ name: 'the first hour of a new player, without a display', value, unit: 's', bound: 60 }];
}
