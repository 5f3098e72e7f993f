import { GiftFrame } from '#widgets/gifts/GiftFrame';
import { sentTreasure } from './gifts.ts';

/** A parcel that comes every day. */
export class SentTreasureView extends GiftFrame {
  override readonly gift = sentTreasure;
}
