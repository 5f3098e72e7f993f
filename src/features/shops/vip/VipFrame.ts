/*
 * Holds the tabs and names the scene after the player's VIP grade, once at the start and again on
 * VIP_INFO_UPDATE. A missing grade counts as 0.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { TabFrame } from '#widgets/base/TabFrame';
import { setScene } from '#widgets/figure/SceneView';

/** Recharging, and what the VIP grades bring. */
export class VipFrame extends TabFrame {
  override initEvent(): void {
    super.initEvent();
    this.listen(GEvent.VIP_INFO_UPDATE, this.showGrade);
    this.showGrade();
  }

  private showGrade(): void {
    setScene(this, { name: Language.getString('so_2', App.vip.vipInfo.vipGrade || 0) });
  }
}
