import { App } from '#core/App';
import { GuideConst } from '#core/tables/GuideConst';
import { UIConst } from '#core/tables/UIConst';
import type { DisplayObject } from '#engine';
import { type Arrow, type Entry, Lesson, type Steps } from '#guide/Lesson';
import { isFree } from '#guide/turnTask';
import { MainToolBar } from '#hud/main/MainToolBar';

const { STEP_1, STEP_2, ROLE_GATHER_EQUIP } = GuideConst;
const [WORN, RAISED] = [100, 50];

/** Teaches to raise a suit of the collection by the gear that is worn. */
export class NoviceNodeRoleGatherEquip extends Lesson {
  protected override report = ROLE_GATHER_EQUIP;
  protected override look: Arrow = { text: 'guid57', masked: true };
  protected override entry: Entry = { at: () => MainToolBar.instance.roleBtn, when: isFree };
  protected override steps: Steps = {
    [STEP_1]: (wearBtn?: DisplayObject | null, gatherBtn?: DisplayObject) => {
      const collect = () => this.point(gatherBtn);
      if (wearBtn) this.point(wearBtn, { tap: () => this.later(WORN, collect) });
      else collect();
    },
    [STEP_2]: (raiseBtn?: DisplayObject, closeBtn?: DisplayObject) => {
      if (raiseBtn?.visible) this.pointAtRaising(raiseBtn, closeBtn);
    },
  };

  private pointAtRaising(raiseBtn: DisplayObject, closeBtn?: DisplayObject): void {
    this.point(raiseBtn, {
      tap: () => {
        if (App.task.taskTurnVo.taskOver) this.later(RAISED, () => this.leave(closeBtn));
        else this.pointAtRaising(raiseBtn, closeBtn);
      },
    });
  }

  private leave(closeBtn?: DisplayObject): void {
    if (closeBtn?.visible)
      this.point(closeBtn, { text: undefined, y: -20, tap: () => this.closeHop(UIConst.ROLE) });
  }
}
