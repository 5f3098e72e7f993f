import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { type DisplayObject, Events } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';

/** A ribbon on the lantern's button. It leads there once. */
export class LotusLanternTips extends BaseUI {
  declare tipImage: DisplayObject;

  override initEvent(): void {
    this.tipImage.addEventListener(Events.TOUCH_TAP, () => {
      App.ui.popupByName(null, 'LotusLanternBuyPopUi');
      GObj.disposeObject(this);
    });
  }
}
