import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { GEvent } from '#core/tables/GEvent';
import { Incoming } from '#core/tables/messages';
import { SeenDraws } from '#widgets/prizes/SeenDraws';

/** A bag that was won, and how much was in it. */
export interface Catch {
  tid: number;
  count: number;
}

declare module '#core/net/bodies' {
  interface Bodies {
    [Incoming.FunnyMsgProxy.rozerLuckWon]: { list: Catch[]; draw: number };
  }
}

/** Tells what the nets have brought up. */
export class RozerLuckMsgProxy extends MessageProxy {
  private readonly seen = new SeenDraws();

  protected override addEvent(): void {
    this.hear(Incoming.FunnyMsgProxy.rozerLuckWon, ({ list, draw }: { list: Catch[]; draw: number }) => {
      if (this.seen.isNew(draw)) DispatcherManager.dispatch(GEvent.GUI_XU_LUCK_UPDATE, list);
    });
  }
}
