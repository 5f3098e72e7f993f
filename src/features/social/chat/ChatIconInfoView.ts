import { GObj } from '#core/GObj';
import { LayerManager } from '#core/screens/LayerManager';
import { type DisplayObject, Events, type Label } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';

const BELOW = 20;

/** A word about a sign, under it. A tap closes it. */
export class ChatIconInfoView extends BaseUI {
  declare infoLab: Label;

  static show(target: DisplayObject, text: string): void {
    const view = GObj.create(ChatIconInfoView);
    view.infoLab.text = text;
    LayerManager.instance.addToLayer(view, LayerManager.TOP, LayerManager.BLCAK_BLOCKGOUND);
    view.layoutNow();
    const { x, y } = target.localToGlobal(0, 0);
    const half = view.width / 2;
    // Near an edge it opens to the other side.
    const shift = target.x < half ? 0 : target.x > 3 * half ? 2 * half : half;
    Object.assign(view, { x: x - shift, y: y + BELOW });
  }

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, this.dispose, this);
  }
}
