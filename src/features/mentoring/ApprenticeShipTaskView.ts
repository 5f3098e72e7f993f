/*
 * Shows the pupil's growth as a tree, the stage rewards on a bar, and the sorted tasks below. All
 * three are rebuilt together in initData, on opening as well as after news of the relation or the
 * task score.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import type { TaskVO } from '#core/tasks/TaskVO';
import { Language } from '#core/text/Language';
import { ArrayCollection, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { claimBox } from '#widgets/dialogs/boxes';
import { setScene } from '#widgets/figure/SceneView';
import type { StepBar } from '#widgets/gifts/StepBar';
import { Box } from './protocol.ts';
import { sizeOfTree } from './tree.ts';
import './parts.ts';

/** The pupil's growth, the rewards along the way, and the tasks that bring it. */
export class ApprenticeShipTaskView extends BaseUI {
  declare stepBar: StepBar;
  declare taskList: List;
  private readonly tasks = new ArrayCollection<TaskVO>();

  override initView(): void {
    this.taskList.dataProvider = this.tasks;
  }

  override initEvent(): void {
    this.listen([GEvent.APPRENTICE_SHIP_INFO, GEvent.APPRENTICE_SHIP_TASK_SCORE], this.initData);
  }

  override initData(): void {
    const { ownStages, apprenticeVo } = App.apprentice;
    setScene(this, {
      note: Language.getString('mentor_own_growth'),
      value: apprenticeVo.ds,
      relic: 'bonsai-tree',
      scale: sizeOfTree(apprenticeVo.ds),
    });
    this.stepBar.show(ownStages, {
      // The bar counts stages from 0 and the box from 1, so the first stage previews with the
      // ending _1.
      preview: (stage) => `${Box.STUDENT_STAGE}_${stage + 1}`,
      claim: (stage) => {
        const { need: total } = ownStages.steps[stage];
        // The stage number goes in p1, again counted from 1, and id stays 0 because the pupil
        // claims this for himself.
        claimBox({ type: Box.STUDENT_STAGE, progress: apprenticeVo.ds, total, id: 0, p1: stage + 1 });
      },
      answer: [GEvent.APPRENTICE_SHIP_TASK_SCORE],
    });
    // Sorting works in place, so a copy is sorted and the order of the shared task list stays
    // untouched.
    this.tasks.replaceAll([...App.task.apprenticeTaskList].sort(App.task.taskCompareFun8));
  }
}
