/*
 * Passes the places of a godLuckWon message on as a GOD_LUCK_LOTTER event, which GodLuckView gives
 * to its PrizeDraw as the event to wait for.
 */
import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { GEvent } from '#core/tables/GEvent';
import { Incoming } from '#core/tables/messages';

declare module '#core/net/bodies' {
  // Merged into the shared interface, so that the message has a typed body.
  interface Bodies {
    [Incoming.FunnyMsgProxy.godLuckWon]: { levels: readonly number[] };
  }
}

/** Tells what the lion has given: the places of the prizes. */
export class GodLuckMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.hear(Incoming.FunnyMsgProxy.godLuckWon, ({ levels }: { levels: readonly number[] }) =>
      DispatcherManager.dispatch(GEvent.GOD_LUCK_LOTTER, levels),
    );
  }
}
