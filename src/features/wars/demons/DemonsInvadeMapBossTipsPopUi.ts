/*
 * Shows a short notice above the rest of the stage and removes it by itself. It takes no touches,
 * so what lies beneath stays usable.
 */
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { LayerManager } from '#core/screens/LayerManager';
import { KsEvent } from '#core/tables/KsEvent';
import { PopUI } from '#widgets/base/PopUI';

/** Says for a moment that a greater demon comes. */
export class DemonsInvadeMapBossTipsPopUi extends PopUI {
  private readonly opened = App.clock.serverTime;

  constructor() {
    super('DemonsInvadeMapBossTipsPopUi');
    this.verticalCenter = -210;
    this.touchEnabled = this.touchChildren = false;
  }

  override show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.STAGE_TOP);
  }

  override initEvent(): void {
    this.listen(KsEvent.HEARTBEAT, () => {
      // Checked on heartbeats only, so the notice goes at the first beat after a full second, not
      // exactly on it.
      if (App.clock.serverTime - this.opened >= 1000) GObj.disposeObject(this);
    });
  }
}
