/*
 * Turns the record of a memory into the look of a gallery cell: name, quality, figure, lock, grade
 * and dot. The base class asks lookOf for it, and an update of the memories makes the cell draw
 * itself again.
 */
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Language } from '#core/text/Language';
import { registerPart } from '#engine';
import { GalleryCell, type GalleryLook } from '#widgets/bodies/GalleryCell';
import type { AbhijnanaVo } from '../core/AbhijnanaVo.ts';
import { bodyOf, formTemplate } from '../core/forms.ts';

/** A memory by the form that remembers, as it is now. */
export class AbhijnanaItem extends GalleryCell<AbhijnanaVo> {
  override initEvent(): void {
    this.listen(GEvent.ABHIJNANA_UPDATE, this.dataChanged);
  }

  /**
   * A form not yet owned has level 0, so level 1 is looked up instead and the cell still has a
   * name and a figure. The grade is written only if the memory is awake and can have more than
   * one.
   */
  protected override lookOf({ temp, flashS, flashLv, grade, isRedAll }: AbhijnanaVo): GalleryLook {
    const form = formTemplate(MasterType.FLASH_COMPANION, flashS, Math.max(flashLv, 1));
    const hasGrades = (temp?.maxgrade ?? 1) > 1;
    return {
      name: form?.name ?? '',
      quality: UpgradeTemplate.getQualityByTid(temp?.tid ?? 0) || 1,
      figure: form && { [AvatarConsts.PART_BODY]: bodyOf(form) },
      locked: !grade,
      grade: hasGrades && grade ? Language.getString('skill117', grade) : '',
      dot: isRedAll,
    };
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    AbhijnanaItem: AbhijnanaItem;
  }
}

registerPart('AbhijnanaItem', AbhijnanaItem);
