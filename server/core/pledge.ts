import type { Amount } from '#core/goods/enough';
import { onceFor } from '#core/onceFor';
import { slice } from '../defineWorld.ts';
import type { Player } from '../Player.ts';
import { sendLeft } from './mailBook.ts';

const book = slice('pledges', () => ({ lastId: 0, goods: {} as Record<string, Amount[]> }));

/** What this process hands out itself. */
const kept = onceFor((_player: Player) => new Set<string>());

/**
 * Writes down what a player has won and gets in a moment, such as a card that he hasn't turned yet. Timers end with the
 * process: once the server has begun anew it comes by mail. The answer strikes it out, when it is handed over.
 */
export function pledge(player: Player, goods: readonly Amount[]): () => void {
  const own = book(player);
  const id = String(++own.lastId);
  own.goods[id] = [...goods];
  kept(player).add(id);
  return () => {
    kept(player).delete(id);
    delete book(player).goods[id];
  };
}

/** Sends what an earlier process has left. */
export function sendPledges(player: Player): void {
  for (const [id, goods] of Object.entries(book.seen(player).goods)) {
    if (kept(player).has(id)) continue;
    delete book(player).goods[id];
    sendLeft(player, [...goods]);
  }
}
