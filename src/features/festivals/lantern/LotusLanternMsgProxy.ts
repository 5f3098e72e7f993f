/*
 * Takes the lantern's level from the server's message, stores it in the service and then tells the
 * views, which read it from there; so the level must be set before the event goes out.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { GEvent } from '#core/tables/GEvent';
import { Incoming } from '#core/tables/messages';

declare module '#core/net/bodies' {
  interface Bodies {
    [Incoming.LotusLanternMsgProxy.message1239]: { 1?: number };
  }
}

/** Hears how far the lantern is. Raising it is a matter of its growth. */
export class LotusLanternMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.hear(Incoming.LotusLanternMsgProxy.message1239, this.__levelHandler);
  }

  private __levelHandler(body?: { 1?: number }): void {
    if (!body) return;
    // A body without a level keeps the old one.
    App.lotusLantern.level = body[1] ?? App.lotusLantern.level;
    DispatcherManager.dispatch(GEvent.LOTUS_LANTERN);
  }
}
