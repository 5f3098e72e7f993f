import { GuideConst } from '#core/tables/GuideConst';
import { UIConst } from '#core/tables/UIConst';
import type { DisplayObject } from '#engine';
import { TaskBar } from '#hud/task/TaskBar';
import { TurnUpToolsBar } from '#hud/task/TurnUpToolsBar';
import { type Arrow, type Entry, Lesson, type Steps } from '../Lesson.ts';

/** From the realm's task to the furnace, and back to the reward. @protocol */
export class NoviceTurnUpTaskBarSmelting extends Lesson {
  protected override report = GuideConst.TYPE_SMELTING;
  protected override answers = true;
  protected override look: Arrow = { text: 'guid44' };
  protected override entry: Entry = {
    at: () => TurnUpToolsBar.instance,
    on: TaskBar.instance,
  };
  protected override steps: Steps = {
    [GuideConst.STEP_1]: (button?: DisplayObject) => this.pointOnce(button),
    [GuideConst.STEP_2]: () => this.taskHop(),
  };
  private hasPointed = false;

  /** The furnace reports its button again whenever its goods change. */
  private pointOnce(button?: DisplayObject): void {
    if (this.hasPointed) return;
    this.hasPointed = true;
    this.point(button, { masked: true, tap: () => this.closeHop(UIConst.SMELTING, { tap: 'wait' }) });
  }
}
