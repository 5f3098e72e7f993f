import { App } from '#core/App';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { GObj } from '#core/GObj';
import { LayerManager } from '#core/screens/LayerManager';
import { KsEvent } from '#core/tables/KsEvent';
import { Outgoing } from '#core/tables/messages';
import { ProgressType } from '#core/tables/ProgressType';
import { OPENING_TASK } from '#core/tasks/opening';
import { TaskMsgProxy } from '#core/tasks/TaskMsgProxy';
import { Language } from '#core/text/Language';
import { type Button, Events } from '#engine';
import { PopUI } from '#widgets/base/PopUI';

const COUNTDOWN = 10;

/** Where the first run can't be played: one button that begins the game, and a fight that waits for it. */
export class StartWorldFrame extends PopUI {
  declare startWorldBtn: Button;
  private _time = 0;

  override initView(): void {
    this.startWorldBtn.label = Language.getString('newbie1');
  }

  override initEvent(): void {
    this.startWorldBtn.addEventListener(Events.TOUCH_TAP, this.__intoWorldBtnClickHandler, this);
    this.listen(KsEvent.HEARTBEAT, this.__heartbeatHandler);
  }

  override initData(): void {
    this.hold(true);
  }

  override show(): void {
    App.layer.addToLayer(this, LayerManager.STAGE_TOP, LayerManager.BLCAK_BLOCKGOUND);
  }

  override dispose(): void {
    if (this.destory) return;
    super.dispose();
    App.playerVo.newbie = true;
    this.hold(false);
    const { player } = App;
    for (const point of [ProgressType.TYPE_20, ProgressType.TYPE_30, ProgressType.TYPE_40])
      player.noviceProgress(point);
    CommonMsgProxy.newbie();
    App.socket.sendArgs(Outgoing.Other.message76, null);
    player.noviceProgress(ProgressType.TYPE_50);
    if (App.task.taskVo.tid === OPENING_TASK) TaskMsgProxy.taskComplete(OPENING_TASK);
  }

  /** Nobody fights while the player has not begun. */
  private hold(isPaused: boolean): void {
    if (App.scene.scene) App.scene.scene.pause = isPaused;
  }

  private __heartbeatHandler(): void {
    this._time++;
    this.startWorldBtn.label = `${Language.getString('newbie1')} ${COUNTDOWN - this._time}`;
    if (this._time >= COUNTDOWN) this.__intoWorldBtnClickHandler();
  }

  private __intoWorldBtnClickHandler(): void {
    GObj.disposeObject(this);
  }
}
