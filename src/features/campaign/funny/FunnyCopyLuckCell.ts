/*
 * Draws one prize from a plain LuckCell, with no look at the lottery's state itself. The caller
 * decides what is lit, and a new LuckCell is needed to change the look.
 */
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { Language } from '#core/text/Language';
import type { DisplayObject, Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { BaseItemView } from '#widgets/goods/BaseItemView';

export interface LuckCell {
  goods: GoodsInfo;
  /** How many of it still lie there. */
  left: number;
  great: boolean;
  lit: boolean;
}

/** A prize of the lottery. What is gone fades. */
export class FunnyCopyLuckCell extends BaseItemRenderer<LuckCell> {
  declare item: BaseItemView;
  declare leftLab: Label;
  declare greatImg: DisplayObject;
  declare lightRect: DisplayObject;

  protected override draw(data: LuckCell): void {
    const { goods, left, great, lit } = data;
    this.item.data = goods;
    // A lit cell keeps its full strength even at 0 left, so a last piece just won shines while its
    // label already says that it is gone.
    this.item.alpha = left > 0 || lit ? 1 : 0.35;
    this.leftLab.text = left > 0 ? Language.getString('raids_left', left) : Language.getString('raids_gone');
    this.greatImg.visible = great;
    this.lightRect.visible = lit;
  }
}
