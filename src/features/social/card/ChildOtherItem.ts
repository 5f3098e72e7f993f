import { TemplateManager } from '#core/data/TemplateManager';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { MasterType } from '#core/tables/MasterType';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { GalleryCell, type GalleryLook } from '#widgets/bodies/GalleryCell';

export interface OtherChild {
  /** The goods that the child came as. */
  tid: number;
  /** The name that the player gave it. */
  name?: string;
  cap?: number;
}

/** Below its power. */
const TALL = 72;

/** A child of another player, with its power. */
export class ChildOtherItem extends GalleryCell<OtherChild> {
  override initView(): void {
    this.subjectView.tall = TALL;
  }

  protected override lookOf({ tid, name, cap }: OtherChild): GalleryLook {
    const goods = TemplateManager.getGoodsTempsById(tid);
    const kind = TemplateManager.upgradeTempCate?.getTempByParams(
      MasterType.CHILD,
      Number(goods?.p1) || 1,
      1,
    );
    const [model] = String(kind?.p5 ?? '').split('|');
    return {
      name: name || kind?.name || '',
      quality: goods?.qua,
      grade: cap ? Language.getString('public018', NumberUtil.goodsCount(cap)) : '',
      figure: model ? { [AvatarConsts.PART_BODY]: model } : undefined,
    };
  }
}
