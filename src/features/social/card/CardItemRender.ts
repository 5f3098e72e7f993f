/*
 * Turns the record of a collected card into the look that a gallery cell draws. Two templates feed
 * it: the upgrade template found by master and `sontype`, and the goods template that its `cost`
 * points to. The goods win for the quality and give the icon.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import { MasterType } from '#core/tables/MasterType';
import { Language } from '#core/text/Language';
import { IconManager } from '#widgets/base/IconManager';
import { GalleryCell, type GalleryLook } from '#widgets/bodies/GalleryCell';

export interface CollectedCard {
  sontype: number;
  grade?: number;
  starGrade?: number;
  /** Cards of knights unless told otherwise. */
  master?: number;
}

/** A collected card with its grade and stars. */
export class CardItemRender extends GalleryCell<CollectedCard> {
  protected override lookOf({
    sontype,
    grade,
    starGrade,
    master = MasterType.KNIGHT_ENTRY,
  }: CollectedCard): GalleryLook {
    const template = TemplateManager.upgradeTempCate?.getTempByParams(master, sontype, 1);
    // The leading digits of `cost` are taken as the id of the goods: '1203|5' would give 1203.
    const goods = TemplateManager.getGoodsTempsById(Number.parseInt(String(template?.cost), 10));
    return {
      name: template?.name ?? goods?.name ?? '',
      quality: goods?.qua ?? template?.qua,
      grade: [grade && Language.getString('public028', grade), starGrade && `★${starGrade}`]
        .filter(Boolean)
        .join(' '),
      relic: goods && IconManager.getCardIcon(goods.icon),
    };
  }
}
