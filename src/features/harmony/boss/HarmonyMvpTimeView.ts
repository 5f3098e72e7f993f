/*
 * Counts down to App.harmony.mapTime with the heartbeat. When that time is reached it dispatches
 * GOLD_RAT_OVER, on which MapHarmonyBossObiter clears the boss away.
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

/** The time left of the fight. It says once that it is over. */
export class HarmonyMvpTimeView extends SidePanel {
  declare timeLab: Label;
  private isOver = false;

  constructor() {
    super('HarmonyMvpTimeView');
    this.skinName = 'GoldRatTimeView';
    this.right = 0;
    // Under the reward of the first place.
    this.top = 184;
  }

  show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.UI);
    beneathDock(this);
  }

  override initEvent(): void {
    this.listen(KsEvent.HEARTBEAT, this.update);
  }

  override initData(): void {
    this.update();
  }

  private update(): void {
    const { mapTime } = App.harmony;
    const left = Math.max(0, mapTime - App.clock.serverSecond);
    this.timeLab.textFlow = Language.getFlow('goldRat4', DateUtil.format1(left));
    // A mapTime of 0 also leaves 0 seconds but doesn't end the fight. With 1000 as the end and
    // 1003 on the clock, -3 becomes 0 and the event goes out; isOver keeps the following beats
    // from sending it again.
    if (left || !mapTime || this.isOver) return;
    this.isOver = true;
    DispatcherManager.dispatch(GEvent.GOLD_RAT_OVER);
  }
}
