import { GObj } from '#core/GObj';
import { LayerManager } from '#core/screens/LayerManager';
import type { Image } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';

/** A picture beside a button, for whoever rests on it with the mouse. */
export class QQHallTip extends BaseUI {
  declare tipImg: Image;
  private source = '';

  override initView(): void {
    this.touchEnabled = this.touchChildren = false;
    this.tipImg.source = this.source;
  }

  show(source: string, x: number, y: number): void {
    this.source = source;
    Object.assign(this, { x, y });
    LayerManager.instance.addToLayer(this, LayerManager.TOP);
  }

  hide(): void {
    GObj.disposeObject(this);
  }
}
