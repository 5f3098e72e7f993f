/*
 * Draws one news line: the text as markup, and beside it the time when it came. Drawing a line is
 * also what marks it as read.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import type { ChatVO } from '#core/player/ChatVO';
import { GEvent } from '#core/tables/GEvent';
import { DateUtil } from '#core/text/DateUtil';
import { markup } from '#core/text/escapeMarkup';
import { Language } from '#core/text/Language';
import { Events, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';

const UNDER = 10;

/** News of the house. A tap on those of a find tells of the goods. */
export class SystemItemView extends BaseItemRenderer<ChatVO> {
  declare textLab: Label;
  declare timeLab: Label;

  /**
   * The goods are looked up at the tap, so a row that was given another line shows those of its
   * present one. Lines without a gid do nothing.
   */
  override initEvent(): void {
    this.addEventListener(
      Events.TOUCH_TAP,
      () => this.data?.gid && App.goods.showGoodsDetailsTid(this.data.gid),
      this,
    );
  }

  override dataChanged(): void {
    const { data: line } = this;
    if (!this.initFinish || !line) return;
    const text = line.textFormat || App.chat.getFormatBulletinString(line);
    this.textLab.textFlow = Language.getFlow('chat3', markup(text));
    // They may be of another day.
    this.timeLab.text = DateUtil.getTimeDesc(line.rtime).trim();
    // Must come after the text is set, since the height is taken from it.
    this.height = this.textLab.textHeight + UNDER;
    // Set before the event goes out, so that whoever counts unread lines on it finds this one
    // read.
    line.read = true;
    DispatcherManager.dispatch(GEvent.CHAT_UPDATE_READ);
  }
}
