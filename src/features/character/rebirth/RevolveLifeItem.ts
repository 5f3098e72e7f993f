import { Color } from '#core/tables/Color';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import type { DisplayObject, Label, ProgressBar } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';

/** A condition of the next rebirth, and how far it is. */
export class RevolveLifeItem extends BaseUI {
  declare nameLab: Label;
  declare proBar: ProgressBar;
  declare proLab: Label;
  declare doneImg: DisplayObject;
  /** Met, or not asked for at all. */
  condComplete = true;
  private shown: readonly [type: number, target: number, value: number] = [0, 0, 0];

  setTypeAndTarget(type: number, target: number, value: number): void {
    this.shown = [type, target, value];
    this.condComplete = value >= target;
    this.initData();
  }

  override initData(): void {
    const [type, target, value] = this.shown;
    if (!this.initFinish || !type) return;
    this.nameLab.text = Language.getString(`rebirth_condition_${type}`);
    this.proBar.value = Math.min((value / target) * 100, 100);
    this.proLab.text = Language.getString(
      'public022',
      NumberUtil.goodsCount(Math.min(value, target)),
      NumberUtil.goodsCount(target),
    );
    this.nameLab.textColor = this.proLab.textColor = this.condComplete ? Color.A : Color.xebe6d5;
    this.doneImg.visible = this.condComplete;
    // Only what is still to be done has a way to go.
    this.proBar.visible = !this.condComplete;
  }
}
