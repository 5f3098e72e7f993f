import { type Amount, amountsOf } from '#core/goods/enough';
import { Incoming } from '#core/tables/messages';
import type { Player } from '../Player.ts';
import { roomOf } from './rooms.ts';

/** Until the map of whoever comes back stands again, in milliseconds. */
const SETTLE = 1500;

/**
 * Tells what players win while their fight goes on. It goes on for those who have lost their connection, too: they hear of
 * it once they are back, and as goods that they have won if the fight is over by then.
 */
export function fightWins(say: (player: Player, won: Amount[]) => void) {
  const missed = new WeakMap<Player, Amount[]>();
  const tell = (player: Player, won: Amount[]): void => {
    if (player.session) say(player, won);
    else missed.set(player, amountsOf([...(missed.get(player) ?? []), ...won]));
  };
  /** For the log-in of the feature. */
  const isBack = (player: Player): void => {
    if (!missed.has(player)) return;
    player.game.clock.after(SETTLE, () => {
      const won = missed.get(player);
      if (!won || !player.session) return;
      missed.delete(player);
      if (roomOf(player)) say(player, won);
      else player.send(Incoming.GoodsMsgProxy.goodsWon, won);
    });
  };
  return { tell, isBack };
}
