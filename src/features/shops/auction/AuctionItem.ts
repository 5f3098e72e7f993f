/*
 * Turns a lot into the look that a gallery cell draws, and turns the cell's worn mark into a
 * gavel. The price shown is the highest bid, or the starting price as long as nobody has bid.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import { NumberUtil } from '#core/text/NumberUtil';
import type { Image } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { IconManager } from '#widgets/base/IconManager';
import { GalleryCell, type GalleryLook } from '#widgets/bodies/GalleryCell';
import { priceOf } from './bidding.ts';
import type { Lot } from './records.ts';

/** A lot, with the bid that is to be beaten. A mark says that there is one. */
export class AuctionItem extends GalleryCell<Lot> {
  declare wornImg: Image;

  override initView(): void {
    Object.assign(this.wornImg, { source: 'icons/tab/gavel.png', left: 7, right: undefined });
  }

  /**
   * A lot of 5 gets the note "×5", a single piece none. Goods without a template get an empty
   * name.
   */
  protected override lookOf(lot: Lot): GalleryLook {
    const { name = '', qua, icon } = TemplateManager.getGoodsTempsById(lot.itemid) ?? {};
    return {
      name,
      quality: qua,
      relic: IconManager.getGoodsIconURL(icon),
      grade: NumberUtil.goodsCount(priceOf(lot)),
      note: lot.itemcount > 1 ? `×${lot.itemcount}` : '',
      worn: !!lot.mprice,
      dot: RedPointUtils.checkSingleAuction(lot),
    };
  }
}
