/*
 * Closes the way into the world with one button under a sky that is fitted to the stage. Tap and
 * timeout both reach dispose through GateFrame, which reports the progress first and then
 * dispatches INTO_WORLD.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { ProgressType } from '#core/tables/ProgressType';
import { StageManager } from '#core/time/StageManager';
import type { Button, Image } from '#engine';
import { GateFrame } from './GateFrame.ts';

/** The gate to the world. What lies behind it begins when it has closed. */
export class IntoWorldFrame extends GateFrame {
  declare intoWorldBtn: Button;
  declare skyImg: Image;

  protected override get gateBtn(): Button {
    return this.intoWorldBtn;
  }

  override initEvent(): void {
    super.initEvent();
    this.listen(KsEvent.RESIZE, this.coverStage);
    // The listener only hears of later changes, so the first fit is made here.
    this.coverStage();
  }

  /** A large window shows more than the sky is wide. */
  private coverStage(): void {
    const { skyImg } = this;
    const { stageWidth, stageHeight } = StageManager;
    // The larger ratio covers both directions, and 1 keeps the sky from shrinking. At 2560 by 1440
    // a sky of 1700 by 1240 grows by 2560 / 1700, about 1.51.
    skyImg.scaleX = skyImg.scaleY = Math.max(1, stageWidth / skyImg.width, stageHeight / skyImg.height);
  }

  override show(): void {
    super.show();
    this.point('guid55');
  }

  override dispose(): void {
    if (this.destory) return;
    super.dispose();
    App.player.noviceProgress(ProgressType.TYPE_30);
    DispatcherManager.dispatch(GEvent.INTO_WORLD);
  }
}
