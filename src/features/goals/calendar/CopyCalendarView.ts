import { App } from '#core/App';
import { KsEvent } from '#core/tables/KsEvent';
import { ArrayCollection, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import './CopyCalendarRenderer.ts';
import type { CalendarCard } from './CopyCalendarRenderer.ts';

/** What runs today. The cards follow the clock; their order is that of the moment at which the page opened. */
export class CopyCalendarView extends BaseUI {
  declare cardList: List;

  override initEvent(): void {
    this.listen(KsEvent.UPDATE_HOUR24, this.initData);
  }

  override initData(): void {
    const cards = App.calendar.today.map(([index, data]): CalendarCard => ({ index, data }));
    this.cardList.dataProvider = new ArrayCollection(cards);
  }
}
