import { LayerManager } from '#core/screens/LayerManager';
import { beneathDock } from '#hud/main/beneathDock';
import { BaseUI } from '#widgets/base/BaseUI';

/** A panel beside the siege, under the dock's buttons. */
export class ArkPanel extends BaseUI {
  show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.UI);
    beneathDock(this);
  }
}
