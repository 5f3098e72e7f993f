/*
 * Draws a tier as a gallery cell from the first good of its preview, with a name made from the sum
 * it takes. A claimable tier gets the dot, a claimed one is marked as worn.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import { Language } from '#core/text/Language';
import { TolvaneUtil } from '#platform/game/TolvaneUtil';
import { IconManager } from '#widgets/base/IconManager';
import { GalleryCell, type GalleryLook } from '#widgets/bodies/GalleryCell';
import { type Tier, TierState } from './giftTiers.ts';

/** A gift by the best that is in it, and what it takes. */
export class TierGiftItem extends GalleryCell<Tier> {
  protected override lookOf({ preview, value, state }: Tier): GalleryLook {
    // The order of the preview decides which good stands for the gift. An empty preview leaves
    // picture and quality undefined.
    const [best] = TemplateManager.getPreviewGInfoByKey(preview);
    return {
      name: this.nameOf(value),
      relic: best && IconManager.getGoodsBigIconURL(best.tid),
      quality: best?.quality,
      dot: state === TierState.CLAIMABLE,
      worn: state === TierState.CLAIMED,
    };
  }

  protected nameOf(value: number): string {
    const amount = TolvaneUtil.moneyText(value);
    return TolvaneUtil.tranString(Language.getString('recharge_gift4', amount));
  }
}
