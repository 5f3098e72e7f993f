/*
 * Takes in the messages of both lotteries, stores what they bring in the state of the moon or the
 * gate, and then dispatches the event for the views. The state is written first, because listeners
 * read it from there.
 */
import type { ParallelState } from '#activities/draws/LotteryPage';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { GEvent } from '#core/tables/GEvent';
import { Incoming } from '#core/tables/messages';

interface FairyNews {
  greatAward?: number;
  bagList?: number[];
  luck?: number;
}

declare module '#core/net/bodies' {
  interface Bodies {
    [Incoming.PracticeFairyMsgProxy.practiceFairyBig]: FairyNews;
    [Incoming.FunnyMsgProxy.parallelWon]: Pick<ParallelState, 'bagList'>;
  }
}

/** What the lotteries bring. Two of them share a message. */
export class PracticeFairyMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.hear(Incoming.PracticeFairyMsgProxy.practiceFairyBig, this.__fairyHandler);
    this.hear(Incoming.FunnyMsgProxy.parallelWon, this.__parallelHandler);
  }

  /**
   * One message tells either the stock or a win, so each field is handled by itself. The default
   * of -1 means that no stock was told, whereas 0 is a real count and has to be stored.
   */
  private __fairyHandler({ greatAward = -1, bagList, luck = 0 }: FairyNews): void {
    const { practiceFairyVo: state } = App.practicefairey;
    if (greatAward >= 0) {
      state.greatAward = greatAward;
      DispatcherManager.dispatch(GEvent.PRACTICE_FAIRY_BIG);
    }
    if (bagList) {
      state.bagList = bagList;
      DispatcherManager.dispatch(GEvent.PRACTICE_FAIRY_LOTTERY);
    }
    state.luck = luck;
  }

  /**
   * The gate's list holds goods, not bag ids as the moon's does.
   */
  private __parallelHandler({ bagList }: Pick<ParallelState, 'bagList'>): void {
    App.funny.paralLellotteryVo.bagList = bagList;
    DispatcherManager.dispatch(GEvent.PRACTICE_FAIRY_LOTTERY);
  }
}
