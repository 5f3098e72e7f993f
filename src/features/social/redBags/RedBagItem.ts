/*
 * Draws a red bag as a list row and leads to its envelope. Each change of data fills the cover,
 * the countdown and the button from App.chat.redbagInfo; the button only tells the state, since
 * the tap is heard by the whole row.
 */
import { App } from '#core/App';
import type { RedBag } from '#core/chat/RedBagInfo';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import type { HeadCell } from '#widgets/base/HeadCell';
import type { TimeLabel } from '#widgets/base/TimeLabel';
import { showCover } from './cover.ts';

/** Why a bag can't be opened, in a word. */
const STATES = {
  redbag16: 'bags_over',
  redbag17: 'bags_tomorrow',
  redbag18: 'bags_opened',
  redbag19: 'bags_empty',
  redbag20: 'bags_poor',
  redbag21: 'bags_opened',
} as const;

/** A red bag in the list. A tap opens its envelope. */
export class RedBagItem extends BaseItemRenderer<RedBag> {
  declare headCell: HeadCell;
  declare houseImg: DisplayObject;
  declare nameLab: Label;
  declare wordsLab: Label;
  declare leftLab: Label;
  declare timeLab: TimeLabel;
  declare openBtn: Button;

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, this.__tapHandler, this);
  }

  override dataChanged(): void {
    const { data: bag } = this;
    // May be called before the row is set up, or with no bag in it.
    if (!this.initFinish || !bag) return;
    const { redbagInfo: info } = App.chat;
    showCover(this, bag);
    this.timeLab.countTo(bag.time + info.showEndTime(bag.type), { over: 'bags_over' });
    const obstacle = info.obstacle(bag);
    // An obstacle hides the VIP need, so the button names just one reason. The envelope sets its
    // label the other way round.
    const vip = obstacle ? 0 : info.vipNeed(bag);
    this.openBtn.enabled = !obstacle && !vip;
    // Tried in turn: the needed grade, the word for the obstacle, then a label that depends on
    // whether `maon` is above 0.
    this.openBtn.label = vip
      ? Language.getString('bags_vip', vip)
      : Language.getString(obstacle ? STATES[obstacle] : bag.maon ? 'redbag06' : 'redbag05');
    showDot(this.openBtn, info.isWaiting(bag));
  }

  private __tapHandler(): void {
    if (this.data) App.ui.popupByName(UIConst.CHAT, 'OpenRedBagFrame', this.data);
  }
}
