/*
 * Links the event with the server: incoming red bags are handed on to another feature, and two
 * static methods send the player's requests.
 */
import { App } from '#core/App';
import { neighbour } from '#core/neighbours';
import { MessageProxy } from '#core/net/MessageProxy';
import { Incoming, Outgoing } from '#core/tables/messages';

const flying = neighbour('FlyRedBag', { takeCelebrityBags: (_offer: object): void => {} });

export class CelebrityMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.hear(Incoming.CelebrityMsgProxy.flyRedBag, flying.takeCelebrityBags);
  }

  /** Buys the investment with this bag. */
  static sendInvest(bag: number, option: number): void {
    App.socket.sendArgs(Outgoing.CelebrityMsgProxy.sendInvest, 0, bag, option);
  }

  /** Does something with a flying red bag. */
  static sendRedbag(op: number, id: string): void {
    // The two nulls keep the places between, so that the id arrives as the fourth argument.
    App.socket.sendArgs(Outgoing.CelebrityMsgProxy.sendRedbag, op, null, null, id);
  }
}
