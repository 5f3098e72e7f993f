import { App } from '#core/App';
import { inFamily } from '#core/gates/gates';
import { passes } from '#core/gates/passes';
import { msgTip } from '#core/globals';
import { Language } from '#core/text/Language';
import { Alert } from '../dialogs/Alert.ts';

export interface FamilyCall<Field extends string> {
  /** Seconds between two calls. All buttons that keep their time in the same field share the wait. */
  wait: number;
  /** The record and its field that hold the second of the last call. */
  record: Record<Field, number>;
  field: Field;
  /** What the player reads who calls too soon, with the seconds left. */
  tooSoon?: (left: number) => string;
  /** Asks before it calls. The wait begins with the question, also for whoever says no. */
  question?: { text: string; title?: string };
  /** What the player reads as the call goes out. */
  sent?: string;
  send: () => void;
}

/**
 * Calls the player's family to where he is. Answers whether the call, or its question, was made:
 *
 *     callFamily({
 *       wait: 15,
 *       record: App.ac,
 *       field: 'lastHelpTime',
 *       sent: Language.getString('acboss37'),
 *       send: () => ActiveCampMsgProxy.askForHelp(boss),
 *     });
 *
 * Its server side is `callRelatives` of the family.
 */
export function callFamily<Field extends string>(call: FamilyCall<Field>): boolean {
  const { wait, record, field, question, sent, send } = call;
  const tooSoon = call.tooSoon ?? ((left: number) => Language.getString('fairysland37', left));
  if (!passes(inFamily)) return false;
  const now = App.clock.serverSecond;
  const left = record[field] + wait - now;
  if (left > 0) {
    msgTip(tooSoon(left));
    return false;
  }
  record[field] = now as Record<Field, number>[Field];
  const act = () => {
    send();
    if (sent) msgTip(sent);
  };
  if (question) Alert.show2({ ...question, confirmCall: act });
  else act();
  return true;
}
