/*
 * The popup caps the number of draws it is opened with, presets the picker with the result and
 * hands the picked count to a stored callback when OK is tapped.
 */
import { Language } from '#core/text/Language';
import { type Button, Events, type Label } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { CountPicker } from '#widgets/dialogs/CountPicker';

const MOST = 100;
const TEN = 10;

/** Asks how often to draw. It opens with the draws that there are, what to do with the answer, and whether only tens count. */
export class RechargeMuiltFrame extends PopUI {
  declare sizeSelector: CountPicker;
  declare maxCountTxt: Label;
  declare okBtn: Button;
  private chosen?: (count: number) => void;

  protected override draw(
    maxCount?: unknown,
    callback?: unknown,
    thisObj?: unknown,
    fromType?: unknown,
  ): void {
    this.completeSkin();
    const left = Number(maxCount) || 0;
    const most = Math.min(left, MOST);
    // With fromType set, 37 draws give 37 - 7 = 30 and 250 are first capped to 100, while fewer
    // than ten give 0.
    const limit = fromType ? most - (most % TEN) : most;
    this.chosen = (count) => (callback as (count: number) => void)?.call(thisObj, count);
    this.maxCountTxt.text = Language.getString('funny28', left);
    Object.assign(this.sizeSelector, { minCount: 0, maxCount: limit, selectedCount: limit });
  }

  override initEvent(): void {
    this.okBtn.addEventListener(Events.TOUCH_TAP, () => {
      const { selectedCount } = this.sizeSelector;
      const { chosen } = this;
      // The count is read before the popup is disposed of, and the callback runs only afterwards.
      this.dispose();
      chosen?.(selectedCount);
    });
  }
}
