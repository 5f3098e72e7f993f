import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { LayerManager } from '#core/screens/LayerManager';
import type { Bar } from '#core/screens/UISet';
import { UIConst } from '#core/tables/UIConst';
import { Events } from '#engine';
import { PlayerHead } from './PlayerHead.ts';

/** The player's head in the corner of the map, which leads to the settings. Only while no bar holds it. */
export class CornerHead implements Bar {
  private head: PlayerHead | null = null;

  enterMap(_mapId: number, bars: unknown): void {
    GObj.disposeObject(this.head);
    this.head = null;
    if ('resourcesBar' in App || bars === 0) return;
    this.head = GObj.create(PlayerHead);
    Object.assign(this.head, { width: 64, height: 64, left: 12, top: 12 });
    this.head.addEventListener(Events.TOUCH_TAP, () => App.ui.open(UIConst.SETNAME));
    LayerManager.instance.addToLayer(this.head, LayerManager.UI);
  }
}
