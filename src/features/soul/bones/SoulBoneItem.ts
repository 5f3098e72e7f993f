/*
 * Draws a bone as a gallery cell with its stage, its grade and a dot when it can be fed or raised.
 * The look without the dot is a separate function, because the page of groups shows the same
 * cards. The cell is registered by name at the end, so this module has to be imported before a
 * list uses it.
 */
import { templateOf } from '#core/growth/attributes';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { registerPart } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { IconManager } from '#widgets/base/IconManager';
import { GalleryCell, type GalleryLook } from '#widgets/bodies/GalleryCell';
import { stageOf, tokenOf } from './bones.ts';
import { boneFeeding, boneStages } from './growth.ts';

/** How a bone looks in a gallery, its dot aside. */
export function boneCard(bone: number): GalleryLook {
  const { name = '', qua } = templateOf(boneStages, bone) ?? {};
  const stage = stageOf(bone);
  // Stage and grade come from two growths: the stage decides the lock, and a grade of 0 leaves the
  // note empty.
  const grade = boneFeeding.grade(boneFeeding.state(), bone);
  return {
    name,
    quality: qua,
    locked: !stage,
    grade: stage,
    note: grade ? Language.getString('imm26', grade) : '',
    relic: IconManager.getGoodsBigIconURL(tokenOf(bone)),
  };
}

/** A bone with its stage and its grade. */
export class SoulBoneItem extends GalleryCell<number> {
  override initEvent(): void {
    const { SOUL_BONE_GRADE_INFO, SOUL_BONE_STEP_INFO, GOODS_UPDATE } = GEvent;
    // Goods are heard as well, since the dot depends on what the player holds.
    this.listen([SOUL_BONE_GRADE_INFO, SOUL_BONE_STEP_INFO, GOODS_UPDATE], this.dataChanged);
  }

  protected override lookOf(bone: number): GalleryLook {
    const template = templateOf(boneStages, bone);
    const dot =
      !!template &&
      (RedPointUtils.checkSingleSoulBoneGradePoint(template) ||
        RedPointUtils.checkSingleSoulBoneStagePoint(template));
    return { ...boneCard(bone), dot };
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    SoulBoneItem: SoulBoneItem;
  }
}

// The skin of the bones names this string as the `itemRenderer` of its gallery, so the two must
// stay equal.
registerPart('SoulBoneItem', SoulBoneItem);
