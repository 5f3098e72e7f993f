/*
 * Takes the server's news of the balls into App.funny and tells the screens. The count is stored
 * and announced first, the prizes after it, so whoever hears DRAGON_RESULT_UPDATE finds both up to
 * date.
 */
import { goodsOf } from '#activities/FunnyBagData';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import type { Amount } from '#core/goods/enough';
import { MessageProxy } from '#core/net/MessageProxy';
import { GEvent } from '#core/tables/GEvent';
import { Incoming } from '#core/tables/messages';

export interface DragonNews {
  /** Balls that are lit now. */
  num: number;
  /** What this lighting has brought. */
  results?: Amount[];
}

declare module '#core/net/bodies' {
  interface Bodies {
    [Incoming.FunnyMsgProxy.dragonInfo]: DragonNews;
  }
}

export class HoardDragonMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.hear(Incoming.FunnyMsgProxy.dragonInfo, ({ num, results }: DragonNews) => {
      App.funny.dragonNum = num;
      DispatcherManager.dispatch(GEvent.DRAGON_INFO_UPDATE);
      // News without results changes the count only and starts no reveal; an empty list still
      // counts as a result.
      if (!results) return;
      App.funny.dragonResults = results.map(({ tid, count }) => goodsOf(tid, count));
      DispatcherManager.dispatch(GEvent.DRAGON_RESULT_UPDATE);
    });
  }
}
