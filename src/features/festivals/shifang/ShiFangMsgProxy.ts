/*
 * Takes the server's two pagoda messages, writes them into App.shifang and tells the views by
 * events. The fields are written before an event goes out, because listeners read App.shifang and
 * not the message.
 */
import { goodsOf } from '#activities/FunnyBagData';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { GEvent } from '#core/tables/GEvent';
import { Incoming } from '#core/tables/messages';

const In = Incoming.ShiFangMsgProxy;

interface Progress {
  tid?: number;
  lv?: number;
  /**
   * What was found, by door number. It replaces the old record as a whole, so a new floor can
   * start with an empty one.
   */
  cgted?: Record<number, number>;
  score?: number;
}

interface Found {
  big?: number;
  tid?: number;
  num?: number;
}

declare module '#core/net/bodies' {
  interface Bodies {
    [In.infoUpdate]: Progress;
    [In.bigRewardUpdate]: Found;
  }
}

export class ShiFangMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.hear(In.infoUpdate, this.__infoUpdateHandler);
    this.hear(In.bigRewardUpdate, this.__bigRewardUpdateHandler);
  }

  /** What a message doesn't name stays as it was. */
  private __infoUpdateHandler({ tid, lv, cgted, score }: Progress): void {
    const { shifang } = App;
    // Only a missing value keeps the old one; a 0 is taken over and clears the choice.
    shifang.bigReward = tid ?? shifang.bigReward;
    shifang.currLv = lv ?? shifang.currLv;
    shifang.gotGoods = cgted ?? shifang.gotGoods;
    shifang.score = score ?? shifang.score;
    DispatcherManager.dispatch(GEvent.SHIFANG_INFO);
  }

  private __bigRewardUpdateHandler({ big, tid, num }: Found): void {
    const { shifang } = App;
    shifang.gotBig = big ?? shifang.gotBig;
    // The window needs a goods id, whereas SHIFANG_BIGREWARD goes out in either case. A missing or
    // zero number counts as 1.
    if (tid) DispatcherManager.dispatch(GEvent.BEST_REW_GOODS_UPDATE, [goodsOf(tid, num || 1)]);
    DispatcherManager.dispatch(GEvent.SHIFANG_BIGREWARD);
  }
}
