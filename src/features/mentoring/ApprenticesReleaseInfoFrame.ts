/*
 * Lets the player write a notice and sends it to be hung on the wall. `draw` takes the side from
 * the popup's parameter and keeps it in `teaches`, from which the title, the stock words and the
 * request are all derived.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label, type TextInput } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import { ApprenticeshipMsgProxy } from './ApprenticeshipMsgProxy.ts';
import { LONGEST_NOTICE, Op } from './protocol.ts';

/** Hangs a notice on the wall, for pupils or for a mentor. */
export class ApprenticesReleaseInfoFrame extends PopUI {
  declare titleLab: Label;
  declare noteLab: Label;
  declare againLab: Label;
  declare wordsInput: TextInput;
  declare releaseBtn: Button;
  private teaches = false;

  override initView(): void {
    this.wordsInput.maxChars = LONGEST_NOTICE;
  }

  override initEvent(): void {
    this.releaseBtn.addEventListener(Events.TOUCH_TAP, this.__releaseHandler, this);
    this.listen(GEvent.APPRENTICE_SHIP_WALL, this.updateAgain);
  }

  protected override draw(teaches?: unknown): void {
    // Only the boolean true means teaching; a missing parameter means looking for a mentor.
    this.teaches = teaches === true;
    this.titleLab.text = Language.getString(this.teaches ? 'apprentice24' : 'apprentice23');
    this.noteLab.text = Language.getString(this.teaches ? 'mentor_notice_pupils' : 'mentor_notice_mentor');
    this.wordsInput.prompt = this.words;
    this.updateAgain();
  }

  private get words(): string {
    return Language.getString(this.teaches ? 'mentor_words_pupils' : 'mentor_words_mentor');
  }

  /**
   * Runs on each draw and again on wall events, since `sendtime` comes with a wall page and may
   * change while the popup is open.
   */
  private updateAgain(): void {
    showPart(this.againLab, App.apprentice.wallInfo.sendtime > 0);
  }

  private __releaseHandler(): void {
    // Blank input sends the stock words that the prompt shows.
    const words = this.wordsInput.text.trim() || this.words;
    // The side travels as 1 or 0, and the words go in the last slot, after a null.
    ApprenticeshipMsgProxy.sendTeacherPupil(Op.POST, Number(this.teaches), null, words);
    this.__closeHandler();
  }
}
