/*
 * Lets the player choose how many of a stack to sell, shows the gold for them, and sends the sale.
 * `GoodsDetailsFrame` sets `goods`, also after each change in the bag; the picker's changes only
 * update the price. A tap reads the picker, asks first if the goods are precious, and then sends.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { GOODS_TAKEN } from '#core/goods/held';
import { sendOnce } from '#core/net/sendOnce';
import { shieldPlace } from '#core/screens/shieldPlace';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { type Button, Events, type Label } from '#engine';
import { BaseUI } from '../../base/BaseUI.ts';
import { IconManager } from '../../base/IconManager.ts';
import type { ImageIcon } from '../../base/ImageIcon.ts';
import { Alert } from '../../dialogs/Alert.ts';
import type { CountPicker } from '../../dialogs/CountPicker.ts';
import { showPart } from '../../dialogs/showPart.ts';

/** From this quality on the player is asked before a sale. */
const PRECIOUS = GoodsQuality.QUALITY_5;

/** Sells goods out of the bag: how many, and for how much. */
export class SellView extends BaseUI {
  declare countPicker: CountPicker;
  declare moneyIcon: ImageIcon;
  declare moneyLab: Label;
  declare sellBtn: Button;
  private stack: GoodsInfo | null = null;

  /** The same stack again takes its new count. */
  set goods(stack: GoodsInfo) {
    // Some were sold: whoever taps on doesn't sell the others, too.
    if (stack === this.stack && stack.count < this.countPicker.maxCount) shieldPlace(this.sellBtn);
    this.stack = stack;
    // Must come after the check above, which needs the old count: 7 left of 10 shields the button,
    // but 12 after 10 doesn't.
    this.countPicker.maxCount = stack.count;
    showPart(this.countPicker, stack.count > 1);
    this.updatePrice();
  }

  override initView(): void {
    this.moneyIcon.source = IconManager.getSmallIcon(StaticData.TID_GOLD_ID);
  }

  override initEvent(): void {
    this.countPicker.addEventListener(Events.CHANGE, this.updatePrice, this);
    this.sellBtn.addEventListener(Events.TOUCH_TAP, this.__sellHandler, this);
  }

  private updatePrice(): void {
    // No stack or no price gives 0. At 250 apiece, 3 picked show 750.
    const price = this.stack?.templateInfo?.revGold ?? 0;
    this.moneyLab.text = NumberUtil.grouped(price * this.countPicker.selectedCount);
  }

  private __sellHandler(): void {
    const { stack } = this;
    if (!stack) return;
    // Read once, before the question, so that the sale sends the very count that the player agreed
    // to.
    const count = this.countPicker.selectedCount;
    const sell = () => {
      const { sellGoods } = Outgoing.GoodsMsgProxy;
      sendOnce(this, () => App.socket.sendArgs(sellGoods, stack.id, count), GOODS_TAKEN);
    };
    // `QUALITY_5` itself already asks; only lower qualities sell at once.
    if (stack.quality < PRECIOUS) sell();
    else Alert.show(Language.getString('goods_sell_sure', stack.name, count), null, null, sell);
  }
}
