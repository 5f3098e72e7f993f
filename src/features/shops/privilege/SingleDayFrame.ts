/*
 * Gives the common gift frame `singleDayGift` and adds nothing else.
 */
import { GiftFrame } from '#widgets/gifts/GiftFrame';
import { singleDayGift } from './gifts.ts';

export class SingleDayFrame extends GiftFrame {
  override readonly gift = singleDayGift;
}
