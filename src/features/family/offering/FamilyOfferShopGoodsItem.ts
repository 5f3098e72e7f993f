/*
 * Turns a ware's grade table into what a gallery cell shows, with the tribute price standing where
 * the grade goes. The goods id leads to quality, picture and price; the name comes from the first
 * grade, empty if there is none.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import type { GradeTable } from '#core/data/UpgradeTempCate';
import { IconManager } from '#widgets/base/IconManager';
import { GalleryCell, type GalleryLook } from '#widgets/bodies/GalleryCell';
import { canExchange, goodsOf, tributeFor } from './wares.ts';

/** A look that the shop has, with its price. */
export class FamilyOfferShopGoodsItem extends GalleryCell<GradeTable> {
  protected override lookOf(look: GradeTable): GalleryLook {
    const goods = goodsOf(look);
    return {
      name: look[1]?.name ?? '',
      quality: TemplateManager.getGoodsTempsById(goods)?.qua,
      relic: IconManager.getGoodsBigIconURL(goods),
      grade: tributeFor(goods),
      dot: canExchange(look),
    };
  }
}
