/*
 * Takes a contact number and a birthday from the player, or shows the ones already stored.
 * initData decides which: stored values fill the fields and lock them, otherwise the form stays
 * open for input. A submit is checked in faultOf before it is sent, and PRIVILEGE_REWARD_UPDATE
 * then closes the form once both values have arrived in App.privilege.
 */
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { PlayerMsgProxy } from '#core/player/PlayerMsgProxy';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Label, type TextInput } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showPart } from '#widgets/dialogs/showPart';

/**
 * Digits alone, from 5 to 12 of them; the anchors rule out spaces and signs around them.
 */
const QQ_NUMBER = /^\d{5,12}$/;
const WHOLE_YEAR = /^\d{4}$/;
/** Whoever has none leaves the form by this. */
const NO_NUMBER = '0';

/** Where super VIPs leave a number and their birthday, so that somebody can thank them in person. */
export class SuperVipFrame2 extends BaseUI {
  declare qqTxt: TextInput;
  declare yearTxt: TextInput;
  declare mouthTxt: TextInput;
  declare dayTxt: TextInput;
  declare submitBtn: Button;
  declare descLab: Label;
  declare banner: DisplayObject;

  constructor(id = '') {
    super(id);
    this.horizontalCenter = this.verticalCenter = 0;
  }

  override initView(): void {
    this.submitBtn.label = Language.getString('Award08');
  }

  override initEvent(): void {
    this.submitBtn.addEventListener(Events.TOUCH_TAP, this.__submitHandler, this);
    this.listen(GEvent.PRIVILEGE_REWARD_UPDATE, () => {
      // Whoever only reads what he has left goes on reading.
      if (!this.isRegistered || !this.qqTxt.touchEnabled) return;
      msgTip(Language.getString('supervip8'));
      GObj.disposeObject(this);
    });
  }

  override initData(): void {
    const { isRegistered, fields } = this;
    const { qqcode2, birthday2 } = App.privilege;
    showPart(this.banner, false);
    showPart(this.submitBtn, !isRegistered);
    this.descLab.text = Language.getString(isRegistered ? 'supervip8' : 'supervip05');
    if (!isRegistered) return;
    // The stored birthday is split into year, month and day, which gives the values the same order
    // as fields.
    const values = [qqcode2, ...birthday2.split('-')];
    for (const [index, field] of fields.entries()) {
      field.text = values[index] ?? '';
      // Besides locking the field, this tells the listener in initEvent that the form is only
      // being read.
      field.touchEnabled = false;
    }
  }

  private get isRegistered(): boolean {
    return !!App.privilege.qqcode2 && !!App.privilege.birthday2;
  }

  private get fields(): TextInput[] {
    return [this.qqTxt, this.yearTxt, this.mouthTxt, this.dayTxt];
  }

  private __submitHandler(): void {
    const [qq, year, month, day] = this.fields.map(({ text }) => text);
    // Has to come before faultOf, which would refuse a single digit as a number.
    if (qq === NO_NUMBER && !App.privilege.qqcode2) {
      App.ui.close(UIConst.SUPER_VIP);
      return;
    }
    const fault = this.faultOf(qq, year, month, day);
    if (fault) {
      msgTip(Language.getString(fault));
      return;
    }
    // Takes one leading zero from the month, so 05 becomes 5 and 10 stays. The day goes out as
    // typed.
    const birthday = [year, month.replace(/^0/, ''), day].join('-');
    sendOnce(this, () => PlayerMsgProxy.sendSubmitSuperVip2(qq, birthday), GEvent.PRIVILEGE_REWARD_UPDATE);
  }

  /**
   * Returns the text key of the first fault, or undefined if there is none. Empty fields are told
   * apart from wrong ones, so the player learns which it is.
   */
  private faultOf(qq: string, year: string, month: string, day: string) {
    if (App.privilege.qqcode2) return 'supervip8';
    if (!qq) return 'supervip03';
    if (!QQ_NUMBER.test(qq)) return 'supervip04';
    if (!year || !month || !day) return 'supervip01';
    // The year needs exactly four digits before the date as a whole is tested; both faults give
    // the same message.
    return WHOLE_YEAR.test(year) && DateUtil.isDate(year, month, day) ? undefined : 'supervip02';
  }
}
