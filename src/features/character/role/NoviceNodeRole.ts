import { App } from '#core/App';
import { GuideConst } from '#core/tables/GuideConst';
import { UIConst } from '#core/tables/UIConst';
import { type Arrow, type Entry, Lesson, type Steps } from '#guide/Lesson';
import { isFree } from '#guide/turnTask';
import { MainToolBar } from '#hud/main/MainToolBar';
import { RedPointUtils } from '#redpoint/RedPointUtils';

const { STEP_1, STEP_2, TYPE_ROLE, ID_ROLE_GETREWARD_ARRAY, ID_TU_TASKS_GET_REWARD } = GuideConst;
const SCREEN_GONE = 100;

/** Teaches to wear better gear with one tap. */
export class NoviceNodeRole extends Lesson {
  protected override report = TYPE_ROLE;
  protected override look: Arrow = { text: 'guid3', masked: true };
  /** While there is nothing better to wear, a way to the role screen would lead to nothing. */
  protected override entry: Entry = {
    at: () => MainToolBar.instance.roleBtn,
    when: () => isFree() && RedPointUtils.checkMoreEquipRedPoint(),
  };
  protected override steps: Steps = {
    [STEP_1]: { tap: () => this.closeHop(UIConst.ROLE, { fixed: true, tap: () => this.leave() }) },
    [STEP_2]: () => this.taskHop(SCREEN_GONE),
  };

  private leave(): void {
    if (ID_ROLE_GETREWARD_ARRAY.includes(App.task.taskTurnVo.tid)) App.guide.do(ID_TU_TASKS_GET_REWARD);
    else this.dispose();
  }
}
