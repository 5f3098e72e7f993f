/*
 * Shows one exchange: the goods it takes, those it gives and how often it can still be done.
 * isExchangeable decides on the dot, while a tap runs its own checks, each with a text of its own,
 * and then sends the id of the bag.
 */
import type { FunnyBagData } from '#activities/FunnyBagData';
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import { App } from '#core/App';
import { gate, passes } from '#core/gates/passes';
import { heldCount } from '#core/goods/held';
import { sendOnce } from '#core/net/sendOnce';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import { isExchangeable } from './recycling.ts';

/** So many pieces of something, and what they become. */
export class PhysicalRecycleItem extends BaseItemRenderer<FunnyBagData | undefined> {
  declare goodsIcon: GoodsItemView;
  declare countLab: Label;
  declare moneyIcon: GoodsItemView;
  declare moneyLab: Label;
  declare leftLab: Label;
  declare recycleBtn: Button;

  get canUpgrade(): boolean {
    return !!this.data && isExchangeable(this.data);
  }

  override initEvent(): void {
    this.recycleBtn.addEventListener(Events.TOUCH_TAP, this.__recycleHandler, this);
  }

  override dataChanged(): void {
    const { data: bag, initFinish } = this;
    if (!initFinish || !bag) return;
    // Each side needs at least one entry, and only the first of each is used.
    const [taken] = bag.getConditionGoods();
    const [given] = bag.getGoods();
    const held = heldCount(taken.tid);
    // Holding just the needed count is enough: 5 of 5 gives Color.B, 4 of 5 gives Color.C.
    const color = held >= taken.count ? Color.B : Color.C;
    this.countLab.textFlow = Language.getFlow('holidayFunny12', color, held, taken.count);
    this.goodsIcon.data = taken;
    this.moneyIcon.data = given;
    this.moneyLab.text = given.name;
    // What the limit leaves: a totalGet of 10 and a haveGet of 3 show 7.
    this.leftLab.text = Language.getString('shop57', bag.totalGet - bag.haveGet);
    showDot(this.recycleBtn, this.canUpgrade);
  }

  private __recycleHandler(): void {
    const { data: bag } = this;
    // The argument true lets the check tell the player why he cannot take part.
    if (!bag || !App.funny.checkHoliDayRecycle(true)) return;
    const [taken] = bag.getConditionGoods();
    // The held count is read again here, as it may differ from the one that was drawn.
    const isOpen = passes(
      gate(() => !bag.isExhausted, 'holidayFunny13'),
      gate(() => heldCount(taken.tid) >= taken.count, 'imm22'),
    );
    if (isOpen) sendOnce(this, () => FunnyMsgProxy.sendReceiveReward(bag.id), GEvent.FUNNY_USER_UPDATE);
  }
}
