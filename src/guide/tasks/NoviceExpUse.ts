/*
 * Declares a lesson that starts at the bag button while the realm's present task is one of a
 * listed few, and whose first reported step takes the tap that ends it.
 */
import { App } from '#core/App';
import { GuideConst } from '#core/tables/GuideConst';
import { MainToolBar } from '#hud/main/MainToolBar';
import { type Entry, Lesson, type Steps } from '../Lesson.ts';

/** To the goods in the bag that give experience. */
export class NoviceExpUse extends Lesson {
  protected override report = GuideConst.EXP_USE;
  protected override answers = true;
  protected override entry: Entry = {
    at: () => MainToolBar.instance.bagBtn,
    on: App.layer.toolsLayer,
    text: 'guid23',
  };
  protected override steps: Steps = { [GuideConst.STEP_1]: { direction: '', tap: 'end' } };

  override canDisplay(): boolean {
    // The list is read at each call, so an id added later counts at once.
    return GuideConst.ID_EXP_USE.includes(App.task.taskTurnVo.tid);
  }
}
