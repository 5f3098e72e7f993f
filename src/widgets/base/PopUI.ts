import { LayerManager } from '#core/screens/LayerManager';
import { BaseUI } from './BaseUI.ts';

/** A window over the frames, in the middle of the screen. It ends by its close button. */
export class PopUI extends BaseUI {
  constructor(id = '') {
    super(id);
    this.horizontalCenter = 0;
    this.verticalCenter = 0;
  }

  /** Puts it on its layer. */
  show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.TOP, LayerManager.BLCAK_BLOCKGOUND);
  }
}
