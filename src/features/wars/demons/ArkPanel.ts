import { LayerManager } from '#core/screens/LayerManager';
import { beneathDock } from '#hud/main/beneathDock';
import { SidePanel } from '#widgets/base/SidePanel';

/** A panel beside the siege, under the dock's buttons. */
export class ArkPanel extends SidePanel {
  show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.UI);
    beneathDock(this);
  }
}
