/*
 * Shows one letter with a check box and keeps the tick on the letter itself, not in the renderer.
 * A tap writes to the letter first and then tells the parent, whose listener adds up the ticked
 * letters.
 */
import { type CheckBox, type DisplayObject, Events } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import type { ChildVO } from '../raising/ChildVO.ts';

/** The letter of a child, to tick. */
export class ChildGoodsItem extends BaseItemRenderer<ChildVO> {
  declare item: GoodsItemView;
  declare checkBox: CheckBox;
  /** The child stands by. */
  declare tipImg: DisplayObject;

  override initEvent(): void {
    this.item.showEffect = false;
    this.checkBox.addEventListener(Events.CHANGE, this.__checkHandler, this);
  }

  override dataChanged(): void {
    const { data } = this;
    if (!this.initFinish || !data) return;
    this.item.data = data.goodsInfo;
    this.checkBox.selected = data.selected;
    this.tipImg.visible = data.position !== 0;
  }

  private __checkHandler(): void {
    const { data, checkBox } = this;
    // Box and letter already agree, so there is no change to pass on.
    if (data.selected === checkBox.selected) return;
    data.selected = checkBox.selected;
    this.parent?.dispatch(Events.CHANGE);
    this.dataChanged();
  }
}
