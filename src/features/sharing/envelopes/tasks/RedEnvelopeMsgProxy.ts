/*
 * Carries the messages of the task envelopes: it sends the request to open some, and copies each
 * state from the server into `App.redEnvelop`. Views do not read the message itself but wait for
 * the event that is dispatched at the end.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { request } from '#core/net/request';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import { Language } from '#core/text/Language';
import { Alert } from '#widgets/dialogs/Alert';
import type { EnvelopeWin } from './RedEnvelopeManager.ts';

/** How the envelopes stand. With `getscore`, in hundredths, one was opened. */
export interface EnvelopeState {
  num?: number;
  score?: number;
  refresh?: number;
  loglist?: Record<number, EnvelopeWin>;
  getscore?: number;
}

declare module '#core/net/bodies' {
  interface Bodies {
    [Incoming.RedEnvelopeMsgProxy.redenvelopeMoneyUpdate]: EnvelopeState;
  }
}

export class RedEnvelopeMsgProxy extends MessageProxy {
  /** Opens so many envelopes. */
  static readonly sendRedEnvelope = request<[count: number]>(Outgoing.RedEnvelopeMsgProxy.sendRedEnvelope);

  protected override addEvent(): void {
    this.hear(Incoming.RedEnvelopeMsgProxy.redenvelopeMoneyUpdate, this.__redEnvelopeHandler);
  }

  private __redEnvelopeHandler(state: EnvelopeState): void {
    // A field that is left out counts as 0 or empty and replaces the old value, so a message has
    // to carry the whole state.
    const { num = 0, score = 0, refresh = 0, loglist = {}, getscore } = state;
    Object.assign(App.redEnvelop, { num, score, refresh, loglist });
    if (getscore) {
      // Goes in as hundredths and is read back divided by 100: 250 is shown as 2.5.
      App.redEnvelop.redPagNum = getscore;
      Alert.show2({ text: Language.getString('redenvelope_8', App.redEnvelop.redPagNum), flag: Alert.YES });
    }
    // Comes after the copying, because listeners read the new values from `App.redEnvelop`.
    DispatcherManager.dispatch(GEvent.REDENVELOPE_MONEY_UPDATE, state);
  }
}
