import type { Player } from '../Player.ts';
import { attributesOf } from './records.ts';

/** A fight that only the client of one side has seen: against somebody's mirror image, or that of two. */
export interface Duel {
  /** The second at which it began. */
  from: number;
  /** The power of whom the player fights, and of who fights at his side. */
  rival: number;
  partner?: number;
}

/** Nobody beats anyone so many times as strong. With every art called by hand players win against twice their power. */
const HOPELESS = 3;
/**
 * Seconds that a victory takes at least, and how many more for each time that the rival is as strong. The fastest honest ones
 * take two seconds against the weakest, and about four against an equal or somebody stronger.
 */
const [GREETING, FIGHT] = [1, 1];

/**
 * Whether what a client tells of the end of a duel can be true, for fights by which another player loses something:
 *
 *     if (!canHaveEnded(player, fight, won)) return;
 *
 * It allows for every surprise that there is, so that no honest client is refused.
 */
export function canHaveEnded(player: Player, { from, rival, partner = 0 }: Duel, won: boolean): boolean {
  const seconds = player.game.clock.second() - from;
  if (!won) return seconds >= GREETING;
  const odds = rival / Math.max(1, (attributesOf(player).cap ?? 0) + partner);
  return odds < HOPELESS && seconds >= Math.floor(GREETING + FIGHT * odds);
}
