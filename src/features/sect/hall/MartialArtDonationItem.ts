/*
 * Draws one gift with its gain, its cost and how often it can still be given today, and sends it
 * on a tap. It redraws when the day's gifts or the held goods change, because both affect the
 * button.
 */
import { App } from '#core/App';
import { enough } from '#core/goods/enough';
import { HELD_EVENTS } from '#core/goods/held';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { canPay } from '#widgets/dialogs/canPay';
import { MartialArtMsgProxy } from '../state/MartialArtMsgProxy.ts';
import { GIFTS, type Gift } from '../state/rules.ts';
import { isGiftDue } from './rules.ts';

/** A gift for the sect, by its number from 1 on. */
export class MartialArtDonationItem extends BaseItemRenderer<number> {
  declare gainLab: Label;
  declare leftLab: Label;
  declare costLine: CostLine;
  declare giveBtn: Button;

  override initEvent(): void {
    this.giveBtn.addEventListener(Events.TOUCH_TAP, this.__giveHandler, this);
    this.listen([GEvent.MARTIALT_DAY_FEAT, ...HELD_EVENTS], this.dataChanged);
  }

  private get gift(): Gift | undefined {
    // Number 1 is the first entry. A number without a gift gives undefined, and the row is then
    // left as it is.
    return GIFTS[this.data - 1];
  }

  override dataChanged(): void {
    const { gift } = this;
    if (!this.initFinish || !gift) return;
    // A gift without a count hasn't been given today; with 5 a day and 2 given, 3 are left.
    const left = gift.daily - (App.martialArt.gifts[this.data - 1] ?? 0);
    this.gainLab.text = Language.getString('sect_gift', gift.merit, gift.feats);
    this.leftLab.text = Language.getString('sect_gifts_left', left, gift.daily);
    this.costLine.cost = gift;
    // Only the daily limit disables the button. Lacking goods merely change its look, so a tap
    // still gets as far as canPay.
    this.giveBtn.enabled = left > 0;
    showDot(this.giveBtn, isGiftDue(this.data - 1));
    this.giveBtn.kind = enough(gift) ? 'smallPrimary' : 'small';
  }

  private __giveHandler(): void {
    const { gift } = this;
    if (gift && canPay(gift))
      sendOnce(this, () => MartialArtMsgProxy.donate(this.data - 1), GEvent.MARTIALT_DAY_FEAT);
  }
}
