/*
 * Takes in the server's news of the wheel, stores it in the shared state and then tells the open
 * windows.
 */
import type { TurntableNews } from '#activities/turntables/turntables';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { GEvent } from '#core/tables/GEvent';
import { Incoming } from '#core/tables/messages';

declare module '#core/net/bodies' {
  interface Bodies {
    [Incoming.FunnyMsgProxy.superTurnInfo]: TurntableNews;
  }
}

export class SuperTurnMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.hear(Incoming.FunnyMsgProxy.superTurnInfo, (news: TurntableNews) => {
      // Merged, not replaced: a message with records alone leaves the number of spins as it was.
      Object.assign(App.superTurn.superTurnVO, news);
      DispatcherManager.dispatch(GEvent.SUPER_TURN_UPDATE, news.result);
    });
  }
}
