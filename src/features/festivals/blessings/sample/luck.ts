import { seededRandom } from '#core/seededRandom';
import { slice } from '#server/defineWorld';
import type { Player } from '#server/Player';

const luck = slice('blessings', () => ({ seed: 0 }));

/** One of so many places, from 0 on. A player's luck goes on where it stood. */
export function rollOf(player: Player, count: number): number {
  const own = luck(player);
  const rolls = seededRandom(own.seed || player.id);
  const place = rolls.index(count);
  own.seed = rolls.seed;
  return place;
}
