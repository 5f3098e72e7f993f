/*
 * Asks before it calls the family, and sends the call for the map that the manager holds.
 */
import { App } from '#core/App';
import { Language } from '#core/text/Language';
import { callFamily } from '#widgets/teams/callFamily';
import { DarkWorldMsgProxy } from './DarkWorldMsgProxy.ts';

const WAIT = 60;

/** Calls the player's family down to his floor. */
export function inviteFamily(): void {
  const { darkWorldManager: record } = App;
  // Both panels with an invite button come here, so they share one `lastInviteTime`.
  callFamily({
    wait: WAIT,
    record,
    field: 'lastInviteTime',
    question: { text: Language.getString('moncamp24'), title: Language.getString('5') },
    send: () => DarkWorldMsgProxy.inviteDarkWorldMap(record.curMapId),
  });
}
