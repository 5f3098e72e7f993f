/*
 * Draws one day's envelope from its zero-based index and answers taps on it. dataChanged turns the
 * index into a skin state, and the tap handler later reads the state 'missed' back, so that name
 * must stay the same in both and in the skin.
 */
import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { type DisplayObject, Events, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import { inYuan, isOpened } from './rules.ts';

/** The envelope of a day, counted from 0: opened, there to be opened, missed or still to come. */
export class QQRedEnvelopesItem extends BaseItemRenderer<number | undefined> {
  declare dayLab: Label;
  declare moneyLab: Label;
  declare redImg: DisplayObject;

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, this.__tapHandler, this);
    this.listen([GEvent.RED_ENVELOPES_UP, KsEvent.UPDATE_HOUR24], this.dataChanged);
  }

  override dataChanged(): void {
    // Compared with undefined, since index 0 is a valid value and stands for day 1.
    if (!this.initFinish || this.data === undefined) return;
    const day = this.data + 1;
    const { redEnvelopesInfo: info } = App.redEnvelopes;
    const opened = isOpened(info, day);
    const today = DateUtil.getDayNumber2();
    // Opened wins over the date. If today is 3, an unopened day 1 is 'missed', day 3 is 'today',
    // and day 5 keeps the plain look with undefined.
    this.skinState = opened ? 'open' : day === today ? 'today' : day < today ? 'missed' : undefined;
    this.dayLab.text = Language.getString('cash_day', day);
    this.moneyLab.text = opened ? inYuan(info[`m_${day}`]) : '';
    showDot(this.redImg, !opened && day === today);
  }

  private __tapHandler(): void {
    // Days still to wait: with today 3, index 4 is day 5 and gives 2. Zero is today, opened or
    // not, and a negative number is a past day, which answers only if it was missed.
    const ahead = (this.data ?? 0) + 1 - DateUtil.getDayNumber2();
    if (!ahead) App.ui.popupByName(null, 'QQRedEnvelopesTips');
    else if (ahead > 0) msgTip(Language.getString('cash_later', ahead));
    else if (this.skinState === 'missed') msgTip(Language.getString('cash_missed'));
  }
}
