/*
 * Draws one gift of the altar and sends it when its button is tapped. The row's data is just a
 * place in `GIFTS`; the price, the worth and the daily limit come from there, and today's count
 * comes from the family info. Nothing is counted down here: the remaining number changes when the
 * row is redrawn from updated info.
 */
import { App } from '#core/App';
import { shortOf } from '#core/goods/enough';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { type Button, Events, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { canPay } from '#widgets/dialogs/canPay';
import { FamilyMsgProxy } from '../state/FamilyMsgProxy.ts';
import { GIFTS, worthTo } from '../state/rules.ts';

/** Something to lay on the altar, by its place in `GIFTS`. */
export class GiftItem extends BaseItemRenderer<number> {
  declare iconImg: ImageIcon;
  declare worthLab: Label;
  declare leftLab: Label;
  declare moneyImg: ImageIcon;
  declare priceLab: Label;
  declare giveBtn: Button;

  override initEvent(): void {
    this.giveBtn.addEventListener(Events.TOUCH_TAP, this.__giveHandler, this);
  }

  override dataChanged(): void {
    // Place 0 is a valid gift, so the test is for undefined and not for a falsy value.
    if (!this.initFinish || this.data === undefined) return;
    const gift = GIFTS[this.data];
    const { grade, gifts } = App.family.info;
    // A gift without a count has not been given today. With a limit of 5 and 2 given, 3 are left;
    // at 0 the button is disabled.
    const left = gift.daily - (gifts[this.data] ?? 0);
    this.iconImg.source = IconManager.getSmallIcon(gift.tid);
    this.worthLab.text = Language.getString('family_gift_worth', worthTo(grade, gift.worth));
    this.leftLab.text = Language.getString('family_gift_left', left, gift.daily);
    this.moneyImg.source = IconManager.getSmallIcon(gift.tid);
    this.priceLab.text = NumberUtil.goodsCount(gift.count);
    this.giveBtn.kind = this.data ? 'gold' : 'smallPrimary';
    this.giveBtn.enabled = left > 0;
    // Coins are there to be given; whatever else is laid down is a choice.
    showDot(this.giveBtn, this.data === 0 && left > 0 && !shortOf(gift));
  }

  private __giveHandler(): void {
    // The place is read at the tap, so the request below keeps this gift even if the row is given
    // other data meanwhile.
    const { data } = this;
    if (canPay(GIFTS[data])) sendOnce(this, () => FamilyMsgProxy.sendGift(data), GEvent.FAMILY_INFO_UPDATE);
  }
}
