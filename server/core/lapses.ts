import type { Cost } from '#core/goods/enough';
import type { TextKey } from '#core/text/TextTable';
import { DAY_SECONDS } from '#core/time/dayStart';
import type { Player } from '../Player.ts';
import { claimByMail, leftFrom, sendLeft } from './mailBook.ts';

/**
 * Something that waits to be claimed until it begins anew. What was reached or paid for is the player's, fetched or not:
 *
 *     lapses: {
 *       tasks: { name: 'family_title', claim: (player) => claimKept(player, 'family') },
 *       ladder: { until: (player) => weekOf(player).end, left: (player) => stepsLeft(player).map(goodsOf).join('|') },
 *     },
 *
 * All of it is asked as of the last second of the last day on which the player was there, when all that is his still stands
 * as he left it: what the claims themselves ask, such as `mayClaim` or the day of the week, answers as it did then.
 * `newDay` begins anew afterwards. What a realm shares may have begun anew before, by those who came earlier, so whoever
 * empties it pays all of its players first, by `sendLeft`.
 */
interface Claimable {
  /** What the letter calls it: mostly the title of its screen. */
  name?: TextKey;
  /** The last second in which it can be claimed. The player's day ends it when absent. */
  until?: (player: Player) => number;
}

export type Lapse = Claimable &
  (
    | {
        /** The goods that wait. `days` have ended since the player was there: 1 if he is, or comes the next day. */
        left: (player: Player, days: number) => Cost | undefined;
      }
    | {
        /** Claims what waits, and nothing else: whatever that gives comes by mail. */
        claim: (player: Player) => void;
      }
  );

/** Sends all that was claimable until a day ended, the last one on which the player was there: so many `days` ago. */
export function sendLapsed(player: Player, days: number): void {
  const { clock, turns } = player.game;
  const today = clock.today();
  const lastDay = today - days * DAY_SECONDS;
  const lastSecond = lastDay + DAY_SECONDS - 1;
  const isOver = (end: number) => end >= lastDay && end < today;
  for (const [name, lapse] of player.game.contributions('lapses').flatMap(Object.entries<Lapse>))
    turns.run(`what is left of ${name}`, () =>
      clock.asOf(lastSecond, () => {
        if (!isOver(lapse.until?.(player) ?? lastSecond)) return;
        leftFrom(lapse.name, () => {
          if ('left' in lapse) sendLeft(player, lapse.left(player, days));
          else claimByMail(player, () => lapse.claim(player));
        });
      }),
    );
}
