/*
 * The entry shows the way to the realm's task while isFree allows it. The button comes later,
 * handed over with the first reported step, and is pointed at only if hasTurnTask still holds
 * then.
 */
import { GuideConst } from '#core/tables/GuideConst';
import type { DisplayObject } from '#engine';
import { TaskBar } from '#hud/task/TaskBar';
import { type Arrow, type Entry, Lesson, type Steps } from '../Lesson.ts';
import { hasTurnTask, isFree } from '../turnTask.ts';

/** From the realm's task to the card that it asks for. */
export class NovicePrivilege extends Lesson {
  protected override report = GuideConst.TYPE_PRIVILEGE;
  protected override look: Arrow = { text: 'privilege111' };
  /**
   * Without a turn task bar this yields undefined instead of failing.
   */
  protected override entry: Entry = { at: () => TaskBar.instance.turnTaskBar?.backGroup, when: isFree };
  protected override steps: Steps = {
    [GuideConst.STEP_1]: (button?: DisplayObject) => {
      if (hasTurnTask()) this.point(button, { wait: 9 });
    },
  };
}
