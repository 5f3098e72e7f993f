/*
 * Connects the shared turntable window to this wheel: it tells the base class which state to read,
 * which event to hear, which activity to find and which messages to send. The type decides between
 * the two activities, 0 for the sky wheel and anything else for the video one.
 */
import { closeWhenOver } from '#activities/closeWhenOver';
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import type { FunnyVo } from '#activities/FunnyVo';
import { TurntableFrame } from '#activities/turntables/TurntableFrame';
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { findSuperTurnFunny, skyWheel, videoWheel } from './activities.ts';
import { SuperturnRecordView } from './SuperturnRecordView.ts';

/** A wheel over the clouds. */
export class SuperTurnFrame extends TurntableFrame {
  protected readonly event = GEvent.SUPER_TURN_UPDATE;

  protected get state() {
    return App.superTurn.superTurnVO;
  }

  protected find = findSuperTurnFunny;

  override initEvent(): void {
    super.initEvent();
    closeWhenOver(this, () => (this.type ? videoWheel : skyWheel));
  }

  protected ask({ id }: FunnyVo): void {
    FunnyMsgProxy.sendSuperTurnRecord(Math.trunc(id), 1);
  }

  protected send({ bagList }: FunnyVo): void {
    // The type is also the index of the bag, so the activity needs a bag at that place.
    FunnyMsgProxy.sendSuperTurn(bagList[this.type].id, this.type);
  }

  protected openRecords({ id }: FunnyVo): void {
    FunnyMsgProxy.sendSuperTurnRecord(Math.trunc(id), 0);
    const view = new SuperturnRecordView();
    view.preData(this.type);
    view.show();
  }
}
