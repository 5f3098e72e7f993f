/*
 * Words the tip of the step suit for the frame that `SuitTip` provides. Here the level of the suit
 * is itself the step that pieces must reach, so it goes into count and captions unconverted.
 */
import { App } from '#core/App';
import { Color } from '#core/tables/Color';
import { Language } from '#core/text/Language';
import { getArmorStepSuitAttrByGrade, stepSuit } from './growth.ts';
import { SuitTip } from './SuitTip.ts';

/**
 * The stored value is in hundredths of what is shown: 250 reads as 2.5.
 */
const effectAt = (level: number) => Language.getString('armor11', getArmorStepSuitAttrByGrade(level) / 100);

/** The suit that rises with the steps of all pieces. */
export class HarmonyArmorStepTipPopUI extends SuitTip {
  protected override readonly growth = stepSuit;
  protected override readonly icon = 'harmonyarmor_json.harmonyarmor_step_icon_png';

  /**
   * The label is set after the base class has drawn, so that this text is the one that stays.
   */
  override updateView(): void {
    super.updateView();
    this.maxLabel.text = Language.getString('soul68');
  }

  protected override count(level: number): number {
    return App.harmony.getSuitStep(level);
  }

  protected override now(level: number) {
    return { caption: Language.getString('armor10', level, Color.B_S), effect: effectAt(level) };
  }

  /**
   * The caption carries both the wanted step and the number of pieces already there.
   */
  protected override next(level: number, colour: string) {
    const caption = Language.getString('armor9', level, colour, this.count(level));
    return { caption, effect: effectAt(level) };
  }
}
