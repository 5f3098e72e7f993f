/*
 * Lets the player pick goods from the bag, set a lowest and a fixed price, and put them up for
 * sale. The filter and updates of the bag lead to `showGoods`, which refills the list and calls
 * `choose`; that loads prices through `initInfo` only when the goods are different ones. Each
 * change of a picker goes through `boundPrices`, which keeps the two prices in order. The button
 * then sends whatever the pickers hold.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { vip } from '#core/gates/gates';
import { passes } from '#core/gates/passes';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { shieldPlace } from '#core/screens/shieldPlace';
import { GEvent } from '#core/tables/GEvent';
import type { VendueTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, type DisplayObject, Events, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { CountPicker } from '#widgets/dialogs/CountPicker';
import { showPart } from '#widgets/dialogs/showPart';
import type { BaseItemView } from '#widgets/goods/BaseItemView';
import { AuctionMsgProxy } from '../auction/AuctionMsgProxy.ts';
import { MarketOp, type Sellable, Wanted } from '../auction/records.ts';
import type { TradeFilter } from './TradeFilter.ts';
import { MOST_PRICE, stepOf } from './trade.ts';
import { tellOnTap, wareOf } from './wares.ts';

const DAY = 24;

/** Puts goods of the player on the market: from which price on, and for how much at once. */
export class VenDueBagView extends PopUI {
  declare tradeFilter: TradeFilter;
  declare goodsList: List;
  declare noLab: DisplayObject;
  declare chosenGroup: DisplayObject;
  declare itemView: BaseItemView;
  declare nameLab: Label;
  declare descLab: Label;
  /** The lowest price, and the fixed one. */
  declare lowerPicker: CountPicker;
  declare fixPicker: CountPicker;
  declare putawayBtn: Button;
  private readonly goodsData = new ArrayCollection<Sellable>();
  /**
   * The goods that the prices belong to and that the button sells. It is compared by id, as an
   * update may bring new objects for the same goods.
   */
  private vendueBagInfo: Sellable | undefined;
  private venTemp: VendueTemp | undefined;

  override initView(): void {
    this.goodsList.dataProvider = this.goodsData;
  }

  override initEvent(): void {
    this.tradeFilter.addEventListener(Events.CHANGE, this.showGoods, this);
    this.goodsList.addEventListener(Events.CHANGE, this.choose, this);
    for (const picker of [this.lowerPicker, this.fixPicker])
      picker.addEventListener(Events.CHANGE, this.boundPrices, this);
    // Called with the amount that a picker had to refuse, to tell the player why.
    this.lowerPicker.bounded = (wanted) => this.lowerBounded(wanted);
    this.fixPicker.bounded = (wanted) => this.fixBounded(wanted);
    this.putawayBtn.addEventListener(Events.TOUCH_TAP, this.__putawayHandler, this);
    tellOnTap(this.itemView);
    this.listen(GEvent.VENDUE_BAG_UPDATE, this.__bagHandler);
  }

  /**
   * Asks for the player's sales and shows the goods already known; a later update of the bag
   * refreshes the list.
   */
  override initData(): void {
    AuctionMsgProxy.sendAuctionData(Wanted.SALES);
    this.showGoods();
  }

  /** The choice stays with its goods. Once they are sold, those in their place are next. */
  private showGoods(): void {
    const goods = App.auction.getVendueBagListByType(this.tradeFilter.category);
    const place = goods.findIndex(({ id }) => id === this.vendueBagInfo?.id);
    // Read before the list is refilled. If the last of five is sold, 4 becomes 3, the new last
    // one; if the third is sold, 2 stays and points to the one that followed.
    const last = Math.min(this.goodsList.selectedIndex, goods.length - 1);
    this.goodsData.replaceAll(goods);
    // With no goods left this is 0, where the list holds nothing, so `choose` clears the choice.
    this.goodsList.selectedIndex = place >= 0 ? place : Math.max(last, 0);
    showPart(this.noLab, !goods.length);
    showPart(this.chosenGroup, goods.length > 0);
    this.choose();
  }

  private __bagHandler(): void {
    // Kept from before, because `showGoods` replaces the choice.
    const { vendueBagInfo: chosen } = this;
    this.showGoods();
    // The button would now sell other goods than a moment ago, so its place is shielded against a
    // tap meant for the old ones.
    if (chosen && chosen.id !== this.vendueBagInfo?.id) shieldPlace(this.putawayBtn);
  }

  private choose(): void {
    const goods = this.goodsData.source[this.goodsList.selectedIndex];
    // The same goods after a refresh keep the prices that the player has already set.
    const isOther = goods?.id !== this.vendueBagInfo?.id;
    this.vendueBagInfo = goods;
    if (goods && isOther) this.initInfo(goods);
  }

  private initInfo(goods: Sellable): void {
    const ware = wareOf(goods);
    this.itemView.data = ware;
    this.nameLab.text = ware.name;
    const temp = TemplateManager.vendueTempCate.getVendueTempByTId(goods.vid);
    if (!temp) return;
    // Set before the pickers, since `boundPrices` takes its limits from here.
    this.venTemp = temp;
    const { minPrice, onePrice, time } = temp;
    // Bounds first: a price stays within those that it finds.
    Object.assign(this.lowerPicker, { minCount: 1, maxCount: onePrice, step: stepOf(minPrice) });
    // No upper bound here; `boundPrices` holds the price down to `MOST_PRICE` instead.
    Object.assign(this.fixPicker, {
      minCount: 1,
      maxCount: Number.POSITIVE_INFINITY,
      step: stepOf(minPrice),
    });
    // The fixed price comes first, as it is the upper bound of the lowest one.
    this.fixPicker.selectedCount = onePrice;
    this.lowerPicker.selectedCount = minPrice;
    this.boundPrices();
    this.descLab.text = Language.getString('vendue31', duration(time));
  }

  // Prices

  /** Neither price may pass the other one. */
  private boundPrices(): void {
    const { lowerPicker, fixPicker, venTemp } = this;
    if (!venTemp) return;
    // As a bound of the picker it would stand beside each price.
    if (fixPicker.selectedCount > MOST_PRICE) fixPicker.selectedCount = MOST_PRICE;
    // With a minimum of 10, a fixed price from 100, and 120 and 150 chosen, the lowest price may
    // run from 10 to 150 and the fixed one from 120 up. The cap above comes first so that it also
    // limits the lowest price.
    lowerPicker.minCount = venTemp.minPrice;
    lowerPicker.maxCount = fixPicker.selectedCount;
    fixPicker.minCount = Math.max(lowerPicker.selectedCount, venTemp.onePrice);
  }

  private lowerBounded(wanted: number): void {
    // At or under the minimum the price was too low; any other refusal means that it ran into the
    // fixed price.
    msgTip(Language.getString(wanted <= (this.venTemp?.minPrice ?? 0) ? 'vendue27' : 'vendue25'));
  }

  private fixBounded(wanted: number): void {
    // The lowest price is checked first, so its message wins when the wanted amount is under both
    // limits.
    if (wanted < this.lowerPicker.selectedCount) msgTip(Language.getString('vendue26'));
    else if (wanted < (this.venTemp?.onePrice ?? 0)) msgTip(Language.getString('vendue33'));
  }

  private __putawayHandler(): void {
    const { vendueBagInfo: goods, lowerPicker, fixPicker } = this;
    if (!goods || !passes(vip(App.auction.vendueMinVip))) return;
    // Reads the prices when it is called, not when it is made.
    const send = () =>
      AuctionMsgProxy.sendVendueData(
        MarketOp.SELL,
        goods.id,
        lowerPicker.selectedCount,
        fixPicker.selectedCount,
      );
    sendOnce(this, send, GEvent.VENDUE_BAG_UPDATE);
  }
}

/** Hours as days and what is left of them. */
function duration(hours: number): string {
  // 30 hours give 1 day and 6 hours. A part that is 0 is dropped, so 48 hours show only days.
  const [days, rest] = [Math.floor(hours / DAY), hours % DAY];
  const parts = [
    days && Language.getString('public023', days),
    rest && Language.getString('public064', rest),
  ];
  return parts.filter(Boolean).join('');
}
