/*
 * Shows a countdown on the UI layer and reworks it on each heartbeat from the end that App.goldRat
 * holds and the server's clock. When that end is reached it dispatches GOLD_RAT_OVER and stays
 * silent afterwards.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { LayerManager } from '#core/screens/LayerManager';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { beneathDock } from '#hud/main/beneathDock';
import { SidePanel } from '#widgets/base/SidePanel';

/** The time left of a fight that has an end. It says so once. */
export class GoldRatTimeView extends SidePanel {
  declare timeLab: Label;
  private isOver = false;

  constructor() {
    super('GoldRatTimeView');
    this.right = 0;
    this.top = 8;
  }

  show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.UI);
    beneathDock(this);
  }

  override initEvent(): void {
    this.listen(KsEvent.HEARTBEAT, this.tick);
  }

  override initData(): void {
    this.showTime(0);
  }

  private tick(): void {
    if (this.isOver) return;
    const { mapTime } = App.goldRat;
    const left = Math.max(0, mapTime - App.clock.serverSecond);
    // An end of 0 means that none is known yet: the label then reads zero, but nothing is declared
    // over.
    if (!left && mapTime > 0) {
      this.isOver = true;
      DispatcherManager.dispatch(GEvent.GOLD_RAT_OVER);
    }
    // The dispatch above may lead to this view being torn down, so the label is left alone then.
    if (!this.destory) this.showTime(left);
  }

  private showTime(left: number): void {
    this.timeLab.textFlow = Language.getFlow('goldRat4', DateUtil.format1(left));
  }
}
