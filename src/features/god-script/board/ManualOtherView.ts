import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import type { TaskDict } from '#core/tasks/kinds';
import { ArrayCollection, type Label, type List, type ProgressBar, type Scroller } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import './ManualItem.ts';
import { progressOf } from './manuals.ts';

/** The tasks of one category. */
export class ManualOtherView extends BaseUI {
  declare itemList: List;
  declare scroller: Scroller;
  declare progressTxt: Label;
  declare progressBar: ProgressBar;
  private tasks: TaskDict = {};
  /** The rows as they stand, by their tasks. */
  private order = '';

  override preData(tasks?: TaskDict): void {
    this.tasks = tasks ?? {};
    this.initData();
  }

  override initEvent(): void {
    this.listen([GEvent.TASK_MANUAL_UPDATE, GEvent.GOD_SCRIPT_MANUAL_UPDATE], this.initData);
  }

  override initData(): void {
    const tasks = Object.values(this.tasks);
    const category = Number(tasks.at(-1)?.taskTemplate.p1);
    if (!this.initFinish || !category) return;
    const rows = App.godScript.updateTask(tasks).sort(App.task.taskCompareFun8);
    this.itemList.dataProvider = new ArrayCollection(rows);
    this.keepPlace(rows.map(({ tid }) => tid).join());
    const { text, percent } = progressOf(category);
    this.progressTxt.text = text;
    this.progressBar.value = percent;
  }

  /** Other rows begin at the top. Mere progress, which each fight brings, leaves the player where they read. */
  private keepPlace(order: string): void {
    if (order === this.order) return;
    this.order = order;
    this.scroller.stopAnimation();
    this.scroller.scrollV = 0;
  }
}
