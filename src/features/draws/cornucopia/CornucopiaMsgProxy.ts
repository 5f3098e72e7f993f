import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import type { ChatVO } from '#core/player/ChatVO';
import { GEvent } from '#core/tables/GEvent';
import { Incoming } from '#core/tables/messages';

/** What others have got out of the bowl, the newest first. */
export interface WealthRecords {
  opType: number;
  msgList?: Partial<ChatVO>[];
}

/** Somebody with a lucky number. */
export interface Winner {
  name: string;
  /** The number. */
  score: number;
  head?: number | string;
  hfrm?: number;
  sex?: number;
}

export interface LotteryRecords {
  /** Who has won most. */
  oneList?: Winner[];
  twoList?: Winner[];
}

declare module '#core/net/bodies' {
  interface Bodies {
    [Incoming.FunnyMsgProxy.godWealthRecord]: WealthRecords;
    [Incoming.FunnyMsgProxy.lotteryRecord]: LotteryRecords;
  }
}

/** Who was lucky at the bowl and in the lottery. */
export class CornucopiaMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    const { godWealthRecord, lotteryRecord } = Incoming.FunnyMsgProxy;
    this.hear(godWealthRecord, (news: WealthRecords) =>
      DispatcherManager.dispatch(GEvent.GOD_WEALTH_RECORD, news),
    );
    this.hear(lotteryRecord, (news: LotteryRecords) =>
      DispatcherManager.dispatch(GEvent.LOTTERY_RECORD, news),
    );
  }
}
