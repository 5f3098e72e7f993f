import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import type { FunnyVo } from '#activities/FunnyVo';
import { TurntableVO } from '#activities/turntables/turntables';
import { instanceOf } from '#core/services';
import { SuperturnRecordView } from './SuperturnRecordView.ts';

/** The state of the wheel over the clouds. */
export class SuperTurnManager {
  static get instance(): SuperTurnManager {
    return instanceOf(SuperTurnManager);
  }

  readonly superTurnVO = new TurntableVO();

  /** Shows what was won at another activity with cards. */
  recordBtnHandler(record?: FunnyVo | null, kind = 0, key = 'txtv_dial_log'): void {
    if (!record) return;
    this.superTurnVO.records = [];
    FunnyMsgProxy.sendSharevideoRecord(kind, key, Math.trunc(record.id));
    const view = new SuperturnRecordView();
    view.preData(record.type);
    view.show();
  }
}
