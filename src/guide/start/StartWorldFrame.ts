/*
 * Pauses the scene behind a button that counts down, and catches up on the skipped first run when
 * it closes. Tap and timeout both lead to dispose, which lets the scene go on, reports the
 * progress points, sends the messages in a fixed order and claims the opening task last.
 */
import { App } from '#core/App';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { LayerManager } from '#core/screens/LayerManager';
import { Outgoing } from '#core/tables/messages';
import { ProgressType } from '#core/tables/ProgressType';
import { Language } from '#core/text/Language';
import type { Button } from '#engine';
import { GateFrame } from './GateFrame.ts';
import { claimOpening } from './opening.ts';

/** For whoever has no first run to play: one button that begins the game, and a fight that waits for it. */
export class StartWorldFrame extends GateFrame {
  declare startWorldBtn: Button;

  protected override get gateBtn(): Button {
    return this.startWorldBtn;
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
    // While this is unset, resumeOpening answers a switch to the road with this very frame, so it
    // has to be set before the opening goes on.
    App.playerVo.newbie = true;
    this.hold(false);
    const { player } = App;
    for (const point of [ProgressType.TYPE_20, ProgressType.TYPE_30, ProgressType.TYPE_40])
      player.noviceProgress(point);
    CommonMsgProxy.newbie();
    App.socket.sendArgs(Outgoing.Other.message76, null);
    player.noviceProgress(ProgressType.TYPE_50);
    claimOpening();
  }

  protected override __heartbeatHandler(): void {
    super.__heartbeatHandler();
    // The tenth heartbeat disposes the frame inside the call above, and then there is no label
    // left to write.
    if (this.destory) return;
    const left = Language.getString('public067', Language.getString('public029', this.patience - this._time));
    this.startWorldBtn.label = `${Language.getString('newbie1')} ${left}`;
  }

  /** Nobody fights while the player has not begun. */
  private hold(isPaused: boolean): void {
    if (App.scene.scene) App.scene.scene.pause = isPaused;
  }
}
