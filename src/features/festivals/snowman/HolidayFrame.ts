import { ActivityFrame } from '#activities/ActivityFrame';
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { holidays, holidayTurntable } from './activities.ts';

/** The feast of lights. It opens with the type of one of its activities. */
export class HolidayFrame extends ActivityFrame {
  protected override readonly activities = holidays;

  override initEvent(): void {
    super.initEvent();
    this.listen(GEvent.GO_TO_HOLIDAY_TURN, () => this.preData(holidayTurntable.type));
  }

  override preData(type?: unknown, ...params: unknown[]): void {
    const wanted = App.funny.getFunnyDataByType(Number(type));
    super.preData(wanted ? wanted.id : type, ...params);
  }
}
