import type { Amount } from '#core/goods/enough';
import { Incoming } from '#core/tables/messages';
import { mirror } from '#server/defineWorld';
import type { Player } from '#server/Player';

export { Missed } from './kinds.ts';

interface Undone {
  reward: readonly Amount[];
  /** How often the player could have done it. */
  htc: number;
}

/** What the player has left undone, by its kind. */
export const missedBook = mirror(
  'missed',
  Incoming.FindBackMsgProxy.message976,
  (): Record<string, Undone> => ({}),
);

/** Keeps what somebody did not do on a day. It can be taken back until the next day says something else. */
export function missed(player: Player, kind: number, times: number, reward: readonly Amount[]): void {
  missedBook(player)[kind] = { reward, htc: times };
  missedBook.tell(player);
}
