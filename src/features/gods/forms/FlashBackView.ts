import { GObj } from '#core/GObj';
import { LayerManager } from '#core/screens/LayerManager';
import { KsEvent } from '#core/tables/KsEvent';
import type { Image } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';

/** Heartbeats that it stays. */
const LASTS = 2;

/** Dims the map from edge to edge while the player takes another body. It leaves by itself. */
export class FlashBackView extends BaseUI {
  declare backImg: Image;
  private beatsLeft = LASTS;

  constructor() {
    super('FlashBackView');
    Object.assign(this, { left: 0, right: 0, top: 0, bottom: 0 });
    this.touchEnabled = this.touchChildren = false;
  }

  show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.SCENE);
  }

  override initEvent(): void {
    this.listen(KsEvent.HEARTBEAT, this.__heartbeatHandler);
  }

  private __heartbeatHandler(): void {
    this.beatsLeft--;
    if (this.beatsLeft <= 0) GObj.disposeObject(this);
  }
}
