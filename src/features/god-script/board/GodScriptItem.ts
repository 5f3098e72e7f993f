/*
 * Turns a task of the script into the goal that a claim row draws, and hands the row's button to
 * the guide once its reward can be claimed. The row's own claiming comes from `taskGoal`.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { TaskHelp } from '#core/tasks/TaskHelp';
import type { TaskVO } from '#core/tasks/TaskVO';
import { registerPart } from '#engine';
import { ClaimRow, type Goal } from '#widgets/goals/ClaimRow';
import { taskGoal } from '#widgets/goals/taskGoal';
import { isTaken } from './tasks.ts';

const { ACTIVE_GOD, STEP_2 } = GuideConst;

/** A task of the script. */
export class GodScriptItem extends ClaimRow<TaskVO> {
  protected override get goal(): Goal | undefined {
    const task = this.data;
    if (!task) return undefined;
    const { p3, p4, maxValue } = task.taskTemplate;
    const claimed = isTaken(task);
    // The spread comes first so that the fields below it win. A claimed task shows a full bar
    // whatever its count says: with `maxValue` 5 and `pro` 0 it reads 5.
    return {
      ...taskGoal(task, GEvent.TASK_GOD_SCRIPT_UPDATE),
      progress: claimed ? maxValue : task.pro,
      claimed,
      goods: TemplateManager.getPreviewGInfoByKey(String(p3)),
      go() {
        // Closing comes before the skip, so that it cannot hit the screen that the skip opens.
        App.ui.closeAll();
        DispatcherManager.dispatch(GEvent.DRAGON_CRAFT_CLOSE_POPUI);
        TaskHelp.skip(p4);
      },
    };
  }

  override dataChanged(): void {
    super.dataChanged();
    if (this.initFinish && this.canUpgrade)
      App.guide.execute(ACTIVE_GOD, STEP_2, this.actionBtn, this.itemIndex);
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    GodScriptItem: GodScriptItem;
  }
}

registerPart('GodScriptItem', GodScriptItem);
