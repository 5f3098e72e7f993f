import { LayerManager } from '#core/screens/LayerManager';
import { Ease, Tween } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';

const SLIDE = 150;
const REST = 1000;

/** Rises into the middle of the screen, stays a moment and goes on upwards. */
export abstract class BossBanner extends BaseUI {
  override initView(): void {
    this.touchEnabled = this.touchChildren = false;
    this.horizontalCenter = 0;
    this.y = 402;
    this.alpha = 0;
  }

  show(): void {
    this.write();
    LayerManager.instance.addToLayer(this, LayerManager.TOP);
    Tween.get(this)
      .to({ y: 352, alpha: 1 }, SLIDE, Ease.sineInOut)
      .wait(REST)
      .to({ y: 282, alpha: 0 }, SLIDE, Ease.sineIn)
      .call(this.hide, this);
  }

  hide(): void {
    Tween.removeTweens(this);
    if (this.parent) this.dispose();
  }

  /** What differs from time to time. */
  protected write(): void {}
}
