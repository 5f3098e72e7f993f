import { LayerManager } from '#core/screens/LayerManager';
import { TabFrame } from '#widgets/base/TabFrame';

/** The red bags that there are: in the chat, and in the air. A popup, since it opens over the chat. */
export class RedBagListFrame extends TabFrame {
  show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.TOP, LayerManager.BLCAK_BLOCKGOUND);
  }
}
