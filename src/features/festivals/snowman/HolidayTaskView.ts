/*
 * Shows the points of the holiday and the sorted tasks. A new record draws both, while
 * TASK_HOLIDAY_UPDATE refreshes only the list.
 */
import { ActivityPage } from '#activities/ActivityPage';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import type { TaskVO } from '#core/tasks/TaskVO';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';

/** Tasks whose points light one candle after the other, each with a present. */
export class HolidayTaskView extends ActivityPage {
  declare pointsLab: Label;
  declare taskList: List;
  private readonly tasks = new ArrayCollection<TaskVO>();

  override initView(): void {
    super.initView();
    this.taskList.dataProvider = this.tasks;
  }

  override initEvent(): void {
    super.initEvent();
    this.listen(GEvent.TASK_HOLIDAY_UPDATE, this.showTasks);
  }

  protected override draw(_record: FunnyVo): void {
    this.pointsLab.text = Language.getString('holiday_points', App.funny.holidayVNum);
    this.showTasks();
  }

  /** What waits comes first, what is done last. */
  private showTasks(): void {
    // isComp wins over taskOver: a task with both gets 2 and goes last, one with taskOver alone
    // gets 0 and goes first, and the others get 1.
    const place = ({ isComp, taskOver }: TaskVO) => (isComp ? 2 : taskOver ? 0 : 1);
    // sort works in place, so it is given a copy.
    this.tasks.replaceAll([...App.task.holidayTaskList].sort((a, b) => place(a) - place(b)));
  }
}
