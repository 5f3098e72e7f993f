import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { CountPicker } from '#widgets/dialogs/CountPicker';

const MOST_ROLLS = 10;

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

  /** The power that leads beyond the present stretch of chapters. */
  override preData(power: number): void {
    this.descLab.text = Language.getString('chapter_roll_rule', power);
  }

  private __sureHandler(): void {
    App.task.rollTimes = this.countPicker.selectedCount;
    GObj.disposeObject(this);
    DispatcherManager.dispatch(GEvent.CHAPTER_ROLL);
  }
}
