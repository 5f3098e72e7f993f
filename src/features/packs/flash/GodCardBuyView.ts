/*
 * Shows a single bag with its goods, its price and the former price, or a tip in their place once
 * it is bought. initData hands the record from App.funny to the page, and draw then picks the bag
 * that fits the player. The bag field remembers what the last draw showed, and from it draw tells
 * a purchase made while the page was open.
 */
import { ActivityPage } from '#activities/ActivityPage';
import { showPrice } from '#activities/BagRow';
import { buyBag, isOnSale, priceOf } from '#activities/bags';
import type { FunnyBagData } from '#activities/FunnyBagData';
import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Label } from '#engine';
import { TolvaneUtil } from '#platform/game/TolvaneUtil';
import { showPart } from '#widgets/dialogs/showPart';
import type { PreviewList } from '#widgets/gifts/PreviewList';

/** The tab of the reward hall with the time cards. */
const TIME_CARDS = 10;

/** One pack with time cards, for less than they cost together. */
export class GodCardBuyView extends ActivityPage {
  declare goodsList: PreviewList;
  declare lastMoney: Label;
  declare buyBtn: Button;
  declare boughtTip: DisplayObject;
  protected override readonly time = { until: 'endTime', left: 'revelry18', over: 'public035' } as const;
  private bag: FunnyBagData | null = null;

  override initEvent(): void {
    super.initEvent();
    // The bag is looked up at the tap, not when the listener is added, so the button buys what the
    // last draw showed.
    this.buyBtn.addEventListener(Events.TOUCH_TAP, () => this.bag && buyBag(this, this.bag));
    this.listen(GEvent.RECHARGE_CARD_UPDATE, this.initData);
  }

  override initData(): void {
    this.funnyData = App.funny.godCardBuyVo;
  }

  /** The other pack is for other players. */
  protected override offersOf(): readonly FunnyBagData[] {
    // Once either pack is bought nothing is on offer any more.
    const { godCardBuy } = App.funny;
    return godCardBuy && !App.funny.isGetGodCardBuy() ? [godCardBuy] : [];
  }

  protected override draw(): void {
    // This has to be read before the bag and the tip are set anew below. On the first draw the bag
    // is still null, so a player who bought earlier and opens the page again is not sent on to the
    // reward hall.
    const wasOpen = this.bag && !this.boughtTip.visible;
    this.bag = App.funny.godCardBuy ?? this.bag;
    const { bag } = this;
    const price = bag && priceOf(bag);
    if (!bag || !price || !('money' in price)) return;
    const bought = App.funny.isGetGodCardBuy();
    const money = (amount: number | string) => TolvaneUtil.moneyText(amount);
    this.goodsList.goods = bag.getGoods();
    showPrice(this.buyBtn, price);
    const former = bag.conditionList[0]?.p2 ?? 0;
    this.lastMoney.text = Language.getString('packs_former', money(former));
    showPart(this.buyBtn, !bought && isOnSale(bag));
    showPart(this.lastMoney, !bought && former > 0);
    showPart(this.boughtTip, bought);
    // The cards wait with the jade of today.
    if (bought && wasOpen) SwitchHelps.openRewardHall(TIME_CARDS);
  }
}
