import { GiftFrame } from '#widgets/gifts/GiftFrame';
import { welfare } from './gifts.ts';

/** A warm meal in the welfare hall, every day. */
export class FuLiGuanView extends GiftFrame {
  override readonly gift = welfare;
}
