/*
 * Shows the lots of the war auction and places the player's bids. An update of the lots refills
 * the list, finds the chosen lot again by its id and sets the range of the count picker from it;
 * the labels, the scene and the button follow from that. A tap on the button checks the gates and
 * the purse before a bid goes out. The chosen lot and the picker's count are the state that these
 * steps share, so the lot has to be settled before anything is drawn.
 */
import { App } from '#core/App';
import { GoodsInfo } from '#core/data/GoodsInfo';
import { TemplateManager } from '#core/data/TemplateManager';
import { GObj } from '#core/GObj';
import { gate, passes } from '#core/gates/passes';
import { msgTip, toChars } from '#core/globals';
import { enough } from '#core/goods/enough';
import { HELD_EVENTS } from '#core/goods/held';
import { sendOnce } from '#core/net/sendOnce';
import { shieldPlace } from '#core/screens/shieldPlace';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { inTime } from '#core/time/inTime';
import { ArrayCollection, type Button, Events, type Label, type List } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import type { CountPicker } from '#widgets/dialogs/CountPicker';
import { canPay } from '#widgets/dialogs/canPay';
import { setScene } from '#widgets/figure/SceneView';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import { AuctionMsgProxy } from './AuctionMsgProxy.ts';
import { auctionGates, costOf, leads, leastBid, meantForPlayer, STEP } from './bidding.ts';
import { openRules } from './openRules.ts';
import { type Lot, WAR } from './records.ts';

/** The lots of an auction. The player chooses one, and how much to bid for it. */
export class AuctionView extends BaseUI {
  declare itemList: List;
  /** A tap on it tells what the chosen lot is, and who can wear it. */
  declare itemView: GoodsItemView;
  declare timeLabel: Label;
  declare lastPriceLabel: Label;
  declare countPicker: CountPicker;
  declare countLabel: Label;
  declare priceBtn: Button;
  declare helpBtn: Button;
  private readonly itemData = new ArrayCollection<Lot>();
  /** The lot that is bid for. Others may come and go around it. */
  private currVo: Lot | undefined;

  override initView(): void {
    this.itemList.dataProvider = this.itemData;
    this.countPicker.step = STEP;
    // Only the upper end gets a message; a count below the least is passed over in silence.
    this.countPicker.bounded = (wanted) => {
      if (wanted > this.countPicker.maxCount) msgTip(Language.getString('auction16'));
    };
  }

  override initEvent(): void {
    this.itemList.addEventListener(Events.CHANGE, this.choose, this);
    this.countPicker.addEventListener(Events.CHANGE, this.showBid, this);
    this.priceBtn.addEventListener(Events.TOUCH_TAP, this.__bidHandler, this);
    this.helpBtn.addEventListener(Events.TOUCH_TAP, openRules);
    this.listen(GEvent.AUCTION_UPDATE_DATA, this.initData);
    this.listen(KsEvent.HEARTBEAT, this.showTime);
    // The cost of a bid is measured against what the player holds, so its colour and the dot have
    // to follow when that changes.
    this.listen(HELD_EVENTS, this.showBid);
  }

  override initData(): void {
    this.showLots();
  }

  /** Bids are called for as soon as the auction opens. */
  private readonly showLots = inTime(this, () => {
    const lots = App.auction.getWarAuctionData();
    // Ids are compared, not positions or objects: an update brings new objects, perhaps in another
    // order. Before the first choice nothing matches, and the first lot is taken.
    const place = lots.findIndex(({ onlyid }) => onlyid === this.currVo?.onlyid);
    this.itemData.replaceAll(lots);
    this.itemList.selectedIndex = Math.max(place, 0);
    // The chosen lot is gone and the first one takes its place under the same button. A tap that
    // was meant for the old lot must not bid for the new one.
    if (this.currVo && place < 0) shieldPlace(this.priceBtn);
    this.choose();
  });

  private choose(): void {
    const lot = this.itemData.source[this.itemList.selectedIndex];
    // An empty list has nothing at index 0, so the last choice and its labels stay as they are.
    if (!lot) return;
    const isOther = lot.onlyid !== this.currVo?.onlyid;
    this.currVo = lot;
    const { countPicker } = this;
    // With a highest bid of 500 by somebody else this is 600; if the 500 are the player's own it
    // stays 500, and without bids it is the starting price.
    const least = leastBid(lot);
    // Somebody has bid more by now: nobody pays more than he has read.
    if (!isOther && countPicker.selectedCount < least) shieldPlace(this.priceBtn);
    countPicker.minCount = least;
    countPicker.maxCount = lot.itemMaxMoney ?? Number.POSITIVE_INFINITY;
    // A count that still suffices is kept: 700 stays when the highest bid becomes 550 and the
    // least 650. Once that bid is 700, the count moves up to 800.
    if (isOther || countPicker.selectedCount < least) countPicker.selectedCount = least;
    this.showLot(lot);
    this.showBid();
    this.showTime();
  }

  private showLot(lot: Lot): void {
    const { itemid, itemcount, mprice, lprice = 0, startprice = 0 } = lot;
    this.itemView.data = Object.assign(GObj.create(GoodsInfo), { tid: itemid, count: itemcount });
    const { name = '', icon } = TemplateManager.getGoodsTempsById(itemid) ?? {};
    // The leader is asked for first, since a lot he leads has a highest bid too and would
    // otherwise get the plainer note.
    setScene(this, {
      name,
      note: Language.getString(leads(lot) ? 'auction_leading' : mprice ? 'auction_highest' : 'auction_from'),
      value: mprice || startprice,
      relic: IconManager.getGoodsIconURL(icon),
      scale: 0.9,
    });
    this.lastPriceLabel.text = lprice
      ? Language.getString('auction07', lprice)
      : Language.getString('auction01');
  }

  private showBid(): void {
    const { currVo: lot } = this;
    const bid = this.countPicker.selectedCount;
    this.countLabel.text = toChars(bid);
    // A leader pays only the difference: going from 500 to 600 costs 100.
    this.countLabel.textColor = !lot || enough(costOf(lot, bid)) ? Color.G : Color.C;
    // The count equals the highest bid when the leader has not raised it yet, or when that bid has
    // reached the lot's maximum. __bidHandler refuses both.
    this.priceBtn.skinState = lot && bid === lot.mprice ? 'later' : undefined;
    showDot(this.priceBtn, !!lot && RedPointUtils.checkSingleAuction(lot));
  }

  private showTime(): void {
    const { currVo: lot } = this;
    const { number, left } = App.auction.stateOf(WAR);
    if (!number) {
      this.timeLabel.text = Language.getString('auction10');
      // The heartbeat does not run showBid, so a dot that was lit during the auction has to be put
      // out here when it closes.
      showDot(this.priceBtn, false);
    } else if (lot) {
      const time = DateUtil.formatDateBySec4(left - 1);
      this.timeLabel.text = Language.getString('auction08', time, lot.pcount ?? 0);
    }
  }

  private __bidHandler(): void {
    const { currVo: lot } = this;
    const bid = this.countPicker.selectedCount;
    // The purse is asked before the raise. A leader who has not raised has a cost of 0, so he
    // passes here and is told about the raise below.
    if (!passes(...auctionGates()) || !lot || !canPay(costOf(lot, bid))) return;
    const isRaise = gate(() => bid !== lot.mprice, 'auction11');
    if (!passes(isRaise, meantForPlayer(lot))) return;
    // Lot and bid are those of the tap, even if an update changes the choice later.
    const send = () => AuctionMsgProxy.sendAuctionRequst(1, bid, lot.onlyid);
    if (sendOnce(this, send, GEvent.AUCTION_UPDATE_DATA)) msgTip(Language.getString('auction12'));
  }
}
