import type { Player } from '../Player.ts';
import { attributesOf } from './records.ts';

/** A fight that only the client of one side has seen: against somebody's mirror image, or that of two. */
export interface Duel {
  /** The second at which it began. */
  from: number;
  /** The power of whom the player fights. */
  rival: number;
  /** That of his own side, if it isn't just what he has now. */
  own?: number;
}

/** Nobody beats anyone so many times as strong. With every art called by hand players win against twice their power. */
const HOPELESS = 3;
/**
 * Seconds that a fight takes at least, and a victory over somebody who is twice as strong or more. The first blow falls after
 * more than one second, and with some luck it fells an equal; the strong ones have never fallen within three.
 */
const GREETING = 1;
const STRONG = 2;
const LONG_FIGHT = 3;

/**
 * Whether the page on which a fight has begun is gone, so that nobody will ever tell its end. As long as it is there it may
 * still fight, whatever else the player looks at.
 */
export const isForsaken = (player: Player, { from }: Pick<Duel, 'from'>): boolean => from < player.pageSince;

/**
 * Whether what a client tells of the end of a duel can be true, for fights by which another player loses something:
 *
 *     if (!canHaveEnded(player, fight, won)) return;
 *
 * It allows for every surprise that there is, so that no honest client is refused.
 */
export function canHaveEnded(player: Player, { from, rival, own }: Duel, won: boolean): boolean {
  const seconds = player.game.clock.second() - from;
  if (!won) return seconds >= GREETING;
  const odds = rival / Math.max(1, own ?? attributesOf(player).cap ?? 0);
  return odds < HOPELESS && seconds >= (odds < STRONG ? GREETING : LONG_FIGHT);
}
