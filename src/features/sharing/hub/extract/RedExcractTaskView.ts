import { App } from '#core/App';
import { ArrayCollection, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { RedExcractTaskItem } from './RedExcractTaskItem.ts';

/** Tasks that fill the red bags. They keep their places while the player looks at them. */
export class RedExcractTaskView extends BaseUI {
  declare taskList: List;

  override initData(): void {
    this.taskList.itemRenderer = RedExcractTaskItem;
    const tasks = Object.values(App.task.goldBeanTaskDict).sort(App.task.taskCompareFun8);
    this.taskList.dataProvider = new ArrayCollection(tasks);
  }
}
