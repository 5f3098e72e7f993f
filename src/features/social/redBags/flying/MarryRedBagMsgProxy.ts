/*
 * Hands each wedding offer that comes in to `App.FlyRedBag`, and sends out the request for a share
 * of one bag.
 */
import { App } from '#core/App';
import { MessageProxy } from '#core/net/MessageProxy';
import { Incoming, Outgoing } from '#core/tables/messages';
import type { FlyingOffer } from '../protocol.ts';

declare module '#core/net/bodies' {
  interface Bodies {
    [Incoming.MarryRedBagMsgProxy.flyRedBag]: FlyingOffer;
  }
}

/** The flying red bags of those who marry. */
export class MarryRedBagMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.hear(Incoming.MarryRedBagMsgProxy.flyRedBag, (offer: FlyingOffer) =>
      App.FlyRedBag.takeWeddingBags(offer),
    );
  }

  static getRedBag(id: string): void {
    // The id must stay the fourth value: bag '5' is asked for with null, null, null, '5'.
    App.socket.sendArgs(Outgoing.MarryRedBagMsgProxy.getRedBag, null, null, null, id);
  }
}
