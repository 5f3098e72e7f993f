/*
 * Takes the look of the tier cell that it extends and replaces two fields: the name comes from the
 * title list and the grade from the jade price.
 */
import type { GalleryLook } from '#widgets/bodies/GalleryCell';
import type { Tier } from '../giftTiers.ts';
import { TierGiftItem } from '../TierGiftItem.ts';
import { titleOf } from './gifts.ts';

/** A gift by its title, with its price. */
export class MergeAreaFreeGiftItem extends TierGiftItem {
  protected override lookOf(tier: Tier): GalleryLook {
    return { ...super.lookOf(tier), name: titleOf(tier.index), grade: tier.value };
  }
}
