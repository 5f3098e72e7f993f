import { App } from '#core/App';
import { StaticData } from '#core/tables/StaticData';
import { DateUtil } from '#core/text/DateUtil';
import { ZONE } from '#core/time/dayStart';
import { ArrayCollection, type List, type Scroller } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { byOpening } from './byOpening.ts';
import './CalendarFunnyItemRenderer.ts';
import './CalendarTimeItemRenderer.ts';
import { DAY_WIDTH } from './sizes.ts';

const WEEK = [1, 2, 3, 4, 5, 6, 7];

/** The week by days and hours. It opens on today. */
export class CalendarWeekView extends BaseUI {
  declare timeList: List;
  declare dayList: List;
  declare dayScroller: Scroller;

  override initData(): void {
    this.timeList.dataProvider = new ArrayCollection([ZONE, ...hours()]);
    this.dayList.dataProvider = new ArrayCollection(WEEK);
    this.layoutNow();
    const { dayScroller } = this;
    dayScroller.scrollH = Math.min((App.player.week - 1) * DAY_WIDTH, dayScroller.maxScrollH);
  }
}

/** The hour of each row, by the clock that the days go by. Those that open together share one. */
function hours(): string[] {
  return byOpening(StaticData.DAY_CALENDAR).map(({ openTime }, row, entries) =>
    entries[row - 1]?.openTime === openTime ? '' : DateUtil.formatDateBySec5(openTime).slice(0, -3),
  );
}
