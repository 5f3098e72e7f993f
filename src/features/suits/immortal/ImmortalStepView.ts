/*
 * Ties the shared raising panel to the steps of a part and adds a button that opens the popup of
 * their master. Grades for the cells come from immortalSteps, and the power from the shared
 * record.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { type Button, Events } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { dots } from '#widgets/base/dots';
import type { CellLook } from '#widgets/growth/GrowthCell';
import type { SuperSuitRecord } from '../core/SuperSuitRecord.ts';
import { RaisePanel } from '../RaisePanel.ts';
import { immortalSteps } from './growth.ts';
import { partCell } from './partPiece.ts';

/** The steps of the chosen part, and the way to their master. */
export class ImmortalStepView extends RaisePanel<SuperSuitRecord> {
  declare masterBtn: Button;
  protected override readonly row = immortalSteps;

  override initEvent(): void {
    this.masterBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popupByName(UIConst.SUPER_SUIT, 'EvoluSuitPopUI'),
    );
    // The master's dot depends on the steps of the parts as well as on its own grade, so both
    // events have to refresh it.
    dots(this, {
      on: this.masterBtn,
      rule: () => RedPointUtils.checkEvoluMaster(),
      events: [GEvent.IMMOR_STEP_EVENT, GEvent.IMMOR_STEP_MASTER_EVENT],
    });
  }

  override partLook(part: number): CellLook {
    return { ...partCell(part, immortalSteps.grade(App.superSuit, part)), dot: this.canRaise(part) };
  }

  override get power(): number {
    return App.superSuit.evoluCap;
  }
}
