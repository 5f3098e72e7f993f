import { goodsOf } from '#activities/FunnyBagData';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import type { Amount } from '#core/goods/enough';
import { MessageProxy } from '#core/net/MessageProxy';
import { GEvent } from '#core/tables/GEvent';
import { Incoming } from '#core/tables/messages';
import { SeenDraws } from '#widgets/prizes/SeenDraws';
import { DRAGON } from './activities.ts';

export interface DragonNews {
  /** Balls that are lit now. */
  num: number;
  /** What this lighting has brought. Balls and dragons are counted apart. */
  results?: Amount[];
  draw?: number;
}

export class HoardDragonMsgProxy extends MessageProxy {
  private readonly seen = { balls: new SeenDraws(), dragons: new SeenDraws() };

  protected override addEvent(): void {
    this.hear(Incoming.FunnyMsgProxy.dragonInfo, ({ num, results, draw }: DragonNews) => {
      App.funny.dragonNum = num;
      DispatcherManager.dispatch(GEvent.DRAGON_INFO_UPDATE);
      const { dragons, balls } = this.seen;
      if (!results || !(num === DRAGON ? dragons : balls).isNew(draw)) return;
      App.funny.dragonResults = results.map(({ tid, count }) => goodsOf(tid, count));
      DispatcherManager.dispatch(GEvent.DRAGON_RESULT_UPDATE);
    });
  }
}
