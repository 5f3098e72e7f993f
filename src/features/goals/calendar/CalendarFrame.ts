import { App } from '#core/App';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { TabFrame } from '#widgets/base/TabFrame';
import { setScene } from '#widgets/figure/SceneView';

/** What runs today, and what the week brings. */
export class CalendarFrame extends TabFrame {
  override initData(): void {
    setScene(this, {
      name: Language.getString(`calendar_${App.player.week}`),
      value: DateUtil.getDayNumber2(),
    });
    super.initData();
  }
}
