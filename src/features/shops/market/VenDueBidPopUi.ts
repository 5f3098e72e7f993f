import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { sendOnce } from '#core/net/sendOnce';
import { shieldPlace } from '#core/screens/shieldPlace';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Label } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { TimeLabel } from '#widgets/base/TimeLabel';
import type { CountPicker } from '#widgets/dialogs/CountPicker';
import { canPay } from '#widgets/dialogs/canPay';
import { showPart } from '#widgets/dialogs/showPart';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import type { BaseItemView } from '#widgets/goods/BaseItemView';
import { AuctionMsgProxy } from '../auction/AuctionMsgProxy.ts';
import { MarketOp, type Sale } from '../auction/records.ts';
import { nextBid, stakeOf, stepOf } from './trade.ts';
import { tellOnTap, wareOf } from './wares.ts';

const ANSWERS = [GEvent.VENDUE_CODE_2, GEvent.VENDUE_BUY];

const jade = (count: number) => ({ tid: StaticData.TID_JADE_ID, count });

/** Asks how much to bid for goods on the market, or sells them at once for their fixed price. */
export class VenDueBidPopUi extends PopUI {
  declare titleLab: Label;
  declare itemView: BaseItemView;
  declare currLab: Label;
  declare timeLab: TimeLabel;
  declare bidGroup: DisplayObject;
  declare countPicker: CountPicker;
  declare bidBtn: Button;
  declare buyBtn: Button;
  private sale: Sale | undefined;

  protected override draw(sale?: Sale): void {
    const read = sale && sale.id === this.sale?.id ? this.countPicker.selectedCount : undefined;
    this.sale = sale;
    if (!sale) return;
    const goods = wareOf(sale);
    const least = nextBid(sale);
    this.titleLab.text = goods.name;
    this.itemView.data = goods;
    this.currLab.text = Language.getString(sale.curruser ? 'trade_highest' : 'trade_from', sale.currprice);
    this.timeLab.countTo(sale.endtime + 1, { over: 'vendue19' });
    // Who would bid the fixed price has the goods at once.
    showPart(this.bidGroup, least < sale.price);
    Object.assign(this.countPicker, {
      step: stepOf(sale.startprice),
      minCount: least,
      maxCount: Math.max(sale.price - 1, least),
    });
    this.buyBtn.label = Language.getString('trade_buy', sale.price);
    this.showBid();
    // Somebody has bid more by now: nobody pays more than he has read.
    if (read !== undefined && read !== this.countPicker.selectedCount) shieldPlace(this.bidBtn);
  }

  override initEvent(): void {
    this.countPicker.addEventListener(Events.CHANGE, this.showBid, this);
    this.bidBtn.addEventListener(Events.TOUCH_TAP, this.__bidHandler, this);
    this.buyBtn.addEventListener(Events.TOUCH_TAP, this.__buyHandler, this);
    tellOnTap(this.itemView);
    this.listen(GEvent.VENDUE_UPDATE, this.__pageHandler);
    this.listen(GEvent.VENDUE_CODE_2, this.__bidNewsHandler);
    this.listen(GEvent.VENDUE_BUY, ({ id }: Partial<Sale>) => {
      if (id === this.sale?.id) GObj.disposeObject(this);
    });
  }

  private showBid(): void {
    this.bidBtn.label = Language.getString('trade_bid', this.countPicker.selectedCount);
  }

  /** The goods as they stand now. Those that aren't on the page may have moved to another one. */
  private __pageHandler(): void {
    const sale = App.auction.vendueVo.auctiondict[this.sale?.id ?? 0];
    if (sale) this.preData(sale);
  }

  /** Whoever leads is done. The others see what it takes now, also for goods that aren't on the page. */
  private __bidNewsHandler({ id, curruser, currprice }: Partial<Sale>): void {
    const { sale } = this;
    if (!sale || id !== sale.id) return;
    if (String(curruser) === String(App.playerVo.uid)) GObj.disposeObject(this);
    else if (currprice) this.preData({ ...sale, curruser, currprice });
  }

  private __bidHandler(): void {
    const bid = this.countPicker.selectedCount;
    if (this.canPay(bid)) this.send(MarketOp.BID, bid);
  }

  private __buyHandler(): void {
    const { sale } = this;
    if (!sale || !this.canPay(sale.price)) return;
    withBagRoom([wareOf(sale)], () => this.send(MarketOp.BUY, sale.price));
  }

  /** Whoever leads has paid a part of it. */
  private canPay(price: number): boolean {
    return !!this.sale && canPay(jade(price - stakeOf(App.playerVo.uid, this.sale)));
  }

  private send(op: number, price: number): void {
    const { sale } = this;
    if (sale) sendOnce(this, () => AuctionMsgProxy.sendVendueData(op, sale.id, price), ANSWERS);
  }
}
