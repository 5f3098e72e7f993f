/*
 * Describes to Lesson, as settings alone, how a player is led from the left toolbar button to a
 * rebirth.
 */
import { App } from '#core/App';
import { GuideConst } from '#core/tables/GuideConst';
import { UIConst } from '#core/tables/UIConst';
import { NoviceArrowManager } from '#guide/arrow/NoviceArrowManager';
import { type Arrow, type Entry, Lesson, type Steps } from '#guide/Lesson';
import { LeftToolBar } from '#hud/side/LeftToolBar';
import { RedPointUtils } from '#redpoint/RedPointUtils';

const { STEP_1, STEP_2, STEP_3, TYPE_REINCARNATE } = GuideConst;

/** Leads to the first rebirth. */
export class NoviceReincarnate extends Lesson {
  protected override report = TYPE_REINCARNATE;
  protected override answers = true;
  protected override look: Arrow = { text: 'guid50' };
  protected override entry: Entry = {
    at: () => LeftToolBar.instance.turnupBtn,
    // The entry needs the hub closed and a rebirth that can be had.
    when: () => !App.ui.getUIById(UIConst.TURNPALL) && RedPointUtils.checkRevolveLifeRedPoint(),
    masked: true,
    direction: 'left',
    tap: () => NoviceArrowManager.instance.hideMask(),
  };
  /**
   * RevolveLifeFrame reports the second step with its button when it opens and the third when it
   * closes, which ends the lesson.
   */
  protected override steps: Steps = {
    [STEP_1]: { missing: 'end' },
    [STEP_2]: { missing: 'end', tap: 'end' },
    [STEP_3]: 'end',
  };
}
