import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { UIConst } from '#core/tables/UIConst';
import type { DisplayObject } from '#engine';
import { type Entry, Lesson, type Steps } from '#guide/Lesson';
import { LeftToolBar } from '#hud/side/LeftToolBar';
import { RedPointUtils } from '#redpoint/RedPointUtils';

const { STEP_1, STEP_2, STEP_3, TYPE_TURNUP_ACTIVATE } = GuideConst;
const AFTER_TAP = 1;

/** Claims the points of a finished trial, and reaches the next realm with them. */
export class NoviceTurnUpActivateSkill extends Lesson {
  protected override report = TYPE_TURNUP_ACTIVATE;
  protected override entry: Entry = {
    at: () => LeftToolBar.instance.turnupBtn,
    // Whoever has a realm knows how to claim, and is only told that the next one can be reached.
    when: () =>
      !App.ui.getUIById(UIConst.TURNPALL) &&
      (RedPointUtils.checkTurnupRedPoint() ||
        (!App.player.turnupInfo.grade && RedPointUtils.checkTurnUpTaskAchieveRedPoint())),
    direction: 'up',
    text: 'guid54',
    masked: true,
    tap: () => this.receive(),
  };
  protected override steps: Steps = {
    [STEP_1]: (claimBtn?: DisplayObject) => {
      if (!this.isReady) this.point(claimBtn, { masked: true, tap: () => this.receive() });
    },
    [STEP_2]: (actionBtn?: DisplayObject) => {
      this.actionBtn = actionBtn;
      if (this.isReady) this.pointAtAction();
    },
    [STEP_3]: (closeBtn?: DisplayObject) => {
      this.closeBtn = closeBtn;
    },
  };
  /** The points that the first realm asks for. */
  private readonly cond = 50;
  private actionBtn?: DisplayObject;
  private closeBtn?: DisplayObject;

  private get isReady(): boolean {
    return App.playerVo.fcul >= this.cond;
  }

  private receive(): void {
    if (this.isReady) this.pointAtAction();
    this.later(AFTER_TAP, () => DispatcherManager.dispatch(GEvent.ARROW_RECIVE_GET));
  }

  private pointAtAction(): void {
    this.point(this.actionBtn, {
      masked: true,
      tap: () => this.later(AFTER_TAP, () => this.point(this.closeBtn, { masked: true, tap: 'end' })),
    });
  }
}
