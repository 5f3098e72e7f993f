import { gate, passes } from '#core/gates/passes';
import { sendOnce } from '#core/net/sendOnce';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import type { Owner } from '#core/time/later';
import type { Label } from '#engine';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import type { Race, Stage } from './races.ts';

/** How far the player is on the way to a reward. */
export function showProgress(label: Label, { have, need }: Stage): void {
  const colour = have >= need ? Color.B_S : Color.C_S;
  label.textFlow = Language.getFlow('soaring2', colour, have, need);
}

/** Asks for a reward; whoever hasn't come so far reads so. */
export function claimStage(view: Owner, race: Race, { bag, have, need, isTaken }: Stage): void {
  if (!passes(gate(() => isTaken || have >= need, 'funny2'))) return;
  withBagRoom(bag.getGoods(), () => {
    sendOnce(view, () => race.claim(bag.id), GEvent.FUNNY_USER_UPDATE, { isQuick: true });
  });
}
