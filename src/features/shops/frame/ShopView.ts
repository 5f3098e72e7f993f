/*
 * Shows the goods of one stall on a shelf, with a button to buy all and, in the black market, one
 * to change the goods. The owner sets shopType, and drawing starts once the type is known and the
 * view is ready, whichever comes first. After that events redraw the shelf or only the part they
 * touch, and each request to the server goes through sendOnce.
 */
import { App } from '#core/App';
import { standing } from '#core/gates/standing';
import { HELD_EVENTS } from '#core/goods/held';
import { sendOnce } from '#core/net/sendOnce';
import { REFRESH_PRICE, ShopType } from '#core/shop/rules';
import { ShopGoodsInfo } from '#core/shop/ShopGoodsInfo';
import { ShopMsgProxy } from '#core/shop/ShopMsgProxy';
import { Color } from '#core/tables/Color';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Label, parseMarkup } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { Alert } from '#widgets/dialogs/Alert';
import { canPay } from '#widgets/dialogs/canPay';
import { showPart } from '#widgets/dialogs/showPart';
import { SHOP_EVENTS } from '#widgets/shop/ShopItemRenderer';
import type { ShopShelf } from '#widgets/shop/ShopShelf';
import { askBuyAll } from './buyAll.ts';

/** A stall whose goods lie on boards. That of the black market can be asked for others. */
export class ShopView extends BaseUI {
  declare shelf: ShopShelf;
  declare refreshGroup: DisplayObject;
  declare refreshBtn: Button;
  declare refreshTimesLab: Label;
  declare allGet: Button;
  declare emptyLab: DisplayObject;
  private type = 0;
  /** What the buttons below the shelf take. */
  private barHeight = 0;

  /**
   * May come before the view is ready. Then only the type is kept, and a later initData draws the
   * goods.
   */
  set shopType(type: number) {
    this.type = type;
    this.initData();
  }

  override initView(): void {
    // Has to be read before showAllGet first writes to shelf.bottom, or the skin's own value would
    // be lost.
    this.barHeight = Number(this.shelf.bottom) || 0;
  }

  override initEvent(): void {
    this.refreshBtn.addEventListener(Events.TOUCH_TAP, this.__refershTimeHandler, this);
    this.allGet.addEventListener(Events.TOUCH_TAP, this._allGetTips, this);
    this.listen([...SHOP_EVENTS, GEvent.SHOP_UPDATE, GEvent.REVOLVELIFE_UPDATE], this.updateData);
    this.listen([GEvent.MARTIALT_SHOP, GEvent.VIP_INFO_UPDATE], this.__updateRefreshTimes);
    this.listen(HELD_EVENTS, this.showAllGet);
  }

  override initData(): void {
    // A type of 0 means that no stall has been set yet.
    if (this.initFinish && this.type) this.updateData();
  }

  private updateData(): void {
    const goods = App.shop.goodsOnSale(this.type);
    this.shelf.show(goods, { offer: true });
    showPart(this.emptyLab, goods.length === 0);
    showPart(this.refreshGroup, this.type === ShopType.BLACK);
    this.showAllGet();
    this.__updateRefreshTimes();
  }

  private showAllGet(): void {
    const isLimited = App.shop.goodsOnSale(this.type).some(ShopGoodsInfo.isLimit);
    showPart(this.allGet, isLimited);
    // The shelf gives up room as long as either button is there, and otherwise reaches down to the
    // bottom.
    this.shelf.bottom = isLimited || this.type === ShopType.BLACK ? this.barHeight : 0;
  }

  /** The free changes that are left, of those that the VIP grade has. */
  private __updateRefreshTimes(): void {
    const { free, left } = freeRefreshes();
    const text = Language.getString('shop59', left > 0 ? Color.B : Color.C, left, free);
    this.refreshTimesLab.textFlow = parseMarkup(text);
  }

  private __refershTimeHandler(): void {
    const refresh = () => void sendOnce(this, () => ShopMsgProxy.sendBlackShopRefresh(true), SHOP_EVENTS);
    // Free changes go out at once. A paid one is confirmed first, and the money is checked only
    // after that, when it is about to be spent.
    if (freeRefreshes().left > 0) {
      refresh();
      return;
    }
    Alert.show(Language.getString('market_refresh', REFRESH_PRICE.count), null, null, () => {
      if (canPay(REFRESH_PRICE)) refresh();
    });
  }

  private _allGetTips(): void {
    askBuyAll(App.shop.goodsOnSale(this.type), () => {
      // Sends just the type of the shop; the goods gathered above serve for the question to the
      // player.
      sendOnce(this, () => ShopMsgProxy.sendVipShopOneKeyBuy(this.type), SHOP_EVENTS);
    });
  }
}

/**
 * The table is indexed by VIP grade, and without a table or an entry there are no free changes.
 * With 5 free and 7 used, left is 0 and not -2.
 */
function freeRefreshes(): { free: number; left: number } {
  const grades = App.config.getDataByName(ConfigConst.MAGIC_SHOP_FRESH_COUNT) ?? [];
  const free = grades[standing.vip()] ?? 0;
  return { free, left: Math.max(free - App.shop.refreshTimes, 0) };
}
