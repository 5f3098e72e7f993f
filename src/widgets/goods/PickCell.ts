import type { GoodsInfo } from '#core/data/GoodsInfo';
import { type CheckBox, Events, type Label } from '#engine';
import { BaseItemRenderer } from '../base/BaseItemRenderer.ts';
import type { GoodsItemView } from './GoodsItemView.ts';

/** Goods that can be ticked. */
export interface Pickable {
  goods: GoodsInfo;
  picked: boolean;
  /** The player has tapped the box. */
  pick(): void;
}

/** Goods with a box to tick. A tap on the goods themselves opens their details and ticks nothing. */
export class PickCell<T extends Pickable = Pickable> extends BaseItemRenderer<T> {
  declare item: GoodsItemView;
  declare nameLab: Label;
  declare pickBox: CheckBox;

  override initEvent(): void {
    this.pickBox.autoToggle = false;
    this.pickBox.addEventListener(Events.TOUCH_TAP, () => this.data?.pick());
  }

  protected override draw(data: T): void {
    const { goods, picked } = data;
    this.item.data = goods;
    this.nameLab.text = goods.templateInfo?.name ?? '';
    this.pickBox.selected = picked;
  }
}
