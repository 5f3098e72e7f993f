/*
 * Shows the garden's quiz: a countdown to its start, then each question with its two answers, and
 * at last which one was right. `announce` and `ask` bring in what is known, while `choose` handles
 * a tap and passes the area on as an event. The question and the chosen area are kept between
 * calls, because the same question can come again with its right answer. Countdown and closing
 * share `stopTime`, so at most one of them is running.
 */
import { DispatcherManager } from '#core/events/DispatcherManager';
import { LayerManager } from '#core/screens/LayerManager';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { countdown, later } from '#core/time/later';
import { type Button, type DisplayObject, Events, type Label } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showPart } from '#widgets/dialogs/showPart';
import type { Question } from './protocol.ts';

/** The areas have these colours on the map, too. */
const DIM = 0.5;
/** Milliseconds for which the last answer stays. */
const READ = 5000;

/** In the garden: the question, and the two areas that stand for its answers. */
export class LeisureAnswerView extends BaseUI {
  declare countLab: Label;
  declare timeLab: Label;
  declare questionLab: Label;
  declare answerGroup: DisplayObject;
  declare answerBtn_1: Button;
  declare answerBtn_2: Button;
  declare wordLab: Label;
  /**
   * Null until the first question, and taps do nothing until then.
   */
  private question: Question | null = null;
  /**
   * The area, 1 or 2; 0 while none is chosen.
   */
  private chosen = 0;
  /**
   * Does nothing at first, so that it can be called before any timer has started.
   */
  private stopTime = () => {};

  constructor() {
    super('LeisureAnswerView');
    this.horizontalCenter = 0;
    this.top = 40;
  }

  /**
   * Puts the view on its layer but hidden; it appears with the first announcement or question.
   */
  show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.UI);
    this.visible = false;
  }

  override initEvent(): void {
    for (const [index, button] of this.buttons.entries())
      button.addEventListener(Events.TOUCH_TAP, () => this.choose(index + 1));
  }

  private get buttons(): Button[] {
    return [this.answerBtn_1, this.answerBtn_2];
  }

  /** Questions begin at a second of the server. */
  announce(start = 0): void {
    // Without a start there is nothing to count down to, and the view stays as it is.
    if (!start) return;
    this.visible = true;
    this.questionLab.text = Language.getString('leisure_soon');
    this.countLab.text = this.wordLab.text = '';
    showPart(this.answerGroup, false);
    this.runTo(start);
  }

  ask(question: Question): void {
    const { no, total, text, a1, a2, end, right = 0, own = 0 } = question;
    // Only another number clears the choice. When the same question returns with its right answer,
    // the choice is still needed for the verdict.
    if (no !== this.question?.no) this.chosen = 0;
    // A choice that comes with the question goes first; 0 keeps the one made here. This has to
    // precede `showRight`, which compares it.
    this.chosen = own || this.chosen;
    this.question = question;
    this.visible = true;
    this.questionLab.text = text;
    this.countLab.text = Language.getString('public022', no, total);
    showPart(this.answerGroup, true);
    for (const [index, button] of this.buttons.entries()) button.label = index ? a2 : a1;
    if (right) this.showRight(right, no === total);
    else {
      this.wordLab.text = Language.getString('leisure_choose');
      this.runTo(end);
    }
    this.showChosen(right);
  }

  /** The player turns to an area: the garden leads him there. */
  choose(area: number): void {
    const { question } = this;
    // Ignores taps before a question, after its right answer is known, and on the area already
    // chosen, so the event isn't sent twice for one choice.
    if (!question || question.right || area === this.chosen) return;
    this.chosen = area;
    this.showChosen(0);
    DispatcherManager.dispatch(GEvent.SELECT_LEISURE_ANSWER, area);
  }

  private showChosen(right: number): void {
    // The right answer outranks the choice: with 1 chosen and 2 right, button 1 is dimmed and
    // button 2 is lit. With neither, both stay bright.
    const lit = right || this.chosen;
    for (const [index, button] of this.buttons.entries()) button.alpha = !lit || lit === index + 1 ? 1 : DIM;
  }

  private showRight(right: number, isLast: boolean): void {
    // A countdown still running would write its seconds back into the emptied label.
    this.stopTime();
    this.timeLab.text = '';
    const word = !this.chosen ? 'leisure_missed' : this.chosen === right ? 'secure_right' : 'secure_wrong';
    this.wordLab.text = Language.getString(word);
    // After the last question only, the position is reset and the view closes 5 seconds later. A
    // new announcement or question in that time stops the closing.
    if (!isLast) return;
    DispatcherManager.dispatch(GEvent.LEISURE_RESET_POSITION);
    // What was right can still be read. Then the garden is as quiet as before.
    this.stopTime = later(this, READ, () => {
      this.visible = false;
    });
  }

  private runTo(end: number): void {
    // Without this, an earlier countdown would go on writing into the same label, or a pending
    // closing would hide the new question.
    this.stopTime();
    this.stopTime = countdown(this, end, (left) => (this.timeLab.text = `${left}`));
  }
}
