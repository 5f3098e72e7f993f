import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { GEvent } from '#core/tables/GEvent';
import { Incoming } from '#core/tables/messages';

/** A bag that was won, and how much was in it. */
export interface Catch {
  tid: number;
  count: number;
}

declare module '#core/net/bodies' {
  interface Bodies {
    [Incoming.FunnyMsgProxy.rozerLuckWon]: { list: Catch[] };
  }
}

/** Tells what the nets have brought up. */
export class RozerLuckMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.hear(Incoming.FunnyMsgProxy.rozerLuckWon, ({ list }: { list: Catch[] }) =>
      DispatcherManager.dispatch(GEvent.GUI_XU_LUCK_UPDATE, list),
    );
  }
}
