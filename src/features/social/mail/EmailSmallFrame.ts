/*
 * Shows a single mail and keeps up with it while it is open. `draw` keeps the mail, asks for its
 * details if they are not known and paints what is there. The answer is merged into the same
 * `Email` object, so `update` only has to read it again when an event comes. Once that mail is
 * deleted, the popup disposes of itself.
 */
import { GObj } from '#core/GObj';
import { GEvent } from '#core/tables/GEvent';
import { DateUtil } from '#core/text/DateUtil';
import { ArrayCollection, type Button, type DisplayObject, Events, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import type { Email } from './EmailManager.ts';
import { EmailMsgProxy } from './EmailMsgProxy.ts';
import { claimMail, goodsOf, titleOf, wordsOf } from './mails.ts';

/** A mail to be read. */
export class EmailSmallFrame extends PopUI {
  declare titleLab: Label;
  declare timeLab: Label;
  declare wordsLab: Label;
  declare goodsList: List;
  declare receiveBtn: Button;
  declare receivedImg: DisplayObject;
  private email: Email | null = null;

  protected override draw(email: Email): void {
    this.email = email;
    if (!email.requested) EmailMsgProxy.requestEmailDetal(email.eid);
    this.update();
  }

  private update(): void {
    const { email } = this;
    if (!email) return;
    const goods = goodsOf(email);
    this.titleLab.textFlow = titleOf(email);
    this.timeLab.text = DateUtil.formatDateBySec(email.time);
    this.wordsLab.textFlow = wordsOf(email);
    this.goodsList.dataProvider = new ArrayCollection(goods);
    showPart(this.goodsList, goods.length > 0);
    showPart(this.receiveBtn, email.hasannex);
    // The mark needs goods as well: a mail that never had any has `hasannex` false too, and shows
    // neither button nor mark.
    showPart(this.receivedImg, !email.hasannex && goods.length > 0);
  }

  override initEvent(): void {
    this.receiveBtn.addEventListener(Events.TOUCH_TAP, () => this.email && claimMail(this, this.email));
    this.listen([GEvent.EMAIL_DETAIL_UPDATE, GEvent.EMAIL_LIST_UPDATE], this.update);
    this.listen(GEvent.DELETE_EMAIL, (eids: readonly number[]) => {
      if (this.email && eids.includes(this.email.eid)) GObj.disposeObject(this);
    });
  }
}
