import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { GEvent } from '#core/tables/GEvent';
import { Incoming } from '#core/tables/messages';
import { SeenDraws } from '#widgets/prizes/SeenDraws';

/** Something that was won, and the number of its draw. */
export interface Won {
  tid: number;
  count: number;
  draw?: number;
}

declare module '#core/net/bodies' {
  interface Bodies {
    [Incoming.LuckyEggsMsgProxy.yokaLucky]: readonly Won[] | Record<string, Won>;
  }
}

/** Tells what the willow has let go. */
export class YokaMsgProxy extends MessageProxy {
  private readonly seen = new SeenDraws();

  protected override addEvent(): void {
    this.hear(Incoming.LuckyEggsMsgProxy.yokaLucky, (prizes: readonly Won[] | Record<string, Won>) => {
      // A list, or by their places.
      const won = Object.values(prizes);
      if (this.seen.isNew(won[0]?.draw)) DispatcherManager.dispatch(GEvent.YOKA_LUCKY, won);
    });
  }
}
