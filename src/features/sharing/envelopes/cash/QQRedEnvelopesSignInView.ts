/*
 * Lays out the envelopes of the days and runs the button below them, which either opens today's
 * envelope or asks for the cash. Label, look and tap all rest on the getters opensToday and
 * refusal, so the button does what it announces. Nothing is cached: each event runs initData again
 * on the shared record.
 */
import { App } from '#core/App';
import { standing } from '#core/gates/standing';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type Label, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { Cash, CashOp, QQRedBagMsgProxy } from './QQRedBagMsgProxy.ts';
import { QQRedEnvelopesItem } from './QQRedEnvelopesItem.ts';
import { DAYS, inYuan, isOpened, whyNotToday } from './rules.ts';

/** The least amount has a button of its own wording. */
const LEAST = '0.03';

/** An envelope for each of the first days, and what they hold together. */
export class QQRedEnvelopesSignInView extends BaseUI {
  declare firstList: List;
  declare secondList: List;
  declare totalLab: Label;
  declare getBtn: Button;

  override initView(): void {
    this.firstList.dataProvider = new ArrayCollection([0, 1, 2]);
    // Indices, not days: the item adds one, so the two lists cover days 1 to 7. They are written
    // out, so a change to DAYS does not reach them.
    this.secondList.dataProvider = new ArrayCollection([3, 4, 5, 6]);
    for (const list of [this.firstList, this.secondList]) list.itemRenderer = QQRedEnvelopesItem;
  }

  override initEvent(): void {
    this.getBtn.addEventListener(Events.TOUCH_TAP, this.__getHandler, this);
    this.listen([GEvent.RED_ENVELOPES_UP, KsEvent.UPDATE_HOUR24], this.initData);
  }

  override initData(): void {
    const { tm, nesm } = App.redEnvelopes.redEnvelopesInfo;
    // Zero or less becomes plain '0', which can never equal LEAST, so the special wording needs a
    // real amount.
    const amount = nesm > 0 ? inYuan(nesm) : '0';
    this.totalLab.textFlow = Language.getFlow('qqCou_13', Language.getString('recharge_price', inYuan(tm)));
    this.getBtn.label =
      amount === LEAST
        ? Language.getString('qqCou_14')
        : Language.getString('qqCou_15', Language.getString('recharge_price', amount));
    // Must come after the label for the amount, since it replaces it.
    if (this.opensToday) this.getBtn.label = Language.getString('cash_open_day', DateUtil.getDayNumber2());
    // Excludes opensToday, which needs an empty nesm or a refusal. The dot therefore marks cash
    // only, while the button keeps its normal look in both cases.
    const isDue = nesm > 0 && !this.refusal;
    this.getBtn.skinState = isDue || this.opensToday ? undefined : 'later';
    showDot(this.getBtn, isDue);
  }

  /** While nothing can be withdrawn, today's envelope is what there is to do. */
  private get opensToday(): boolean {
    const { redEnvelopesInfo: info } = App.redEnvelopes;
    const today = DateUtil.getDayNumber2();
    return (!info.nesm || !!this.refusal) && today <= DAYS && !isOpened(info, today);
  }

  /**
   * Empty when cash may be paid out today; otherwise the arguments for Language.getString, which
   * is why the tap handler can spread it into that call.
   */
  private get refusal() {
    return whyNotToday(DateUtil.getDayNumber2(), standing.chapter());
  }

  /**
   * The order matters: today's envelope comes before the refusal, so a player who cannot withdraw
   * yet is first sent to open it. Only when nothing refuses and nesm is not empty does the request
   * go out.
   */
  private __getHandler(): void {
    const { refusal } = this;
    if (this.opensToday) App.ui.popupByName(null, 'QQRedEnvelopesTips');
    else if (refusal) msgTip(Language.getString(...refusal));
    else if (!App.redEnvelopes.redEnvelopesInfo.nesm) msgTip(Language.getString('qqCou_18'));
    else {
      const ask = () => QQRedBagMsgProxy.senRedEnvelopesSignin(CashOp.PAY_OUT, Cash.DAYS);
      if (sendOnce(this, ask, GEvent.RED_ENVELOPES_UP)) msgTip(Language.getString('qqCou_19'));
    }
  }
}
