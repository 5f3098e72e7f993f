import { drawApart } from '#content/index';
import type { Figure } from '../../src/engine/bench/compare.ts';
import { playHour } from '../hour/playHour.ts';
import { ownWork, usualTimes } from './usualTimes.ts';

/** All of the game but its pictures, which another process draws, as for `npm start`: what client and server work. */
export async function bench(): Promise<Figure[]> {
  drawApart();
  return usualTimes(async () => {
    const start = ownWork();
    await playHour();
    const value = (ownWork() - start) / 1000;
    return [{ name: 'the first hour of a new player, without a display', value, unit: 's', bound: 80 }];
  });
}
