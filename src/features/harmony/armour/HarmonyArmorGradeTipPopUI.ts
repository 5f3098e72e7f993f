/*
 * Words the tip of the grade suit for the frame that `SuitTip` provides. The base class finds the
 * level and picks the colour; this class turns the level into the grade its pieces need and the
 * effect it gives.
 */
import { App } from '#core/App';
import { Color } from '#core/tables/Color';
import { Language } from '#core/text/Language';
import { GRADES_A_LEVEL, gradeSuit } from './growth.ts';
import { SuitTip } from './SuitTip.ts';

const effectAt = (level: number) => Language.getString('armor12', level);

/** The suit that rises with the grades of all pieces, ten at a time. */
export class HarmonyArmorGradeTipPopUI extends SuitTip {
  protected override readonly growth = gradeSuit;
  protected override readonly icon = 'harmonyarmor_json.harmonyarmor_grade_icon_png';

  /**
   * The suit counts in levels but the pieces in grades, hence the product: at ten grades a level,
   * level 3 counts pieces for grade 30.
   */
  protected override count(level: number): number {
    return App.harmony.getSuitGrade(GRADES_A_LEVEL * level);
  }

  protected override now(level: number) {
    const caption = Language.getString('ssuit46', GRADES_A_LEVEL * level, Color.B_S);
    return { caption, effect: effectAt(level) };
  }

  protected override next(level: number, colour: string) {
    const caption = Language.getString('ssuit45', GRADES_A_LEVEL * level, colour, this.count(level));
    return { caption, effect: effectAt(level) };
  }
}
