import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GuideConst } from '#core/tables/GuideConst';
import { KsEvent } from '#core/tables/KsEvent';
import { UIConst } from '#core/tables/UIConst';
import { NoviceArrowManager } from '#guide/arrow/NoviceArrowManager';
import { type Arrow, type Entry, Lesson, type Steps } from '#guide/Lesson';
import { hasTurnTask, isFree } from '#guide/turnTask';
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

  override next(): void {
    super.next();
    DispatcherManager.addListener(KsEvent.HEARTBEAT, this.goOn, this);
  }

  /** Whoever has put everything on by the card on the map needs no way to the role screen any more. */
  private goOn(): void {
    const { arrowView } = NoviceArrowManager.instance;
    const isShown = arrowView?.target === MainToolBar.instance.roleBtn;
    const isDone = !hasTurnTask() || !RedPointUtils.checkMoreEquipRedPoint();
    if (isShown && isDone && !App.ui.existUI) this.taskHop();
  }

  override dispose(): void {
    DispatcherManager.removeListener(KsEvent.HEARTBEAT, this.goOn, this);
    super.dispose();
  }

  private leave(): void {
    if (ID_ROLE_GETREWARD_ARRAY.includes(App.task.taskTurnVo.tid)) App.guide.do(ID_TU_TASKS_GET_REWARD);
    else this.dispose();
  }
}
