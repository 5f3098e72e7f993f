import { parseMarkup } from '#engine';
import { StepBox } from '#widgets/gifts/StepBox';

/** A large box with what is still missing for it. */
export class IncentiveBoxItem extends StepBox {
  override dataChanged(): void {
    super.dataChanged();
    if (this.initFinish) this.needLab.textFlow = parseMarkup(this.needLab.text);
  }
}
