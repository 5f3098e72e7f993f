import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { EntryBtn } from '#hud/base/EntryBtn';
import { LotusLanternTips } from './LotusLanternTips.ts';

/** The lantern's button beside the map, with a ribbon from when it first shows until it is tapped. */
export class LotusLanternBtn extends EntryBtn {
  private ribbon: LotusLanternTips | null = null;

  override initData(): void {
    super.initData();
    if (App.lotusLantern.hasHinted) return;
    App.lotusLantern.hasHinted = true;
    this.ribbon = this.addChild(GObj.create(LotusLanternTips));
  }

  override __clickHandler(): void {
    super.__clickHandler();
    GObj.disposeObject(this.ribbon);
    this.ribbon = null;
  }
}
