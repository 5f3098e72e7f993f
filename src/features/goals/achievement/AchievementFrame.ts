import { GEvent } from '#core/tables/GEvent';
import { TabFrame } from '#widgets/base/TabFrame';
import { ownFigure } from '#widgets/figure/ownFigure';
import { setScene } from '#widgets/figure/SceneView';

const TASKS = 1;

/** The achievements: rewards of the grades, tasks that lead up to them, and who is ahead. */
export class AchievementFrame extends TabFrame {
  override initView(): void {
    super.initView();
    setScene(this, { figure: ownFigure() });
  }

  override initEvent(): void {
    super.initEvent();
    this.listen(GEvent.ACHIEVEMENT_SKIP_TASK, () => this.showTab(TASKS));
  }
}
