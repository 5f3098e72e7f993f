/*
 * Carries the hunt's requests to the server and turns its answer into the shared record. Each
 * message replaces App.monterRecord.MonterRecordInfo before the update event goes out, so that
 * listeners read the new state.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { request } from '#core/net/request';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import { MonterRecordBtnVo } from './MonterRecordBtnVo.ts';

const { MonterRecordMsgProxy: Out } = Outgoing;

/** The finished tasks of the stages stand under `g_1`, `g_2` and so on. */
interface RecordMessage extends Partial<Pick<MonterRecordBtnVo, 'stage' | 'awardStatus'>> {
  [list: `g_${number}`]: readonly number[] | undefined;
}

declare module '#core/net/bodies' {
  interface Bodies {
    [Incoming.MonterRecordMsgProxy.monterRecord]: RecordMessage;
  }
}

export class MonterRecordMsgProxy extends MessageProxy {
  static readonly sendQuestPost = request(Out.sendQuestPost);
  /** Claims the prize of the present stage. */
  static readonly sendPrize = request(Out.sendPrize);

  protected override addEvent(): void {
    this.hear(Incoming.MonterRecordMsgProxy.monterRecord, this.__recordHandler);
  }

  /** The message is all there is. */
  private __recordHandler(message: RecordMessage): void {
    const { stage = 0, awardStatus = 0 } = message;
    // An empty array, unlike undefined, tells checkMonterRecord that the server has spoken.
    const taskOkList: MonterRecordBtnVo['taskOkList'] = [];
    // The first missing or empty list ends the reading: of g_1, g_2 and g_4 only the first two are
    // kept. Index 0 stays unfilled, since the lists count from 1.
    for (let i = 1; message[`g_${i}`]?.length; i++) taskOkList[i] = message[`g_${i}`];
    App.monterRecord.MonterRecordInfo = Object.assign(new MonterRecordBtnVo(), {
      stage,
      awardStatus,
      taskOkList,
    });
    DispatcherManager.dispatch(GEvent.MONTER_RECORD_UPDATE);
  }
}
