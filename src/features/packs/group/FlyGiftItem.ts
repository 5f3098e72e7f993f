import { BagRow } from '#activities/BagRow';
import type { Image } from '#engine';

const KITES = ['carp', 'swallow', 'dragon'];

/** A present, and the kite that carries it. */
export class FlyGiftItem extends BagRow {
  declare kiteImg: Image;

  override dataChanged(): void {
    super.dataChanged();
    if (this.initFinish)
      this.kiteImg.source = `relic/kite-${KITES[(this.data?.sort ?? 0) % KITES.length]}.png`;
  }
}
