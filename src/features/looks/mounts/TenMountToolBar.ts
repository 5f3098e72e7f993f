import { App } from '#core/App';
import { instanceOf } from '#core/services';
import { type Button, Events, type Image } from '#engine';
import { BottomToolsBar } from '#hud/bottom/BottomToolsBar';
import { BaseUI } from '#widgets/base/BaseUI';
import { TenMountCampRankPopui } from './TenMountCampRankPopui.ts';

/** In the camp of the ten mounts: the way to the ranking of the fight. */
export class TenMountToolBar extends BaseUI {
  declare rankBtn: Button & { artImg: Image };

  static get instance(): TenMountToolBar {
    return instanceOf(TenMountToolBar);
  }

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

  /** Lies right below the bottom bar. */
  show(): void {
    const { uiLayer } = App.layer;
    uiLayer.addChildAt(this, Math.max(uiLayer.getChildIndex(BottomToolsBar.instance), 0));
  }

  /** With the game's end. */
  end(): void {
    this.dispose();
  }
}
