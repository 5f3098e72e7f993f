import { OfferFrame } from '#activities/offers/OfferFrame';
import type { Offer } from '#activities/offers/offers';
import { packsNow } from './packsNow.ts';

/** All packs, gifts and counters that are there for a while. */
export class PacksFrame extends OfferFrame {
  /** 0 is for the soaring, 1 to 3 for the heavenly shop, the goals and their treasury. */
  protected override readonly places = 10;

  /** Who asks for no tab comes for the packs, not for what stands before them. */
  override initData(): void {
    super.initData();
    this.showTab(this.places);
  }

  protected override offersNow(): readonly Offer[] {
    return packsNow();
  }
}
