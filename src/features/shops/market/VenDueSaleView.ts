/*
 * Shows the player's own sales and opens the dialog for selling more. Opening the tab asks the
 * server for the sales and draws what is already known; each later update event draws the whole
 * list again from the shared market record. The VIP gate is used twice, once for the look of the
 * button and once for the tap.
 */
import { App } from '#core/App';
import { vip } from '#core/gates/gates';
import { passes } from '#core/gates/passes';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, type DisplayObject, Events, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import { AuctionMsgProxy } from '../auction/AuctionMsgProxy.ts';
import { type Sale, Wanted } from '../auction/records.ts';

/** Whoever may sell something. */
const seller = () => vip(App.auction.vendueMinVip);

/** What the player sells, and the way to sell more. */
export class VenDueSaleView extends BaseUI {
  declare saleList: List;
  declare emptyLab: DisplayObject;
  declare sellBtn: Button;
  private readonly sales = new ArrayCollection<Sale>();

  override initView(): void {
    this.saleList.dataProvider = this.sales;
  }

  override initEvent(): void {
    this.sellBtn.addEventListener(Events.TOUCH_TAP, () => {
      if (passes(seller())) void App.ui.popupByName(UIConst.AUCTION, 'VenDueBagView');
    });
    this.listen([GEvent.VENDUE_SALE_UPDATE, GEvent.VIP_INFO_UPDATE], this.showSales);
    // News may have been missed while the connection was gone, so the sales are asked for again,
    // not just redrawn.
    this.listen(KsEvent.GAME_RECONNECTION, this.initData);
  }

  override initData(): void {
    AuctionMsgProxy.sendAuctionData(Wanted.SALES);
    this.showSales();
  }

  private showSales(): void {
    // What ends first stands on top. Object.values makes a new array, so sorting leaves the record
    // alone.
    const sales = Object.values(App.auction.vendueVo.saledict).sort((a, b) => a.endtime - b.endtime);
    this.sales.replaceAll(sales);
    showPart(this.emptyLab, !sales.length);
    // Only the look changes here, so the tap has to test the gate itself.
    this.sellBtn.skinState = seller().test() ? undefined : 'later';
    setScene(this, {
      name: Language.getString('trade_stall'),
      note: Language.getString('trade_on_sale'),
      value: sales.length,
      relic: 'bag',
      scale: 0.9,
    });
  }
}
