/*
 * Leads a new player from the role button to a fashion that is made and worn. FashionView calls
 * STEP_3 and STEP_4 on its redraws; the first points at the make button, the second only stores
 * the wear button. A tap on making then starts the move to wearing after a short wait.
 */
import { App } from '#core/App';
import { GuideConst } from '#core/tables/GuideConst';
import { UIConst } from '#core/tables/UIConst';
import type { DisplayObject } from '#engine';
import { type Arrow, type Entry, Lesson, type Steps } from '#guide/Lesson';
import { MainToolBar } from '#hud/main/MainToolBar';

const { STEP_1, STEP_2, STEP_3, STEP_4, ROLE_SUIT_EQUIP } = GuideConst;
const SOON = 100;

/** Teaches to make a fashion, and to wear it. */
export class NoviceNodeRoleSuitEquip extends Lesson {
  protected override report = ROLE_SUIT_EQUIP;
  protected override look: Arrow = { text: 'guid58', masked: true };
  protected override entry: Entry = { at: () => MainToolBar.instance.roleBtn, when: () => !App.ui.existUI };
  protected override steps: Steps = {
    [STEP_1]: {},
    [STEP_2]: { x: -48, y: -10, missing: 'end' },
    // The button goes on to raise what it has made, which nobody has to.
    [STEP_3]: (makeBtn?: DisplayObject) => {
      if (!this.isMade) this.point(makeBtn, { tap: () => this.make() });
    },
    // Pointing here at once would draw the arrow away from the make button, as both steps are
    // called in one go.
    [STEP_4]: (wearBtn?: DisplayObject) => {
      this.wearBtn = wearBtn;
    },
  };
  private wearBtn?: DisplayObject;
  /**
   * Set at the tap, so later redraws of the page don't point at the make button again.
   */
  private isMade = false;

  private make(): void {
    this.isMade = true;
    this.later(SOON, () => this.pointAtWearing());
  }

  /**
   * The tap on wearing moves on to closing the role screen.
   */
  private pointAtWearing(): void {
    this.point(this.wearBtn, { tap: () => this.closeHop(UIConst.ROLE) });
  }
}
