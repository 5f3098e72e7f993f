import { App } from '#core/App';
import { request } from '#core/net/request';
import { stateMessages } from '#core/net/stateMessages';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';

/** What is asked for: an envelope opened, or cash paid out. */
export const CashOp = { OPEN: 1, PAY_OUT: 2 } as const;
/** Which cash: of the days, or of the daily pack. */
export const Cash = { DAYS: 1, PACK: 3 } as const;

export class QQRedBagMsgProxy extends stateMessages({
  [Incoming.QQRedBagMsgProxy.redEnvelopesUp]: {
    record: () => App.redEnvelopes.redEnvelopesInfo,
    event: GEvent.RED_ENVELOPES_UP,
  },
}) {
  static readonly senRedEnvelopesSignin = request<
    [op: typeof CashOp.OPEN] | [op: typeof CashOp.PAY_OUT, kind: (typeof Cash)[keyof typeof Cash]]
  >(Outgoing.QQRedBagMsgProxy.senRedEnvelopesSignin);
}
