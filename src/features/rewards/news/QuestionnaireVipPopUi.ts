/*
 * Lets the player pick one of five grades, add some words and send both. The toggle group holds
 * the choice, and submitting without one gives a tip and leaves the window open.
 */
import { GObj } from '#core/GObj';
import { msgTip } from '#core/globals';
import { Language } from '#core/text/Language';
import { type Button, Events, type TextInput, type ToggleButton, ToggleButtonGroup } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { QuestionnaireVipMsgProxy } from './QuestionnaireVipMsgProxy.ts';

/** Asks players of a VIP grade how content they are. */
export class QuestionnaireVipPopUi extends PopUI {
  declare gradeBtn_1: ToggleButton;
  declare gradeBtn_2: ToggleButton;
  declare gradeBtn_3: ToggleButton;
  declare gradeBtn_4: ToggleButton;
  declare gradeBtn_5: ToggleButton;
  declare answerInput: TextInput;
  declare submitBtn: Button;
  private readonly grades = new ToggleButtonGroup();

  override initView(): void {
    const { gradeBtn_1, gradeBtn_2, gradeBtn_3, gradeBtn_4, gradeBtn_5 } = this;
    // The order matters: the place in the group is what becomes the grade.
    for (const button of [gradeBtn_1, gradeBtn_2, gradeBtn_3, gradeBtn_4, gradeBtn_5])
      this.grades.addToggleButton(button);
  }

  override initEvent(): void {
    this.submitBtn.addEventListener(Events.TOUCH_TAP, this.__submitHandler, this);
  }

  override dispose(): void {
    // A second call must not dispose of the group again.
    if (this.destory) return;
    this.grades.dispose();
    super.dispose();
  }

  private __submitHandler(): void {
    const { selectedIndex } = this.grades;
    if (selectedIndex < 0) {
      msgTip(Language.getString('feed_back_6'));
      return;
    }
    // The group counts from 0, so the third button sends grade 3. The words may be empty; the
    // thanks do not wait for a reply.
    QuestionnaireVipMsgProxy.sendAnswer(this.answerInput.text.trim(), selectedIndex + 1);
    msgTip(Language.getString('redenvelope_20'));
    GObj.disposeObject(this);
  }
}
