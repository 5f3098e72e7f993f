/*
 * Fills in `ArmourPage` for the steps of the pieces. Its type makes the list items show steps and
 * open the step popup.
 */
import { App } from '#core/App';
import { ArmourPage } from './ArmourPage.ts';
import { armourSteps, stepSuit } from './growth.ts';
import { PieceType } from './HarmonyArmorStepItem.ts';

/** The steps of the armour. */
export class HarmonyArmorStepView extends ArmourPage {
  protected override readonly pieces = armourSteps;
  protected override readonly suit = stepSuit;
  protected override readonly type = PieceType.STEP;
  protected override readonly tip = 'HarmonyArmorStepTipPopUI';
  protected override readonly dot = 'checkArmorStepSuitRed';

  /**
   * A level of this suit equals a step: level 4 counts the pieces for step 4.
   */
  protected override count(level: number): number {
    return App.harmony.getSuitStep(level);
  }
}
