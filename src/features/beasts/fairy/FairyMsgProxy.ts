import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { request } from '#core/net/request';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import { FairyBattleVo } from './FairyBattleVo.ts';
import { FairyOp } from './FairyOp.ts';

const { FairyMsgProxy: In } = Incoming;
const { FairyMsgProxy: Out } = Outgoing;

/** One request for all that can be done. */
const ask = request<[op: number, first?: number, second?: number, list?: readonly number[]]>(
  Out.sendMergeInfo,
);

declare module '#core/net/bodies' {
  interface Bodies {
    [In.fairyBattleInfo]: Record<string, object>;
    [In.fairyMergeInfo]: object;
  }
}

export class FairyMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.hear(In.fairyBattleInfo, (seats: Record<string, object>) => {
      for (const [seat, record] of Object.entries(seats))
        if (/^\d+$/.test(seat)) App.fairyManager.battleDic[seat] = this.recordOf(record);
      DispatcherManager.dispatch(GEvent.FAIRY_BATTLE_INFO);
    });
    this.hear(In.fairyMergeInfo, (made: object) => {
      App.fairyManager.mergeVo = this.recordOf(made);
      DispatcherManager.dispatch(GEvent.FAIRY_MERGE_INFO);
    });
  }

  private recordOf(body: object): FairyBattleVo {
    const record = new FairyBattleVo();
    this.oto(body, record);
    return record;
  }

  /** Puts an item into a seat, or with 0 brings the one there back into the bag. */
  static sendBattleInfo(seat: number, id: number): void {
    ask(FairyOp.SEAT, seat, id);
  }

  /** Merges two items. The new one keeps the attributes that are named. */
  static sendMergeInfo(left: number, right: number, kept: readonly number[]): void {
    ask(FairyOp.MERGE, left, right, kept);
  }

  static sendMelthingInfo(ids: readonly number[]): void {
    ask(FairyOp.MELT, undefined, undefined, ids);
  }

  /** From now on, items of the ticked quality merge as they come. */
  static sendAutoCombine2(): void {
    const { quaDic2 } = App.fairyManager;
    const ticked = Object.keys(quaDic2).filter((quality) => quaDic2[quality]);
    ask(FairyOp.KEEP_MERGING, undefined, undefined, ticked.map(Number));
  }

  /** Merges these items now, two by two. */
  static sendAutoCombine(ids: readonly number[]): void {
    ask(FairyOp.MERGE_ALL, undefined, undefined, ids);
  }

  /** Protects an item from merges and melting, or no longer. */
  static sendAutoLock(id: number): void {
    ask(FairyOp.LOCK, id);
  }
}
