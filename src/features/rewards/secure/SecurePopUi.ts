/*
 * Asks the questions of questions.ts one by one and sends the chosen places together at the end. A
 * tap leads from answer through a pause of LOOK either to ask, for the next question, or to hand,
 * which sends. The popup closes itself when the server's info carries a status other than 0.
 */
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { later } from '#core/time/later';
import { type Button, Events, type Label } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { LeisureMsgProxy, SecureStep } from '../../quiz/garden/LeisureMsgProxy.ts';
import { QUESTIONS, SEPARATOR } from './questions.ts';

/** Milliseconds for a look at the right answer. */
const LOOK = 1400;

/** The questions about a safe account, one after the other. Each shows its right answer before the next one comes. */
export class SecurePopUi extends PopUI {
  declare countLab: Label;
  declare questionLab: Label;
  declare answerBtn_0: Button;
  declare answerBtn_1: Button;
  declare answerBtn_2: Button;
  declare wordLab: Label;
  /**
   * Its length is also the number of the question to ask next, counted from 0. Three right answers
   * leave 2, 0, 1 here.
   */
  private readonly answers: number[] = [];
  private isShowing = false;

  override initEvent(): void {
    for (const [place, button] of this.buttons.entries())
      button.addEventListener(Events.TOUCH_TAP, () => this.answer(place));
    this.listen(GEvent.SECURE_INFO, () => {
      if (App.leisure.secureInfo?.status) GObj.disposeObject(this);
    });
  }

  override initData(): void {
    this.ask();
  }

  private get buttons(): Button[] {
    return [this.answerBtn_0, this.answerBtn_1, this.answerBtn_2];
  }

  /**
   * The first piece of the text is the question, the rest are its answers in order. Kind and alpha
   * are set back because answer has changed them.
   */
  private ask(): void {
    const { key } = QUESTIONS[this.answers.length];
    const [question, ...answers] = Language.getString(key).split(SEPARATOR);
    this.isShowing = false;
    this.countLab.text = Language.getString('public022', this.answers.length + 1, QUESTIONS.length);
    this.questionLab.text = question;
    this.wordLab.text = '';
    for (const [place, button] of this.buttons.entries())
      Object.assign(button, { label: answers[place], kind: 'small', alpha: 1 });
  }

  /**
   * Taps during the pause are ignored; otherwise a quick second tap would count for the next
   * question. The question on show is the last one pushed, hence the length minus 1.
   */
  private answer(place: number): void {
    if (this.isShowing) return;
    // After the last one only an answer that got lost comes back here.
    if (this.answers.length < QUESTIONS.length) this.answers.push(place);
    const { right } = QUESTIONS[this.answers.length - 1];
    this.isShowing = true;
    this.wordLab.text = Language.getString(place === right ? 'secure_right' : 'secure_wrong');
    for (const [index, button] of this.buttons.entries())
      Object.assign(button, index === right ? { kind: 'smallPrimary' } : { alpha: 0.45 });
    later(this, LOOK, () => (this.answers.length < QUESTIONS.length ? this.ask() : this.hand()));
  }

  /**
   * Opens the buttons again, so that a tap can send the same answers once more if no reply came.
   */
  private hand(): void {
    this.isShowing = false;
    const { answers } = this;
    sendOnce(this, () => LeisureMsgProxy.sendAntiFraud(SecureStep.ANSWER, answers), GEvent.SECURE_INFO);
  }
}
