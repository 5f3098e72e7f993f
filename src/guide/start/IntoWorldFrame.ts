import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { ProgressType } from '#core/tables/ProgressType';
import type { Button } from '#engine';
import { GateFrame } from './GateFrame.ts';

/** The gate to the world. What lies behind it begins when it has closed. */
export class IntoWorldFrame extends GateFrame {
  declare intoWorldBtn: Button;

  protected override get gateBtn(): Button {
    return this.intoWorldBtn;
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
