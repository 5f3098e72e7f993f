/*
 * Lists the tasks that bring envelopes, shows how many wait and what was found so far, and opens
 * them one at a time. All data come from `App.task` and `App.redEnvelop`. Two events keep the
 * halves current, one for the tasks and one for the envelopes, and `initData` runs both updates
 * once for the first display. A tap only sends a request: the numbers change when the answer has
 * arrived.
 */
import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import type { TaskVO } from '#core/tasks/TaskVO';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type Label, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDue } from '#widgets/base/dots';
import type { TimeLabel } from '#widgets/base/TimeLabel';
import { setScene } from '#widgets/figure/SceneView';
import type { WonRecords } from '#widgets/prizes/WonRecords';
import { redEnvelopes } from './activity.ts';
import { RedEnvelopeMsgProxy } from './RedEnvelopeMsgProxy.ts';
import { RedEnvelopeTaskItem } from './RedEnvelopeTaskItem.ts';

/** Tasks, the envelopes that they have brought, and the luck of others. */
export class RedEnvelopeTaskView extends BaseUI {
  declare records: WonRecords;
  declare taskList: List;
  declare refreshLab: TimeLabel;
  declare doneLab: Label;
  declare numLab: Label;
  declare openBtn: Button;
  /**
   * Stays the same object for the life of the view. The list is bound to it once, and updates
   * replace its content.
   */
  private readonly tasks = new ArrayCollection<TaskVO>();

  override initView(): void {
    this.taskList.itemRenderer = RedEnvelopeTaskItem;
    this.taskList.dataProvider = this.tasks;
    this.records.show({
      // A function, so that each call reads the present `loglist`, which every message replaces
      // with a new object.
      lines: () =>
        Object.values(App.redEnvelop.loglist).map(({ name, count }) => ({
          text: Language.getString('envelope_luck', name, count),
        })),
      none: Language.getString('envelope_no_luck'),
      event: GEvent.REDENVELOPE_MONEY_UPDATE,
    });
  }

  override initEvent(): void {
    this.openBtn.addEventListener(Events.TOUCH_TAP, this.__openHandler, this);
    this.listen(GEvent.REDENVELOPE_MONEY_UPDATE, this.updateEnvelopes);
    this.listen(GEvent.TASK_REDENVELOPE_UPDATE, this.updateTasks);
  }

  override initData(): void {
    this.updateEnvelopes();
    this.updateTasks();
  }

  private updateTasks(): void {
    // Sorts a copy, as `sort` works in place and would change the order for others who use the
    // task list.
    this.tasks.replaceAll([...App.task.redEnvelopeTaskList].sort(App.task.taskCompareFun8));
  }

  private updateEnvelopes(): void {
    const { num, score, refresh } = App.redEnvelop;
    setScene(this, { note: Language.getString('envelope_found'), value: score });
    // On the last day no other tasks come.
    const [{ endTime = 0 } = {}] = App.funny.running(redEnvelopes);
    // True if the activity ends before or just when new tasks would come: an end at 1000 and a
    // refresh at 1200 make it the last day. Without a running activity `endTime` is 0, which does
    // not count as an end.
    const isLast = endTime > 0 && endTime <= refresh;
    this.refreshLab.countTo(refresh, { left: isLast ? 'envelope_ends' : 'envelope_refresh' });
    this.doneLab.text = Language.getString(isLast ? 'envelope_done_all' : 'envelope_done');
    this.numLab.text = `×${num}`;
    showDue(this.openBtn, num > 0);
  }

  private __openHandler(): void {
    // With no envelope there is nothing to ask the server for, so a hint appears instead.
    // Otherwise the event of the answer is named, which is dispatched for every state that
    // arrives.
    if (!App.redEnvelop.num) msgTip(Language.getString('envelope_none'));
    else sendOnce(this, () => RedEnvelopeMsgProxy.sendRedEnvelope(1), GEvent.REDENVELOPE_MONEY_UPDATE);
  }
}
