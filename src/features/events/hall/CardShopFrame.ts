import { ActivityFrame } from '#activities/ActivityFrame';
import { godGift } from './activities.ts';

/** The gift that one of the gods offers now. */
export class CardShopFrame extends ActivityFrame {
  protected override readonly activities = [godGift];
}
