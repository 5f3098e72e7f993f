import { KsEvent } from '#core/tables/KsEvent';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { TabFrame } from '#widgets/base/TabFrame';
import { setScene } from '#widgets/figure/SceneView';

/** What runs today, and what the week brings. */
export class CalendarFrame extends TabFrame {
  override initData(): void {
    this.showDay();
    super.initData();
    // The player's own day begins at another hour than the server's.
    this.listen([KsEvent.UPDATE_HOUR1, KsEvent.UPDATE_HOUR24], this.showDay);
  }

  private showDay(): void {
    setScene(this, {
      name: Language.getString(`calendar_${DateUtil.weekdayAt()}`),
      value: DateUtil.getDayNumber2(),
    });
  }
}
