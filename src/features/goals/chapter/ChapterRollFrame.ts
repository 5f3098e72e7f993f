/*
 * Lets the player choose how many chapter rolls to make, and suggests a number. The choice is
 * written to `App.task.rollTimes`, and `CHAPTER_ROLL` then starts the run in `ChapterRoll`.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import { standing } from '#core/gates/standing';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label } from '#engine';
import { showDot } from '#widgets/base/dots';
import { PopUI } from '#widgets/base/PopUI';
import type { CountPicker } from '#widgets/dialogs/CountPicker';
import { powerNeeded } from './ChapterRoll.ts';

const MOST_ROLLS = 10;
/** So many chapters a roll brings on average. */
const AVERAGE_ROLL = 3.5;

/** Asks how often to roll. */
export class ChapterRollFrame extends PopUI {
  declare descLab: Label;
  declare countPicker: CountPicker;
  declare sureBtn: Button;

  override initView(): void {
    this.countPicker.maxCount = MOST_ROLLS;
  }

  override initEvent(): void {
    this.sureBtn.addEventListener(Events.TOUCH_TAP, this.__sureHandler, this);
  }

  override initData(): void {
    // As many rolls as lead to where the player's power belongs.
    const { task } = App;
    // The lower of the two limits counts. Past it the difference is negative.
    const ahead = Math.min(task.currChapterMax, task.currVipMax) - standing.chapter();
    // With 20 chapters ahead, 20 / 3.5 is rounded down to 5 rolls. With 100 ahead the result is
    // held at 10, and with none or fewer it is still 1.
    this.countPicker.selectedCount = Math.max(1, Math.min(MOST_ROLLS, Math.floor(ahead / AVERAGE_ROLL)));
    showDot(this.sureBtn, task.mayLeap);
    const needed = powerNeeded();
    const rule = Language.getString('chapter_roll_rule');
    // The strongest have no limit before them.
    const more = needed > standing.power() ? ` ${Language.getString('chapter_roll_power', needed)}` : '';
    this.descLab.text = rule + more;
  }

  private __sureHandler(): void {
    // The count has to stand before the event goes out, since `ChapterRoll` reads it there and
    // ends the run at 0.
    App.task.rollTimes = this.countPicker.selectedCount;
    GObj.disposeObject(this);
    DispatcherManager.dispatch(GEvent.CHAPTER_ROLL);
  }
}
