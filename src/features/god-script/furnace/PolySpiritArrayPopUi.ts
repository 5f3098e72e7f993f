/*
 * Shows the grade and the jade found in App.godScript.polySpiritInfo, and disposes of itself at
 * the next tap on the stage.
 */
import { App } from '#core/App';
import { goodsList } from '#core/data/goodsList';
import { GObj } from '#core/GObj';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import { Events, type Label } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';

/** What joining the array has brought. A tap anywhere closes it. */
export class PolySpiritArrayPopUi extends PopUI {
  declare descLab: Label;
  declare costItem: Label;
  declare costIcon: GoodsItemView;

  override initEvent(): void {
    const close = () => GObj.disposeObject(this);
    const { stage } = App.layer.stageTopLayer;
    stage?.addEventListener(Events.TOUCH_TAP, close);
    // The stage outlives the popup, so its listener has to go along with it. Removal needs the
    // same stage and the same close function.
    this.addEventListener(Events.REMOVED_FROM_STAGE, () =>
      stage?.removeEventListener(Events.TOUCH_TAP, close),
    );
  }

  override initData(): void {
    const { grade, jade } = App.godScript.polySpiritInfo;
    this.descLab.text = Language.getString('godscript_8', grade);
    this.costItem.text = String(jade);
    // The 1 serves the icon alone; costItem shows the amount.
    [this.costIcon.data] = goodsList(`${StaticData.TID_JADE_ID},1`);
  }
}
