import { BagRow } from '#activities/BagRow';
import type { Image } from '#engine';

const SOLD_OUT = 0.4;

/** A basket, as often as it is still there. */
export class ActivePackageItem extends BagRow {
  declare basketImg: Image;

  override dataChanged(): void {
    super.dataChanged();
    const { data: bag, basketImg } = this;
    if (!this.initFinish || !bag) return;
    basketImg.source = `relic/${bag.p1}.png`;
    basketImg.alpha = bag.isExhausted ? SOLD_OUT : 1;
  }
}
