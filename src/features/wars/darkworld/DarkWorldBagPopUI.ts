/*
 * Shows one bag of the dark world's offer with its goods and price, and lets the player buy it
 * until it is marked as bought. The opener passes the bag's place in the list, and news about the
 * offers draws the window again.
 */
import { showPrice } from '#activities/BagRow';
import { buyBag, priceOf } from '#activities/bags';
import type { FunnyBagData } from '#activities/FunnyBagData';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, type DisplayObject, Events, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';

/** A bag for the way down, for real money. */
export class DarkWorldBagPopUI extends PopUI {
  declare rewardList: List;
  declare descLab: Label;
  declare buyBtn: Button;
  declare haveBugImg: DisplayObject;
  private readonly goods = new ArrayCollection<GoodsInfo>([]);
  private index = 0;

  protected override draw(index = 0): void {
    this.index = index;
    const { bag } = this;
    // The opener passes -1 when every bag is bought, and the offer itself may be missing; either
    // way the window stays as it was.
    if (!bag) return;
    const price = priceOf(bag);
    const isBought = bag.status === BagStatus.DONE;
    this.goods.replaceAll(bag.getGoods());
    if (price) showPrice(this.buyBtn, price);
    showPart(this.buyBtn, !isBought);
    showPart(this.haveBugImg, isBought);
  }

  override initView(): void {
    this.rewardList.dataProvider = this.goods;
    this.descLab.text = Language.getString('public125');
  }

  override initEvent(): void {
    this.buyBtn.addEventListener(Events.TOUCH_TAP, () => this.bag && buyBag(this, this.bag));
    this.listen([GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE], this.redraw);
  }

  /**
   * Looked up afresh at each use, so a tap buys from the current list and not from the one that
   * was drawn.
   */
  private get bag(): FunnyBagData | undefined {
    return App.funny.darkWorldVo?.bagList[this.index];
  }
}
