/*
 * Takes in the hunt's rewards from the server, stores them in `App.familyHunter` and tells the
 * rest of the game.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import type { Amount } from '#core/goods/enough';
import { MessageProxy } from '#core/net/MessageProxy';
import { GEvent } from '#core/tables/GEvent';
import { Incoming } from '#core/tables/messages';

declare module '#core/net/bodies' {
  interface Bodies {
    [Incoming.FamilyMsgProxy.familyHuntReward]: { list: Amount[] };
  }
}

export class FamilyHuntMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    // Stored first, announced second: the event carries no list, so its listeners must find the
    // new one in place.
    this.hear(Incoming.FamilyMsgProxy.familyHuntReward, ({ list }: { list: Amount[] }) => {
      App.familyHunter.saveRewardData(list);
      DispatcherManager.dispatch(GEvent.FAMILY_HUNTER_REWARD);
    });
  }
}
