import { LayerManager } from '#core/screens/LayerManager';
import { TabFrame } from '#widgets/base/TabFrame';

/** The cash envelopes: those of the days, and that of the daily pack. A popup, since it comes by itself. */
export class QQRedEnvelopesPopUi extends TabFrame {
  show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.TOP, LayerManager.BLCAK_BLOCKGOUND);
  }
}
