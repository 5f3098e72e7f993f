/*
 * Merges the server's choices into the shared optionalBuyInfo: a bag named in the message gets its
 * list replaced whole, the others keep theirs. The event goes out after the merge, so that
 * listeners such as the choice popup read the new choices.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { GEvent } from '#core/tables/GEvent';
import { Incoming } from '#core/tables/messages';

declare module '#core/net/bodies' {
  interface Bodies {
    [Incoming.FunnyMsgProxy.optionalBuyUpdate]: Record<number, readonly number[]>;
  }
}

/** Hears what the player has chosen for the slots of bags. */
export class OptionalMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.hear(Incoming.FunnyMsgProxy.optionalBuyUpdate, (choices: Record<number, readonly number[]>) => {
      Object.assign(App.funny.optionalBuyInfo, choices);
      DispatcherManager.dispatch(GEvent.OPTIONAL_BUY_UPDATE);
    });
  }
}
