/*
 * Leads the player through strengthening and stars by pointing at buttons of the store. The
 * strengthening lesson replaces the second step and, once its view is shown, keeps pointing at the
 * same button until the task is over or nothing can rise.
 */
import { App } from '#core/App';
import { raisePlan } from '#core/growth/raisePlan';
import { GuideConst } from '#core/tables/GuideConst';
import { UIConst } from '#core/tables/UIConst';
import type { DisplayObject } from '#engine';
import type { Arrow, Steps } from '#guide/Lesson';
import { SLOTS } from '../core/slots.ts';
import { ForgeLesson } from '../ForgeLesson.ts';
import { strengthening } from './growth.ts';

const AGAIN = 50;

/** Strengthens all slots with one press, as often as the realm's task asks for it. */
export class NoviceStrengthen extends ForgeLesson {
  protected override look: Arrow = { text: 'guid4' };
  protected override tab = 'intensifyBtn';
  protected override button = 'onekeyIntensifyBtn';

  protected override steps: Steps = {
    ...this.steps,
    [GuideConst.STEP_2]: () => this.taskHop(),
  };

  protected override shown(view: Record<string, DisplayObject | undefined>): void {
    const button = view[this.button];
    if (button) this.again(button);
    else this.dispose();
  }

  private again(button: DisplayObject): void {
    // An empty plan must end the lesson as well as a finished task does: without that check, a
    // player short of coins or stones would be sent to a button that no longer helps, again and
    // again.
    const canRise = raisePlan(strengthening, SLOTS).parts.length > 0;
    if (App.task.taskTurnVo.taskOver || !canRise) this.closeHop(UIConst.STORE, { tap: 'wait' });
    else this.point(button, { tap: () => this.later(AGAIN, () => this.again(button)) });
  }
}

/** @protocol */
export class NoviceUpstar extends ForgeLesson {
  protected override look: Arrow = { text: 'guid27' };
  protected override tab = 'casetBtn';
  protected override button = 'upstarBtn';
}
