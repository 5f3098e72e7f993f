import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { TabFrame } from '#widgets/base/TabFrame';

const TASKS = 1;

/** The achievements: rewards of the grades, tasks that lead up to them, and who is ahead. */
export class AchievementFrame extends TabFrame {
  declare titleLab: Label;

  override initView(): void {
    super.initView();
    this.titleLab.text = Language.getString('achievement_title');
  }

  override initEvent(): void {
    super.initEvent();
    this.listen(GEvent.ACHIEVEMENT_SKIP_TASK, () => this.showTab(TASKS));
  }
}
