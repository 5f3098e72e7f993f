import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { GEvent } from '#core/tables/GEvent';
import { Incoming } from '#core/tables/messages';

/** Something that was won. */
export interface Won {
  tid: number;
  count: number;
}

declare module '#core/net/bodies' {
  interface Bodies {
    [Incoming.LuckyEggsMsgProxy.yokaLucky]: readonly Won[] | Record<string, Won>;
  }
}

/** Tells what the willow has let go. */
export class YokaMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.hear(Incoming.LuckyEggsMsgProxy.yokaLucky, (prizes: readonly Won[] | Record<string, Won>) => {
      // A list, or by their places.
      DispatcherManager.dispatch(GEvent.YOKA_LUCKY, Object.values(prizes));
    });
  }
}
