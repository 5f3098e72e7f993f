/*
 * Shows the sum of one smelting run: experience, coins, stones and jade. SmeltingView opens it by
 * name and passes its totals, which draw turns into text; the button closes it again.
 */
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Label } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import type { SubjectView } from '#widgets/figure/SubjectView';
import type { SmeltSummary } from './SmeltingView.ts';

/** What came out of the furnace. */
export class SmeltingPopup extends PopUI {
  declare furnaceView: SubjectView;
  declare expLab: Label;
  declare moneyLab: Label;
  declare strLab: Label;
  declare jadeGroup: DisplayObject;
  declare jadeLab: Label;
  declare confirmBtn: Button;
  private summary: SmeltSummary | undefined;

  protected override draw(summary?: unknown): void {
    this.summary = summary as SmeltSummary | undefined;
    // Without a summary the labels stay as they are.
    if (!this.summary) return;
    const { exp, money, str, jade, limitExp = 0 } = this.summary;
    // A limitExp above 0 swaps the amount for a fixed sentence. SmeltingView leaves the field out,
    // so its runs show the amount.
    this.expLab.text =
      limitExp > 0 ? Language.getString('smelting35') : Language.getString('smelting31', exp);
    this.moneyLab.text = Language.getString('smelting32', money);
    this.strLab.text = Language.getString('smelting33', str);
    this.jadeLab.text = Language.getString('smelting43', jade);
    // The whole row goes when no jade came out.
    showPart(this.jadeGroup, jade !== 0);
  }

  override initView(): void {
    this.furnaceView.show({ relic: 'furnace' });
  }

  override initEvent(): void {
    this.confirmBtn.addEventListener(Events.TOUCH_TAP, () => this.dispose());
  }
}
