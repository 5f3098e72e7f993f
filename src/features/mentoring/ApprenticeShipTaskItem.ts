/*
 * Turns a task into the goal that a ClaimRow shows, starting from incomeGoal and replacing some of
 * its fields. The title gains the number of times left, and the tea task gets its own way to go.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import type { TaskVO } from '#core/tasks/TaskVO';
import { Language } from '#core/text/Language';
import { ClaimRow, type Goal } from '#widgets/goals/ClaimRow';
import { incomeGoal } from '#widgets/goals/taskGoal';
import { TEA_TASK } from './tea.ts';

/** The ground of tasks below this weight, and that of the others. */
const WEIGHTY = 3;
const LIGHT_GROUND = 'familylar_json.familylar_list_bg_yellow_png';
const WEIGHTY_GROUND = 'familylar_json.familylar_list_bg_blue_png';

/** A task by which a pupil grows, some of them several times a day. */
export class ApprenticeShipTaskItem extends ClaimRow<TaskVO | undefined> {
  protected override get goal(): Goal | undefined {
    if (!this.data) return undefined;
    const { title, type, repeatMax = 1, p1, st = 0 } = this.data.taskTemplate;
    const goal = incomeGoal(this.data, GEvent.APPRENTICE_SHIP_TASK_SCORE);
    // Finished runs are counted by task type: with repeatMax 3 and 1 finished, 2 are left. At 0
    // the title stands without a count.
    const left = repeatMax - (App.apprentice.apprenticeVo.taskfinishmap[type] ?? 0);
    // The fields after the spread win over those of incomeGoal, so the order matters.
    return {
      ...goal,
      title: left > 0 ? `${title} ${Language.getString('apprentice38', left)}` : title,
      reward: p1 ? Language.getString('mentor_brings', p1) : '',
      ground: st < WEIGHTY ? LIGHT_GROUND : WEIGHTY_GROUND,
      go: type === TEA_TASK ? () => DispatcherManager.dispatch(GEvent.APPRENTICE_SHIP_TEA_SKIP) : goal.go,
    };
  }
}
