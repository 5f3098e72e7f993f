/*
 * Leads the player from the talisman button to a fed mount and out again. MountView drives it by
 * executing steps, some of which carry a button: STEP_1 and STEP_5 just store theirs, while STEP_2
 * and STEP_4 use the stored one after the tap. The storing steps therefore have to arrive before
 * those taps.
 */
import { GuideConst } from '#core/tables/GuideConst';
import { UIConst } from '#core/tables/UIConst';
import type { DisplayObject } from '#engine';
import { type Entry, Lesson, type Steps } from '#guide/Lesson';
import { isFree } from '#guide/turnTask';
import { BottomBtnBar } from '#hud/bottom/BottomBtnBar';

const { STEP_0, STEP_1, STEP_2, STEP_3, STEP_4, STEP_5, TYPE_ROLE_MOUNT_ACTIVATE } = GuideConst;
const SOON = 50;

/** Teaches to win a mount, and to feed the one that the player rides. */
export class NoviceMountActivate extends Lesson {
  protected override report = TYPE_ROLE_MOUNT_ACTIVATE;
  protected override answers = true;
  protected override entry: Entry = {
    at: () => BottomBtnBar.instance.talismanBtn,
    when: isFree,
    text: 'guid43',
  };
  protected override steps: Steps = {
    // Whoever has none to ride yet wins one first.
    [STEP_0]: { tap: 'wait' },
    [STEP_1]: (pillBtn?: DisplayObject) => {
      this.pillBtn = pillBtn;
    },
    [STEP_2]: {
      missing: 'end',
      // The button is read after the wait, not when the steps are defined, so the one that STEP_1
      // stored last is used.
      tap: () => this.later(SOON, () => this.point(this.pillBtn, { missing: 'end', tap: 'wait' })),
    },
    [STEP_3]: 'end',
    [STEP_4]: { masked: true, tap: () => this.later(SOON, () => this.leavePills()) },
    [STEP_5]: (closeBtn?: DisplayObject) => {
      this.closeBtn = closeBtn;
    },
  };
  private pillBtn?: DisplayObject;
  private closeBtn?: DisplayObject;

  private leavePills(): void {
    // With no close button stored, the lesson points at nothing more here.
    if (this.closeBtn)
      this.point(this.closeBtn, { masked: true, tap: () => this.closeHop(UIConst.TALISMAN) });
  }
}
