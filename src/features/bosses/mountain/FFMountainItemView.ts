/*
 * Draws one lord as a gallery cell. The predicates in fights.ts decide whether he is locked,
 * beaten or due, and the base cell gets the answers as one look; the day label is no part of that
 * look and is set separately.
 */
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { GalleryCell, type GalleryLook } from '#widgets/bodies/GalleryCell';
import type { CampVO } from '../../campaign/state/CampVO.ts';
import { isBeaten, isDue, isHere } from './fights.ts';

/** A lord of the mountain, and the day since which he is there. */
export interface Lord {
  bossInfo: CampVO;
  index: number;
}

export class FFMountainItemView extends GalleryCell<Lord> {
  declare dayLab: Label;

  override dataChanged(): void {
    super.dataChanged();
    if (this.initFinish && this.data) this.dayLab.text = Language.getString('ffm5', this.data.index);
  }

  protected override lookOf({ bossInfo, index }: Lord): GalleryLook {
    const { name = '', res } = bossInfo.templateInfo ?? {};
    const worn = isBeaten(bossInfo);
    // The mark lasts for the lord's first day alone: index 6 has it on day 6, not on day 7.
    const isNew = !worn && DateUtil.getDayNumber2() === index;
    return {
      name,
      quality: 5,
      beast: String(res ?? ''),
      locked: !isHere(bossInfo),
      worn,
      dot: isDue(bossInfo),
      grade: isNew ? Language.getString('mountain_today') : '',
    };
  }
}
