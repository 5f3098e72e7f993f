import { TemplateManager } from '#core/data/TemplateManager';
import { ConfigConst } from '#core/tables/ConfigConst';
import type { GalleryLook } from '#widgets/bodies/GalleryCell';
import type { Tier } from './giftTiers.ts';
import { TierGiftItem } from './TierGiftItem.ts';

/** A pack by its title. */
export class BuyPackItem extends TierGiftItem {
  protected override lookOf(tier: Tier): GalleryLook {
    const titles = TemplateManager.getConfigValue(ConfigConst.zero_title).split(',');
    return { ...super.lookOf(tier), name: titles[tier.index] ?? '', grade: tier.value };
  }
}
