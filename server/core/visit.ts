import { DAY_SECONDS } from '#core/time/dayStart';
import { slice } from '../defineWorld.ts';
import type { Player } from '../Player.ts';

/**
 * When the player came, for the online time of the day, and was heard last: nobody says good-bye when the server falls.
 * And the month that payments are counted in.
 */
export const visit = slice('visit', () => ({ since: 0, heard: 0, month: 0 }));

/** After so many days nobody waits for somebody any more. */
const PATIENCE = 3 * DAY_SECONDS;

/** Whether somebody has long stayed away: nobody is led to him, as he would never answer. */
export function staysAway(player: Player): boolean {
  const heard = visit.seen(player).heard || player.record.created;
  return !player.session && heard < player.game.clock.second() - PATIENCE;
}
