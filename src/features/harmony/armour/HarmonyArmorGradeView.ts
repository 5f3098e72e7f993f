/*
 * Fills in `ArmourPage` for the grades of the pieces. Its type makes the list items show grades
 * and open the grade popup.
 */
import { App } from '#core/App';
import { ArmourPage } from './ArmourPage.ts';
import { armourGrades, GRADES_A_LEVEL, gradeSuit } from './growth.ts';
import { PieceType } from './HarmonyArmorStepItem.ts';

/** The grades of the armour. */
export class HarmonyArmorGradeView extends ArmourPage {
  protected override readonly pieces = armourGrades;
  protected override readonly suit = gradeSuit;
  protected override readonly type = PieceType.GRADE;
  protected override readonly tip = 'HarmonyArmorGradeTipPopUI';
  protected override readonly dot = 'checkArmorGradeSuitRed';

  /**
   * Must use the same product as the grade tip, or page and tip would show different counts for
   * one level.
   */
  protected override count(level: number): number {
    return App.harmony.getSuitGrade(GRADES_A_LEVEL * level);
  }
}
