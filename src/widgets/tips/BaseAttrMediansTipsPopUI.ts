import {
  ArrayCollection,
  type Button,
  type Group,
  type Image,
  type Label,
  type List,
  type Scroller,
} from '#engine';
import { PopUI } from '../base/PopUI.ts';
import type { GoodsItemView } from '../goods/GoodsItemView.ts';

/**
 * Explains a kind of attribute pills: what one gives, how many were taken, and the goods that can be devoured for them.
 * `Vo` is the record that a subclass is opened with.
 */
export class BaseAttrMediansTipsPopUI<Vo = unknown> extends PopUI {
  declare headGroup: Group;
  declare titleImg: Image;
  declare goodsItem: GoodsItemView;
  declare nameLab: Label;
  declare useedLab: Label;
  declare haveLab: Label;
  declare attrGroup: Group;
  declare descLab: Label;
  declare attrsLab: Label;
  declare attrPreAdd: Label;
  declare descGroup: Group;
  declare descLab1: Label;
  declare condGroup: Group;
  declare condLabel: Label;
  declare bottomGroup: Group;
  declare useBtn: Button;
  declare allUseBtn: Button;
  declare scrollerList: Scroller;
  declare devourList: List;

  readonly devourdata = new ArrayCollection();
  protected _attrVo: Vo | undefined;

  protected override draw(record?: unknown, ..._more: unknown[]): void {
    if (record !== undefined) this._attrVo = record as Vo;
    if (this._attrVo === undefined) return;
    this.updateView();
    this.updateData();
  }

  override initView(): void {
    this.devourList.dataProvider = this.devourdata;
  }

  updateView(): void {
    this.goodsItem.data = null;
  }

  updateData(): void {}
}
