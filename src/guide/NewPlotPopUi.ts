import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { stageOf } from '#core/tasks/chapterStage';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label, localStore } from '#engine';
import { PopUI } from '#widgets/base/PopUI';

const READ = 2;
/** The task whose story was read last here, and by whom: a reload doesn't tell it again. */
const STORY = 'storyRead';
const markOf = (task: number) => `${App.playerVo.uid} ${task}`;

/** Opens a new part of the story. The lessons of its task wait until it has closed. */
export class NewPlotPopUi extends PopUI {
  declare textLab: Label;
  declare goOnBtn: Button;
  private readonly task = App.task.taskTurnVo.tid;

  static hasRead(task: number): boolean {
    return GuideConst.ID_NEW_PLOT_DICT[task] === READ || localStore.get(STORY) === markOf(task);
  }

  /** Something has taken the page away before anybody could read it. */
  static forget(task: number): void {
    GuideConst.ID_NEW_PLOT_DICT[task] = 0;
    localStore.remove(STORY);
  }

  override initView(): void {
    const { taskVo, taskTurnVo } = App.task;
    const { name = '' } = stageOf(taskVo.taskTemplate.step) ?? {};
    this.textLab.text = Language.getString('new_plot_text', name, taskTurnVo.taskTemplate.title);
  }

  override initEvent(): void {
    this.goOnBtn.addEventListener(Events.TOUCH_TAP, this.dispose, this);
    // What it tells of may be done by then.
    this.listen(GEvent.TASK_TURNUP_UPDATE, () => {
      const { tid, taskOver } = App.task.taskTurnVo;
      if (taskOver || tid !== this.task) this.dispose();
    });
  }

  override dispose(): void {
    GuideConst.ID_NEW_PLOT_DICT[this.task] = READ;
    localStore.set(STORY, markOf(this.task));
    super.dispose();
  }
}
