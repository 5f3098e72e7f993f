/*
 * Fills the hour list and the seven day columns from the same week rows, then scrolls to today.
 */
import { KsEvent } from '#core/tables/KsEvent';
import { DateUtil } from '#core/text/DateUtil';
import { ArrayCollection, type List, type Scroller } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { fadeEnds } from '#widgets/base/fadeEnds';
import './CalendarFunnyItemRenderer.ts';
import './CalendarTimeItemRenderer.ts';
import { DAY_WIDTH } from './sizes.ts';
import { weekRows } from './weekRows.ts';

const WEEK = [1, 2, 3, 4, 5, 6, 7];

/** The week by the player's own days and hours. It opens on today. */
export class CalendarWeekView extends BaseUI {
  declare timeList: List;
  declare dayList: List;
  declare dayScroller: Scroller;

  override initData(): void {
    // Rows that begin together share an hour.
    const hours = weekRows().map(({ hour }, row, rows) => (rows[row - 1]?.hour === hour ? '' : hour));
    // The blank entry stands beside the day names. Rows at 10:00, 10:00 and 12:00 give '', 10:00,
    // '', 12:00.
    this.timeList.dataProvider = new ArrayCollection(['', ...hours]);
    this.showDays();
    this.layoutNow();
    const { dayScroller } = this;
    fadeEnds(dayScroller);
    // Needs the layout done above, as maxScrollH depends on it. Weekday 3 scrolls by two widths,
    // or to the end if that comes sooner.
    dayScroller.scrollH = Math.min((DateUtil.weekdayAt() - 1) * DAY_WIDTH, dayScroller.maxScrollH);
    this.listen(KsEvent.UPDATE_HOUR1, this.showDays);
  }

  private showDays(): void {
    this.dayList.dataProvider = new ArrayCollection(WEEK);
  }
}
