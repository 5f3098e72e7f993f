import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { GEvent } from '#core/tables/GEvent';
import { Incoming } from '#core/tables/messages';
import { SeenDraws } from '#widgets/prizes/SeenDraws';

declare module '#core/net/bodies' {
  interface Bodies {
    [Incoming.FunnyMsgProxy.godLuckWon]: { levels: readonly number[]; draw: number };
  }
}

/** Tells what the lion has given: the places of the prizes. */
export class GodLuckMsgProxy extends MessageProxy {
  private readonly seen = new SeenDraws();

  protected override addEvent(): void {
    this.hear(Incoming.FunnyMsgProxy.godLuckWon, ({ levels, draw }: { levels: number[]; draw: number }) => {
      if (this.seen.isNew(draw)) DispatcherManager.dispatch(GEvent.GOD_LUCK_LOTTER, levels);
    });
  }
}
