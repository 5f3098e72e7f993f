/*
 * Draws one raised thing as its goods with a level below, and opens the details of those goods on
 * a tap. Drawing stores the goods number in tid, which the tap reads later, so a row that gets new
 * data tells of the new goods.
 */
import { App } from '#core/App';
import { goodsList } from '#core/data/goodsList';
import type { UpgradeTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import { Events, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';

export interface LevelGoods {
  temp: UpgradeTemp;
  lv: number;
}

/** Something that another player has raised, shown by the goods that it began as. A tap tells of them. */
export class xwItemRender extends BaseItemRenderer<LevelGoods> {
  declare item: GoodsItemView;
  declare levelLab: Label;
  private tid = 0;

  override initView(): void {
    // The goods view takes no touches itself, so that the tap belongs to the whole row.
    this.item.touchEnabled = this.item.touchChildren = false;
  }

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, () => App.goods.showGoodsDetailsTid(this.tid), this);
  }

  protected override draw(data: LevelGoods): void {
    const { temp, lv } = data;
    // parseInt stops at the first character that isn't a digit: a cost of '1203,5' gives 1203, and
    // the goods are then asked for as '1203,1'.
    this.tid = Number.parseInt(String(temp.cost), 10);
    this.item.data = goodsList(`${this.tid},1`)[0];
    this.levelLab.text = Language.getString('store134', lv);
  }
}
