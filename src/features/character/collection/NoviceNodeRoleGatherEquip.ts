import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { UIConst } from '#core/tables/UIConst';
import type { DisplayObject } from '#engine';
import { type Arrow, type Entry, Lesson, type Steps } from '#guide/Lesson';
import { hasTurnTask, isFree } from '#guide/turnTask';
import { MainToolBar } from '#hud/main/MainToolBar';

const { STEP_1, STEP_2, ROLE_GATHER_EQUIP } = GuideConst;
const WORN = 100;

/** Teaches to raise a suit of the collection by the gear that is worn. */
export class NoviceNodeRoleGatherEquip extends Lesson {
  protected override report = ROLE_GATHER_EQUIP;
  protected override look: Arrow = { text: 'guid57', masked: true };
  protected override entry: Entry = { at: () => MainToolBar.instance.roleBtn, when: isFree };
  protected override steps: Steps = {
    [STEP_1]: (wearBtn?: DisplayObject | null, gatherBtn?: DisplayObject) => {
      // The role's screen goes on reporting behind the collection, with each piece that the road brings.
      if (this.isLeaving() || this.closeBtn?.stage) return;
      const collect = () => this.point(gatherBtn);
      if (wearBtn) this.point(wearBtn, { tap: () => this.later(WORN, collect) });
      else collect();
    },
    [STEP_2]: (raiseBtn?: DisplayObject, closeBtn?: DisplayObject) => {
      this.closeBtn = closeBtn;
      if (!this.isLeaving() && raiseBtn?.visible) this.pointAtRaising(raiseBtn);
    },
  };
  /** That of the collection, which lies on the role's screen. */
  private closeBtn?: DisplayObject;

  override next(): void {
    DispatcherManager.addListener(GEvent.TASK_TURNUP_UPDATE, this.isLeaving, this);
    super.next();
  }

  override dispose(): void {
    DispatcherManager.removeListener(GEvent.TASK_TURNUP_UPDATE, this.isLeaving, this);
    super.dispose();
  }

  private pointAtRaising(raiseBtn: DisplayObject): void {
    this.point(raiseBtn, { tap: () => this.pointAtRaising(raiseBtn) });
  }

  /** Once the task is done, the lesson leads out of both screens, whatever they report. */
  private isLeaving(): boolean {
    const { closeBtn } = this;
    if (hasTurnTask()) return false;
    if (closeBtn?.stage) this.point(closeBtn, { text: undefined, y: -20, tap: () => this.leaveRole() });
    else this.leaveRole();
    return true;
  }

  private leaveRole(): void {
    this.closeHop(UIConst.ROLE);
  }
}
