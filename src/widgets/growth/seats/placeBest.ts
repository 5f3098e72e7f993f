/*
 * Asks `strongerOnes` for improvements and sends all of them as one guarded action, or shows a
 * message when there are none.
 */
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { Language } from '#core/text/Language';
import type { Owner } from '#core/time/later';
import { type Seats, strongerOnes } from './seats.ts';

/** Places whoever makes the line-up stronger, as far as there is somebody. */
export function placeBest(owner: Owner, row: Seats): void {
  const stronger = strongerOnes(row);
  const isManned = row.seats().some(({ who }) => who);
  // A single occupied seat is enough for the first message; the second needs all of them empty.
  if (!stronger.length) msgTip(Language.getString(isManned ? 'seats_strongest' : 'seats_nobody'));
  else
    sendOnce(
      owner,
      () => {
        for (const { seat, who } of stronger) row.place(seat, who);
      },
      row.event,
    );
}
