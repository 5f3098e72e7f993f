/*
 * Presents a task of the manual as a claim row. `taskGoal` supplies the common part of the goal,
 * and the task's template adds the points and the goods to it.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import { GEvent } from '#core/tables/GEvent';
import type { TaskVO } from '#core/tasks/TaskVO';
import { Language } from '#core/text/Language';
import { registerPart } from '#engine';
import { ClaimRow, type Goal } from '#widgets/goals/ClaimRow';
import { taskGoal } from '#widgets/goals/taskGoal';
import { ManualVoItem } from './ManualVoItem.ts';

/** A task of the manual. */
export class ManualItem extends ClaimRow<TaskVO> {
  override initView(): void {
    super.initView();
    // Set after the base has prepared its view, so that the goods are drawn by this renderer.
    this.goodsList.itemRenderer = ManualVoItem;
  }

  protected override get goal(): Goal | undefined {
    // A row without a task has no goal.
    if (!this.data) return undefined;
    const { p2, p3 } = this.data.taskTemplate;
    return {
      ...taskGoal(this.data, GEvent.TASK_MANUAL_UPDATE),
      reward: Language.getString('script_manual_points', Number(p2)),
      goods: TemplateManager.getPreviewGInfoByKey(String(p3)),
    };
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    ManualItem: ManualItem;
  }
}

registerPart('ManualItem', ManualItem);
