/*
 * Draws one day of the week card as a button, a mark for what is over, or a line of text. Which
 * one shows depends on the day of the row, the day the card has reached and whether today's gift
 * is taken. A claim asks for bag room first, and the update event that answers it draws the row
 * again.
 */
import { App } from '#core/App';
import { grownPreview } from '#core/goods/grownGoods';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { StringUtil } from '#core/text/StringUtil';
import { ArrayCollection, type Button, type DisplayObject, Events, type Label, type List } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import { RewardHallMsgProxy } from './RewardHallMsgProxy.ts';
import { WEEK_CARD } from './weekCard.ts';

/** A day of the week card. */
export class RewardHallWeeklyCardItem extends BaseItemRenderer<number> {
  declare titleLab: Label;
  declare goodsList: List;
  declare receiveBtn: Button;
  declare receiveImg: DisplayObject;
  declare descLab: Label;

  override initView(): void {
    this.receiveBtn.label = Language.getString('104');
  }

  override initEvent(): void {
    this.receiveBtn.addEventListener(Events.TOUCH_TAP, this.__receiveHandler, this);
    this.listen(GEvent.WEEKLY_CARD_UPDATE, this.dataChanged);
  }

  override dataChanged(): void {
    const { data: day, initFinish } = this;
    // Days count from 1, so an empty or zero value leaves the row as it is.
    if (!initFinish || !day) return;
    const { isWeeklyCard, weekDay, receive } = App.rewardHall;
    // With a card on day 3 and its gift not taken, only row 3 has the button. Rows 1 and 2 have
    // the mark, and row 4 onwards has text.
    const isNow = isWeeklyCard && day === weekDay && !receive;
    this.titleLab.text = Language.getString(`rewardhal4${day}`);
    this.goodsList.dataProvider = new ArrayCollection(grownPreview(`${WEEK_CARD}_${day}`));
    showPart(this.receiveBtn, isNow);
    showDot(this.receiveBtn, isNow);
    // Once today's gift is taken, isNow turns false and today's row gets the mark too.
    showPart(this.receiveImg, isWeeklyCard && day <= weekDay && !isNow);
    const numeral = StringUtil.getNumString(day);
    // Without a card each row has a text, and the first day has a sentence of its own that needs
    // no numeral.
    if (isWeeklyCard) this.descLab.text = day > weekDay ? Language.getString('rewardhal34', numeral) : '';
    else if (day === 1) this.descLab.text = Language.getString('rewardhal33');
    else this.descLab.text = Language.getString('rewardhal32', numeral);
    // Otherwise it would lie over the button, and take its taps.
    showPart(this.descLab, this.descLab.text !== '');
  }

  private __receiveHandler(): void {
    const { weekDay, receive } = App.rewardHall;
    // The state is read anew at the tap, since it may have moved on since the row was drawn.
    if (receive || this.data !== weekDay) return;
    const goods = grownPreview(`${WEEK_CARD}_${weekDay}`);
    const { receiveWeeklyCardReward } = RewardHallMsgProxy;
    withBagRoom(
      goods,
      () => void sendOnce(this, receiveWeeklyCardReward, GEvent.WEEKLY_CARD_UPDATE, { isQuick: true }),
    );
  }
}
