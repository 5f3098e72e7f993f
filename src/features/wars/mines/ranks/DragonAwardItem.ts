/*
 * Draws an icon and today's amount for one kind of goods, and opens the details of the goods on a
 * tap. draw stores the id that the tap handler reads later, so after a row is given other goods, a
 * tap shows the latest ones.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { NumberUtil } from '#core/text/NumberUtil';
import { Events, type Image, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';

/** Goods that the mines bring, with how much of them has come today. */
export class DragonAwardItem extends BaseItemRenderer<GoodsInfo> {
  declare icon: Image;
  declare label: Label;
  goodsTid = 0;

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, () => App.goods.showGoodsDetailsTid(this.goodsTid));
  }

  protected override draw(data: GoodsInfo): void {
    this.goodsTid = data.tid;
    this.icon.source = App.goods.getIconFromType(this.goodsTid);
    this.label.text = NumberUtil.goodsCount(App.dragon.getProfileByTid(this.goodsTid));
  }
}
