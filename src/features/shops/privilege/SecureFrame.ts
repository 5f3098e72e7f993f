/*
 * Gives the common gift frame `secureGift` and adds nothing else.
 */
import { GiftFrame } from '#widgets/gifts/GiftFrame';
import { secureGift } from './gifts.ts';

export class SecureFrame extends GiftFrame {
  override readonly gift = secureGift;
}
