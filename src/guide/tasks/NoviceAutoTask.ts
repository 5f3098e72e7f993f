import { App } from '#core/App';
import { GuideConst } from '#core/tables/GuideConst';
import { TaskBar } from '#hud/task/TaskBar';
import { TurnUpToolsBar } from '#hud/task/TurnUpToolsBar';
import { type Entry, Lesson } from '../Lesson.ts';

/** Shows the switch with which the character runs from chapter to chapter by itself. */
export class NoviceAutoTask extends Lesson {
  protected override entry: Entry = {
    at: () => TaskBar.instance.autoTaskBtn,
    when: () => !TaskBar.instance.autoTaskSelected,
    on: App.layer.topLayer,
    // The card above the switch says what is to be done, and the line beside it how.
    keepsFree: () => TurnUpToolsBar.instance,
    fromRight: true,
    text: 'guid41',
    tap: 'end',
  };

  /** Whoever has come to know the switch may have turned it off on purpose. */
  override next(): void {
    this.look = { autoTap: App.task.taskTurnVo.tid === -GuideConst.ID_AUTO_TASK };
    super.next();
  }
}
