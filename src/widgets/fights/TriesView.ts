/*
 * Writes the count of tries into a label and hands taps on the button to `buyTry`. The view keeps
 * the `Tries` it was given and asks its functions again at each update, so new counts show once
 * one of the listed events arrives.
 */
import type { TextKey } from '#core/text/TextTable';
import { type Button, Events, type Label, parseMarkup } from '#engine';
import { BaseUI } from '../base/BaseUI.ts';
import { showPart } from '../dialogs/showPart.ts';
import { buyTry, type Tries, triesText } from './Tries.ts';

/** The tries left, and a button for one more: `<Part is="TriesView" id="triesView" />`, `this.triesView.show(tries)`. */
export class TriesView extends BaseUI {
  declare countLab: Label;
  declare addBtn: Button;
  private tries: Tries | null = null;
  private key: TextKey | undefined;

  /** Once for each view. */
  show(tries: Tries, key?: TextKey): void {
    this.completeSkin();
    // Has to come before the assignment below, which sets `tries` and would make this look like a
    // repeated call.
    if (!this.tries) this.listen(tries.events, this.update);
    Object.assign(this, { tries, key });
    this.update();
  }

  override initEvent(): void {
    this.addBtn.addEventListener(Events.TOUCH_TAP, () => this.tries && buyTry(this, this.tries));
  }

  update(): void {
    if (!this.tries) return;
    this.countLab.textFlow = parseMarkup(triesText(this.tries, this.key));
    showPart(this.addBtn, this.tries.buys() > 0);
  }
}
