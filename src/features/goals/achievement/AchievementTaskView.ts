import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import type { TaskVO } from '#core/tasks/TaskVO';
import { Language } from '#core/text/Language';
import { ArrayCollection, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import type { Goal } from '#widgets/goals/ClaimRow';
import { incomeGoal } from '#widgets/goals/taskGoal';

/** The ground of tasks below this weight, and that of the others. */
const WEIGHTY = 3;
const LIGHT_GROUND = 'achievement_json.achievement_list_bg_yellow_png';
const WEIGHTY_GROUND = 'achievement_json.achievement_list_bg_blue_png';

/** The tasks that bring points: of every kind the next one, finished ones first. */
export class AchievementTaskView extends BaseUI {
  declare taskList: List;

  override initEvent(): void {
    this.listen([GEvent.TASK_ACHIEVEMENT_UPDATE, GEvent.ACHIEVEMENT_INFO], this.initData);
  }

  override initData(): void {
    const tasks = App.achievement.taskList.sort(App.task.taskCompareFun);
    this.taskList.dataProvider = new ArrayCollection(tasks.map(goalOf));
  }
}

function goalOf(task: TaskVO): Goal {
  const { p2 = 0, st = 0 } = task.taskTemplate;
  return {
    ...incomeGoal(task, GEvent.TASK_ACHIEVEMENT_UPDATE),
    reward: Language.getString('rune065', p2),
    ground: st < WEIGHTY ? LIGHT_GROUND : WEIGHTY_GROUND,
  };
}
