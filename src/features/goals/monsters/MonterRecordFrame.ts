/*
 * Lets the player look through the stages, see the tasks of the chosen one and claim its prize. A
 * new record refills the stage list and runs through choose, which sets the prize preview, and
 * updateStage, which redraws tasks, scene and button; a task event needs only the latter. Both
 * read the shown stage, so it must be set first. Opening the frame draws what is already known and
 * then asks the server, whose answer arrives as a record event.
 */
import { App } from '#core/App';
import { goodsList } from '#core/data/goodsList';
import { TemplateManager } from '#core/data/TemplateManager';
import { gate, passes } from '#core/gates/passes';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { TaskVO } from '#core/tasks/TaskVO';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  type EngineEvent,
  Events,
  type List,
} from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import { setScene } from '#widgets/figure/SceneView';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import type { Goal } from '#widgets/goals/ClaimRow';
import { taskGoal } from '#widgets/goals/taskGoal';
import { beastOf } from './beasts.ts';
import { STAGE_TASKS } from './MonterRecordManager.ts';
import { MonterRecordMsgProxy } from './MonterRecordMsgProxy.ts';

/** The stages of the hunt, the tasks of one of them, and its prize. */
export class MonterRecordFrame extends BaseUI {
  declare stageList: List;
  declare taskList: List;
  declare prizeList: PreviewList;
  declare getBtn: Button;
  declare takenLab: DisplayObject;
  private readonly stages = new ArrayCollection<number>();
  private readonly tasks = new ArrayCollection<Goal>();
  /** The stage on show. */
  private shown = 0;
  /**
   * The present stage at the last record. No stage equals -1, so the first pass brings the present
   * one to the front.
   */
  private newest = -1;

  constructor(id = '') {
    super(id);
    this.horizontalCenter = this.verticalCenter = 0;
  }

  override initView(): void {
    this.stageList.dataProvider = this.stages;
    this.taskList.dataProvider = this.tasks;
  }

  override initEvent(): void {
    this.stageList.addEventListener(Events.CHANGING, this.__changingHandler, this);
    this.stageList.addEventListener(Events.CHANGE, () => this.choose(this.stageList.selectedIndex));
    this.getBtn.addEventListener(Events.TOUCH_TAP, this.__getHandler, this);
    this.listen(GEvent.MONTER_RECORD_UPDATE, this.__recordHandler);
    this.listen(GEvent.TASK_MONTERRECORD_UPDATE, this.updateStage);
  }

  override initData(): void {
    this.__recordHandler();
    MonterRecordMsgProxy.sendQuestPost();
  }

  /** With the prize of a stage the next one opens, and comes to the front. */
  private __recordHandler(): void {
    const { Stage, stages } = App.monterRecord;
    this.stages.replaceAll(Array.from({ length: stages }, (_, index) => index));
    // Only a changed stage moves the choice. A record that leaves the stage as it was, as after a
    // claimed task, keeps the player on the stage being looked at.
    if (Stage !== this.newest) this.stageList.selectedIndex = this.shown = Stage;
    this.newest = Stage;
    this.choose(this.shown);
  }

  private __changingHandler(event: EngineEvent<number>): void {
    const { Stage } = App.monterRecord;
    // Stages count from 0 and the text from 1: with Stage 1, a tap on index 2 is refused and asks
    // for hunt 2 to be finished.
    const isOpen = gate(() => event.data <= Stage, 'monsters_locked', Stage + 1);
    if (!passes(isOpen)) event.preventDefault();
  }

  private choose(stage: number): void {
    this.shown = stage;
    this.prizeList.goods = this.prize;
    this.updateStage();
  }

  private get prize() {
    return TemplateManager.getPreviewGInfoByKey(`monsters_${this.shown + 1}`);
  }

  private updateStage(): void {
    const { shown: stage } = this;
    const { monterRecord } = App;
    // A task missing from the dictionary is built from its template, so that the list has a row
    // for each id.
    const tasks = monterRecord.tasksOf(stage).map((tid) => App.task.monterRecordTaskDict[tid] ?? taskOf(tid));
    const done = monterRecord.taskOkListByID(stage + 1)?.length ?? 0;
    // The sort works in place, on the new array that map made and not on the configured ids.
    this.tasks.replaceAll(tasks.sort(App.task.taskCompareFun).map(goalOf));
    setScene(this, {
      name: Language.getString('monsters_stage', stage + 1),
      note: Language.getString('monsters_done'),
      value: Language.getString('public022', done, STAGE_TASKS),
      beast: beastOf(stage),
    });
    // isPrizeWaiting speaks of the present stage alone, so any other stage on show must not enable
    // the button.
    const isWaiting = stage === monterRecord.Stage && monterRecord.isPrizeWaiting;
    const isTaken = monterRecord.PrizeStatus(stage) !== 0;
    showPart(this.getBtn, !isTaken);
    showPart(this.takenLab, isTaken);
    this.getBtn.enabled = isWaiting;
    showDot(this.getBtn, isWaiting);
  }

  private __getHandler(): void {
    // The goods are those of the shown stage, while the request names no stage. The two agree
    // because the button is enabled only for the present stage.
    withBagRoom(this.prize, () => {
      sendOnce(this, () => MonterRecordMsgProxy.sendPrize(), GEvent.MONTER_RECORD_UPDATE, { isQuick: true });
    });
  }
}

/** A task that the server has not told of yet. */
function taskOf(tid: number): TaskVO {
  const taskTemplate = TemplateManager.getTaskTempsById(tid);
  return Object.assign(new TaskVO(), { tid, ...(taskTemplate && { taskTemplate }) });
}

function goalOf(task: TaskVO): Goal {
  // A template without gold gives a reward of 0.
  const { gold = 0 } = task.taskTemplate;
  const goods = goodsList(`${StaticData.TID_GOLD_ID},${gold}`);
  return { ...taskGoal(task, GEvent.TASK_MONTERRECORD_UPDATE), goods };
}
