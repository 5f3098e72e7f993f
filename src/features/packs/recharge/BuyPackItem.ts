/*
 * Draws a tier like its parent does, but with the pack's title as name and the tier's value as
 * grade.
 */
import type { GalleryLook } from '#widgets/bodies/GalleryCell';
import type { Tier } from './giftTiers.ts';
import { packTitle } from './packSetting.ts';
import { TierGiftItem } from './TierGiftItem.ts';

/** A pack by its title. */
export class BuyPackItem extends TierGiftItem {
  protected override lookOf(tier: Tier): GalleryLook {
    // The parent's look is spread first, so that name and grade replace its own.
    return { ...super.lookOf(tier), name: packTitle(tier.index), grade: tier.value };
  }
}
