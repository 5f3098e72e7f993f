/*
 * Offers the items that fit one place of a merge and writes the chosen one to the shared fairy
 * manager. The place number given to draw decides which of the manager's two items is replaced and
 * which one limits the list. A change in the list just renames the button; confirming stores the
 * item, announces the place and closes the popup.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { msgTip } from '#core/globals';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { FairyStyleItem } from './FairyStyleItem.ts';

/** Chooses the item for one of the two places of a merge: of the same quality as the other one. */
export class FairySelectPopUI extends PopUI {
  declare itemList: List;
  declare sureBtn: Button;
  private place: 1 | 2 = 1;
  private readonly rows = new ArrayCollection<GoodsInfo>();

  protected override draw(place: 1 | 2): void {
    this.place = place;
    const { fairyManager } = App;
    // Read before the rows are replaced, so a redraw after a goods update keeps a choice that is
    // not yet confirmed. With no choice, the item in the place is taken.
    const chosen = (this.itemList.selectedItem as GoodsInfo | undefined) ?? this.present;
    const { other } = this;
    // With a quality 3 item in the other place, the remaining quality 3 items stay; with that
    // place empty, every item does. The filter makes a new array, so sorting leaves the manager's
    // own order alone.
    const items = fairyManager.items
      .filter((item) => item !== other && (!other || item.quality === other.quality))
      .sort((a, b) => fairyManager.sortByBag(a, b));
    // The flag sits on the item record itself, where FairyStyleItem reads it to let a locked item
    // stay checked.
    for (const item of items) item.selected = item === this.present;
    this.rows.replaceAll(items);
    // Found by id, not by record. An item that has gone gives -1, which selects nothing.
    this.itemList.selectedIndex = items.findIndex(({ id }) => id === chosen?.id);
    this.nameButton();
  }

  override initView(): void {
    this.itemList.itemRenderer = FairyStyleItem;
    this.itemList.dataProvider = this.rows;
  }

  override initEvent(): void {
    this.itemList.addEventListener(Events.CHANGE, this.nameButton, this);
    this.sureBtn.addEventListener(Events.TOUCH_TAP, this.__sureHandler, this);
    this.listen(GEvent.GOODS_UPDATE, this.redraw);
  }

  /** What lies there now. */
  private get present(): GoodsInfo | null {
    const { leftGoodsInfo, rightGoodsInfo } = App.fairyManager;
    return this.place === 1 ? leftGoodsInfo : rightGoodsInfo;
  }

  private get other(): GoodsInfo | null {
    const { leftGoodsInfo, rightGoodsInfo } = App.fairyManager;
    return this.place === 1 ? rightGoodsInfo : leftGoodsInfo;
  }

  /** The same item again leaves its place. */
  private nameButton(): void {
    const leaves = !!this.present && this.itemList.selectedItem === this.present;
    this.sureBtn.label = Language.getString(leaves ? 'seats_leave' : '7');
    this.sureBtn.skinState = this.itemList.selectedItem ? undefined : 'later';
  }

  private __sureHandler(): void {
    const { fairyManager } = App;
    const item = this.itemList.selectedItem as GoodsInfo | undefined;
    if (!item) {
      msgTip(Language.getString(this.place === 1 ? 'fairy_19' : 'fairy_20'));
      return;
    }
    if (this.place === 1) fairyManager.leftGoodsInfo = item;
    else fairyManager.rightGoodsInfo = item;
    DispatcherManager.dispatch(GEvent.FAIRY_MERGE_SELECT, this.place);
    this.dispose();
  }
}
