/*
 * Shows the prizes of the video event, the time left, its tasks and a button to share the game.
 * Opening fills everything; later a task update refills the tasks, and a change of the event
 * redraws prizes and countdown. The prizes come from a preview text that is named by `p5` and read
 * twice, once for the goods and once for their labels.
 */
import { App } from '#core/App';
import { goodsList } from '#core/data/goodsList';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { GEvent } from '#core/tables/GEvent';
import type { TaskVO } from '#core/tasks/TaskVO';
import { ArrayCollection, type Button, Events, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import type { TimeLabel } from '#widgets/base/TimeLabel';
import { shareGame } from '#widgets/platform/shareGame';
import { type LabelledGoods, ShareVideoBagItem } from './ShareVideoBagItem.ts';
import { ShareVideoTaskItem } from './ShareVideoTaskItem.ts';

/** The best of what there is to win, and the tasks that bring it. */
export class ShareVideoTaskView extends BaseUI {
  declare prizeList: List;
  declare taskList: List;
  declare timeLab: TimeLabel;
  declare shareBtn: Button;
  private readonly tasks = new ArrayCollection<TaskVO>();

  override initView(): void {
    this.prizeList.itemRenderer = ShareVideoBagItem;
    this.taskList.itemRenderer = ShareVideoTaskItem;
    this.taskList.dataProvider = this.tasks;
  }

  override initEvent(): void {
    this.shareBtn.addEventListener(Events.TOUCH_TAP, () => shareGame());
    this.listen(GEvent.TASK_HOLIDAY_UPDATE, this.updateTasks);
    // One week follows the other.
    this.listen(GEvent.FUNNY_TEMP_UPDATE, this.updateEvent);
  }

  override initData(): void {
    this.updateEvent();
    this.updateTasks();
  }

  private updateEvent(): void {
    // With no event on record `endTime` is 0 and `p5` is undefined. The key is then the word
    // "undefined", and `prizesOf` accepts that no text is found.
    const { p5, endTime = 0 } = App.funny.shareVideoInviteVo ?? {};
    this.prizeList.dataProvider = new ArrayCollection(prizesOf(TemplateManager.getPreviewByKey(String(p5))));
    this.timeLab.countTo(endTime, { left: 'public050', over: 'public035' });
  }

  private updateTasks(): void {
    // Sorts a copy, because `sort` works in place and would reorder the array it is given.
    this.tasks.replaceAll([...App.task.shareVTaskList].sort(App.task.taskCompareFun8));
  }
}

/** Goods, their counts and the numbers of their labels. */
function prizesOf(text: string | undefined): LabelledGoods[] {
  // The third field is the label. `5,20,3` gives 3, while `5,20` gives undefined, which
  // `ShareVideoBagItem` treats like 1 and shows no label.
  const labels = parseNotation(text, 'fields').map(([, , label]) => label);
  // Pairs by place, so goods and labels must keep the order of the text.
  return goodsList(text).map((goods, place) => Object.assign(goods, { labicon: labels[place] }));
}
