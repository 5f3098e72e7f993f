/*
 * Shows the open tasks and above all the bar of boxes that they fill. Both are rebuilt together
 * whenever a task or the record changes, since a task turned in leaves the list and moves the bar.
 */
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import type { RewardStep } from '#core/growth/rewardSteps';
import { GEvent } from '#core/tables/GEvent';
import type { TaskVO } from '#core/tasks/TaskVO';
import { BoxFrame } from '#widgets/dialogs/BoxFrame';
import type { StepBar } from '#widgets/gifts/StepBar';
import { GoBackPage } from './GoBackPage.ts';
import { boxSteps } from './returns.ts';

/** Small tasks that lead back into the game, and a box for every few of them. */
export class GoBackTaskView extends GoBackPage<TaskVO> {
  declare stepBar: StepBar;

  protected override get items(): readonly TaskVO[] {
    return App.goback.gobackTask;
  }

  override initEvent(): void {
    super.initEvent();
    this.listen([GEvent.TASK_GOBACK_UPDATE, GEvent.GOBACK_INFO], this.initData);
  }

  override initData(): void {
    super.initData();
    const { gobackVo, getGoBackTaskConfig: boxes } = App.goback;
    // A level outside 1 to 4 has no boxes of its own and gives 0.
    const type = App.goback.getPreViewType() ?? 0;
    this.stepBar.show(boxSteps(boxes, gobackVo), {
      // At level 2, the box with number 3 has the key `540_3`.
      preview: (index) => `${type}_${boxes[index][0]}`,
      open: ({ index, need }: RewardStep) =>
        GObj.create(BoxFrame).show(type, App.goback.gobackVo.tasks, need, boxes[index][0]),
    });
  }
}
