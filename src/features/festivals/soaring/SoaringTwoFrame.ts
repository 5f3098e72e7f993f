import { ActivityFrame } from '#activities/ActivityFrame';
import { soaringTwo, soaringTwoOffers, soaringTwoShop } from './activities.ts';

/** The second race, and what is sold beside it. */
export class SoaringTwoFrame extends ActivityFrame {
  protected override readonly activities = [soaringTwo, soaringTwoShop, soaringTwoOffers];
}
