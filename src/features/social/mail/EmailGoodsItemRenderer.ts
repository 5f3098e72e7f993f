/*
 * Shows a mail as a row with its title, time and goods. The row is drawn from what is known, asks
 * the server for the details if that has not been done, and is drawn again when they arrive. A tap
 * claims the goods or opens the mail, depending on where it lands.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Image,
  type Label,
  type List,
  type TouchEvent,
} from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showPart } from '#widgets/dialogs/showPart';
import type { Email } from './EmailManager.ts';
import { EmailMsgProxy } from './EmailMsgProxy.ts';
import { EmailSmallFrame } from './EmailSmallFrame.ts';
import { claimMail, goodsOf, titleOf } from './mails.ts';

const SEALED = 'email_json.email_img1_png';
const OPENED = 'email_json.email_img3_png';

/** A mail in the list, with what it holds. A tap opens it. */
export class EmailGoodsItemRenderer extends BaseItemRenderer<Email | undefined> {
  declare stateImg: Image;
  declare titleLab: Label;
  declare timeLab: Label;
  declare goodsList: List;
  declare receiveBtn: Button;
  declare receivedImg: DisplayObject;

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, this.__tapHandler, this);
    // One update can name several mails, and each row looks for its own among them.
    this.listen(GEvent.EMAIL_DETAIL_UPDATE, (eids: readonly number[]) => {
      if (this.data && eids.includes(this.data.eid)) this.draw(this.data);
    });
  }

  override dataChanged(): void {
    const { data: email } = this;
    if (!this.initFinish || !email) return;
    this.draw(email);
    // Rows are given new data again and again as the list changes, so the mark on the mail keeps
    // the details from being asked for each time.
    if (!email.requested) EmailMsgProxy.requestEmailDetal(email.eid);
  }

  protected override draw(email: Email): void {
    const goods = goodsOf(email);
    this.titleLab.textFlow = titleOf(email);
    this.timeLab.text = DateUtil.formatDateBySec(email.time);
    // Sealed as long as there is something to claim, whether or not the mail was opened.
    this.stateImg.source = email.hasannex ? SEALED : OPENED;
    this.goodsList.dataProvider = new ArrayCollection(goods);
    showPart(this.receiveBtn, email.hasannex);
    // A mail shows the button while goods wait, the mark once they are taken, and neither if it
    // holds none.
    showPart(this.receivedImg, !email.hasannex && goods.length > 0);
  }

  private __tapHandler({ target }: TouchEvent): void {
    // Taps on the goods are left to the goods list and don't open the mail.
    if (!this.data || this.goodsList.contains(target)) return;
    // The button lies inside the row, so its taps arrive here too and must be told apart from
    // those that open the mail.
    if (this.receiveBtn.contains(target)) claimMail(this, this.data);
    else App.ui.popup(UIConst.EMAIL, EmailSmallFrame, this.data);
  }
}
