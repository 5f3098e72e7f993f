/*
 * Lists the random attributes of one item chosen for a merge, to be ticked by the rows. The locks
 * themselves are kept in the manager, and FAIRY_ATTR_LOCK brings the text with count and price up
 * to date. The button merely closes the window.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { GEvent } from '#core/tables/GEvent';
import { PlayerAttribute } from '#core/tables/PlayerAttribute';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type Label, type List } from '#engine';
import { HtmlUtil } from '#widgets/base/HtmlUtil';
import { PopUI } from '#widgets/base/PopUI';
import { FaiyLockItem, type Lockable } from './FaiyLockItem.ts';
import { idsOf } from './merging.ts';

/** Chooses the attributes of an item that a merge keeps. They count as soon as they are ticked. */
export class FairyLockAttrPopUI extends PopUI {
  declare descLabel: Label;
  declare itemList: List;
  declare sureBtn: Button;
  private item: GoodsInfo | null = null;

  protected override draw(item: GoodsInfo, place: number): void {
    Object.assign(this, { item, place });
    const rows = idsOf(item.p5).map((aid): Lockable => ({ aid, goodsInfo: item, ctype: place }));
    this.itemList.dataProvider = new ArrayCollection(rows);
    this.describe();
  }

  override initView(): void {
    this.itemList.itemRenderer = FaiyLockItem;
  }

  override initEvent(): void {
    this.sureBtn.addEventListener(Events.TOUCH_TAP, this.__closeHandler, this);
    this.listen(GEvent.FAIRY_ATTR_LOCK, this.describe);
  }

  private describe(): void {
    // The event can find no item here until draw has set one.
    if (!this.item) return;
    const { fairyManager } = App;
    const { id, quality } = this.item;
    // The first number counts the locks of this item alone, the price those of both: with two here
    // and one on the other item, it shows 2 and the price for three.
    const text = Language.getString(
      'fairy_14',
      fairyManager.getCountByTid(id),
      fairyManager.getCost(),
      PlayerAttribute.QUA_NAME[quality] ?? '',
      fairyManager.getItemCount(quality),
    );
    this.descLabel.textFlow = HtmlUtil.getHtmlFlow(text);
  }
}
