/*
 * Shows the day's tasks as a list and the activity they bring as a bar of reward boxes. Everything
 * is drawn anew by initData, which the three update events call again, so no state is kept here
 * beyond the list's collection. The tasks come from App.task, the activity and the opened boxes
 * from App.playerVo.
 */
import { App } from '#core/App';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { grownPreview } from '#core/goods/grownGoods';
import { rewardSteps } from '#core/growth/rewardSteps';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import { ArrayCollection, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { setScene } from '#widgets/figure/SceneView';
import type { StepBar } from '#widgets/gifts/StepBar';
import type { Goal } from '#widgets/goals/ClaimRow';
import { taskGoal } from '#widgets/goals/taskGoal';
import { boxPrize, DAY_BOX } from './protocol.ts';

/** The tasks of the day. Each adds to how active the player was, which opens one box after the other. */
export class DayTaskView extends BaseUI {
  declare boxBar: StepBar;
  declare taskList: List;
  /**
   * Set as the list's data once; later updates replace its contents, not the collection.
   */
  private readonly goals = new ArrayCollection<Goal>([]);

  override initView(): void {
    this.taskList.dataProvider = this.goals;
  }

  override initEvent(): void {
    this.listen([GEvent.TASK_DAY_UPDATE, GEvent.ACVALUE_CHANGE, GEvent.ACVALUE_REWARD_CHANGE], this.initData);
  }

  override initData(): void {
    const { acvalue = 0, acbox = 0 } = App.playerVo;
    setScene(this, {
      relic: 'calendar',
      name: Language.getString('duties_title'),
      note: Language.getString('duties_activity'),
      value: acvalue,
    });
    // Boxes are counted from 0 here and in the claim, while boxPrize adds one for its key: index 0
    // looks up day_box_1.
    this.boxBar.show(rewardSteps(StaticData.MARTIALT_ACVALUE_LIST, acvalue, acbox), {
      preview: (index) => grownPreview(boxPrize(index)),
      claim: (index) => CommonMsgProxy.getBox(DAY_BOX, index),
      answer: [GEvent.ACVALUE_REWARD_CHANGE],
    });
    // What waits to be claimed comes first, what is done last.
    const tasks = [...App.task.dayTaskList].sort(App.task.taskCompareFun);
    this.goals.replaceAll(
      tasks.map((task) => {
        // The way to the task's screen is taken out so that it can be wrapped; the rest of the
        // goal passes through unchanged.
        const { go, ...goal } = taskGoal(task, GEvent.TASK_DAY_UPDATE);
        // Whoever has been there looks for the next task.
        const goAndReturn = () => {
          go?.();
          App.ui.comeBackTo(this.id);
        };
        // A task that leads nowhere keeps an undefined go instead of a wrapper that would do
        // nothing but return. A p1 that is missing or no number shows as 0.
        return {
          ...goal,
          go: go && goAndReturn,
          reward: Language.getString('duties_worth', Number(task.taskTemplate.p1) || 0),
        };
      }),
    );
  }
}
