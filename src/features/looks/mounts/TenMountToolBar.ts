import { App } from '#core/App';
import { type Button, Events, type Image } from '#engine';
import { BottomToolsBar } from '#hud/bottom/BottomToolsBar';
import { SidePanel } from '#widgets/base/SidePanel';
import { TenMountCampRankPopui } from './TenMountCampRankPopui.ts';

/** In the camp, for riders of a great mount: the way to the ranking of the fight, and to the master's chest. */
export class TenMountToolBar extends SidePanel {
  declare rankBtn: Button & { artImg: Image };

  constructor() {
    super('TenMountToolBar');
    Object.assign(this, { right: 10, bottom: 300 });
  }

  override initView(): void {
    this.rankBtn.artImg.source = 'icons/sign/podium.png';
  }

  override initEvent(): void {
    this.rankBtn.addEventListener(Events.TOUCH_TAP, () => App.ui.popup(null, TenMountCampRankPopui));
  }

  /** Lies below the bottom bar. */
  show(): void {
    const { uiLayer } = App.layer;
    uiLayer.addChildAt(this, Math.max(uiLayer.getChildIndex(BottomToolsBar.instance), 0));
  }
}
