import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label } from '#engine';
import { PopUI } from '#widgets/base/PopUI';

const READ = 2;

/** Opens a new part of the story. The lessons of its task wait until it has closed. */
export class NewPlotPopUi extends PopUI {
  declare textLab: Label;
  declare goOnBtn: Button;
  private readonly task = App.task.taskTurnVo.tid;

  override initView(): void {
    this.textLab.text = Language.getString('new_plot_text', App.task.taskTurnVo.taskTemplate.title);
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
    super.dispose();
  }
}
