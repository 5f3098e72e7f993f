/*
 * Shows one child in the list of those to choose from, with a box to tick. The tick is written
 * into the shared `ChildChoice` and announced on the list, where the window unticks the others and
 * refreshes the rows. A child that already trains is marked but can still be ticked; the window
 * refuses it later.
 */
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { type CheckBox, type DisplayObject, Events, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showPart } from '#widgets/dialogs/showPart';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import { childSight, isTraining } from './childSight.ts';

export interface ChildChoice {
  goodsInfo: GoodsInfo;
  /** The kind of child. */
  subType: number;
  selected: boolean;
}

/** A child that can be sent to train, by its card. */
export class ChildChooseGoodsItem extends BaseItemRenderer<ChildChoice> {
  declare item: GoodsItemView;
  declare nameLab: Label;
  declare checkBox: CheckBox;
  /** It trains already. */
  declare tipImg: DisplayObject;

  override initEvent(): void {
    this.checkBox.addEventListener(Events.CHANGE, this.__checkHandler, this);
  }

  override dataChanged(): void {
    const { data } = this;
    // Data may come before the parts of the row exist.
    if (!this.initFinish || !data) return;
    this.item.data = data.goodsInfo;
    this.nameLab.text = childSight(data.subType).name;
    this.checkBox.selected = data.selected;
    showPart(this.tipImg, isTraining(data.subType));
  }

  private __checkHandler(): void {
    const { data, checkBox } = this;
    // Stops a change that only repeats the data, such as one caused by `dataChanged` setting the
    // box.
    if (data.selected === checkBox.selected) return;
    data.selected = checkBox.selected;
    this.parent?.dispatch(Events.CHANGE, data);
  }
}
