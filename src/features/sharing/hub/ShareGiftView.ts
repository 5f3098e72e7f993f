/*
 * Lists the sharing tasks and counts how many are finished. `update` takes the tasks from
 * `allShareTasks` and their standing from `App.share`, on opening and on each `SHARE_TASK_UPDATE`,
 * so a claimed task moves down the list as soon as its answer is in.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { setScene } from '#widgets/figure/SceneView';
import { allShareTasks, isShareTaskDone } from './progress.ts';
import type { ShareTaskTemp } from './records.ts';
import { ShareGiftItem } from './ShareGiftItem.ts';

/** What shares and the friends who came by them bring in the long run: rewards first, then what is open. */
export class ShareGiftView extends BaseUI {
  declare taskList: List;
  declare shareBtn: Button;
  private readonly tasks = new ArrayCollection<ShareTaskTemp>();

  override initView(): void {
    this.taskList.itemRenderer = ShareGiftItem;
    this.taskList.dataProvider = this.tasks;
  }

  override initEvent(): void {
    this.shareBtn.addEventListener(Events.TOUCH_TAP, () => App.share.share());
    this.listen(GEvent.SHARE_TASK_UPDATE, this.update);
  }

  override initData(): void {
    this.update();
  }

  private update(): void {
    const { finish } = App.share.shareTasks.tasks;
    const tasks = allShareTasks();
    // Lower stages come first: 0 is done but not claimed, 1 is open, 2 is claimed. `finish` is
    // tested first, so a claimed task does not count as waiting.
    const stage = (task: ShareTaskTemp) => (finish[task.tid] ? 2 : isShareTaskDone(task) ? 0 : 1);
    // Within a stage the lower `tid` leads: open 4, waiting 7 and claimed 2 come out as 7, 4, 2.
    this.tasks.replaceAll(tasks.sort((a, b) => stage(a) - stage(b) || a.tid - b.tid));
    setScene(this, {
      name: Language.getString('share_tasks_name'),
      note: Language.getString('share_done'),
      value: Language.getString('public022', tasks.filter(({ tid }) => finish[tid]).length, tasks.length),
      relic: 'scroll',
    });
  }
}
