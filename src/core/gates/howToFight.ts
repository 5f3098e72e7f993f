import { standing } from './standing.ts';

interface Fight {
  /** What is left of them; endless when absent. */
  tries?: number;
  /** The fighting power that beats the foe. */
  power: number;
  /** From this VIP grade on it is a duel, whatever the power. */
  vip?: number;
}

/** Whoever has so many times the power that beats the foe fights a short duel: nobody wants to watch the long fight. */
export const SUPERIOR = 3;

/** Whether a boss is fought on its map, or in a short duel by whoever is far stronger. Without a try it isn't at all. */
export function howToFight({
  tries = 1,
  power,
  vip = Number.POSITIVE_INFINITY,
}: Fight): 'not' | 'map' | 'duel' {
  if (tries <= 0) return 'not';
  return standing.power() >= SUPERIOR * power || standing.vip() >= vip ? 'duel' : 'map';
}
