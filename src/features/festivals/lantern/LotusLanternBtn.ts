import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { EntryBtn } from '#hud/base/EntryBtn';
import { LotusLanternTips } from './LotusLanternTips.ts';

/** The lantern's button beside the map, with a ribbon when it first shows. */
export class LotusLanternBtn extends EntryBtn {
  override initData(): void {
    super.initData();
    if (App.lotusLantern.hasHinted) return;
    App.lotusLantern.hasHinted = true;
    this.addChild(GObj.create(LotusLanternTips));
  }
}
