import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { TaskHelp } from '#core/tasks/TaskHelp';
import { TaskMsgProxy } from '#core/tasks/TaskMsgProxy';
import type { TaskVO } from '#core/tasks/TaskVO';
import { Language } from '#core/text/Language';
import { ArrayCollection, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import type { ClaimRow, Goal } from '#widgets/goals/ClaimRow';

/** The ground of tasks below this weight, and that of the others. */
const WEIGHTY = 3;
const LIGHT_GROUND = 'achievement_json.achievement_list_bg_yellow_png';
const WEIGHTY_GROUND = 'achievement_json.achievement_list_bg_blue_png';

/** The tasks that bring points: of every kind the next one, finished ones first. */
export class AchievementTaskView extends BaseUI {
  declare taskList: List;

  override initEvent(): void {
    for (const event of [GEvent.TASK_ACHIEVEMENT_UPDATE, GEvent.ACHIEVEMENT_INFO])
      this.listen(event, this.initData);
  }

  override initData(): void {
    const tasks = App.achievement.taskList.sort(App.task.taskCompareFun);
    this.taskList.dataProvider = new ArrayCollection(tasks.map(goalOf));
  }
}

function goalOf({ tid, pro, taskTemplate }: TaskVO): Goal {
  const { title, maxValue, st = 0, p2, p4 } = taskTemplate;
  return {
    title,
    progress: pro,
    target: maxValue,
    reward: Language.getString('rune065', p2 ?? 0),
    ground: st < WEIGHTY ? LIGHT_GROUND : WEIGHTY_GROUND,
    go: () => TaskHelp.skip(p4),
    claim: (row) => claim(tid, row),
  };
}

function claim(tid: number, row: ClaimRow): void {
  App.indulge.checkIncome(() => {
    sendOnce(row, () => TaskMsgProxy.taskComplete(tid), GEvent.TASK_ACHIEVEMENT_UPDATE);
    if (tid > 0) DispatcherManager.dispatch(GEvent.COMPLETE_TASK, tid);
  });
  // Flies from here into the bar of the realm, even if the claim was refused.
  DispatcherManager.dispatch(GEvent.TURNUP_GET, row.x, row.y);
}
