import type { ParallelState } from '#activities/draws/LotteryPage';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { GEvent } from '#core/tables/GEvent';
import { Incoming } from '#core/tables/messages';
import { SeenDraws } from '#widgets/prizes/SeenDraws';

interface FairyNews {
  greatAward?: number;
  bagList?: number[];
  luck?: number;
  /** The number of the draw. */
  draw?: number;
}

declare module '#core/net/bodies' {
  interface Bodies {
    [Incoming.PracticeFairyMsgProxy.practiceFairyBig]: FairyNews;
    [Incoming.FunnyMsgProxy.parallelWon]: Pick<ParallelState, 'bagList'> & { draw?: number };
  }
}

/** What the lotteries bring. Two of them share a message: one counts its draws by even numbers, one by odd ones. */
export class PracticeFairyMsgProxy extends MessageProxy {
  private readonly seen = { fairies: new SeenDraws(), parallel: new SeenDraws(2) };

  protected override addEvent(): void {
    this.hear(Incoming.PracticeFairyMsgProxy.practiceFairyBig, this.__fairyHandler);
    this.hear(Incoming.FunnyMsgProxy.parallelWon, this.__parallelHandler);
  }

  private __fairyHandler({ greatAward = -1, bagList, luck = 0, draw }: FairyNews): void {
    const { practiceFairyVo: state } = App.practicefairey;
    if (greatAward >= 0) {
      state.greatAward = greatAward;
      DispatcherManager.dispatch(GEvent.PRACTICE_FAIRY_BIG);
    }
    if (bagList && this.seen.fairies.isNew(draw)) {
      state.bagList = bagList;
      DispatcherManager.dispatch(GEvent.PRACTICE_FAIRY_LOTTERY);
    }
    state.luck = luck;
  }

  private __parallelHandler({ bagList, draw }: Pick<ParallelState, 'bagList'> & { draw?: number }): void {
    if (!this.seen.parallel.isNew(draw)) return;
    App.funny.paralLellotteryVo.bagList = bagList;
    DispatcherManager.dispatch(GEvent.PRACTICE_FAIRY_LOTTERY);
  }
}
