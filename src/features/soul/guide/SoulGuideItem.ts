/*
 * Shows a guide as a gallery cell, with its looks taken from its template and its grade. The
 * events call dataChanged, so that the looks are gathered again, and loading the module registers
 * the cell under the name by which layouts find it.
 */
import { templateOf } from '#core/growth/attributes';
import { canRaise } from '#core/growth/raiseState';
import { GEvent } from '#core/tables/GEvent';
import { registerPart } from '#engine';
import { GalleryCell, type GalleryLook } from '#widgets/bodies/GalleryCell';
import { soulGuides } from '../core/growth/guides.ts';
import { gradeOf, modelOf } from './guides.ts';

/** A guide, as one of all or in its suit. */
export interface GuideEntry {
  guide: number;
  /** In a suit no dot calls to it. */
  isMember?: boolean;
}

export class SoulGuideItem extends GalleryCell<GuideEntry> {
  override initEvent(): void {
    // Goods are among the events because the dot depends on whether the guide can be raised.
    this.listen([GEvent.SOUL_GUIDE_INFO_UPDATE, GEvent.SOULUP_UPDATE, GEvent.GOODS_UPDATE], this.dataChanged);
  }

  protected override lookOf({ guide, isMember }: GuideEntry): GalleryLook {
    const { name = '', qua } = templateOf(soulGuides, guide) ?? {};
    // Grade 0 stands for a guide that is not held yet and locks the cell.
    const grade = gradeOf(guide);
    return {
      name,
      quality: qua,
      grade,
      locked: !grade,
      beast: modelOf(guide),
      dot: !isMember && canRaise(soulGuides, guide),
    };
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    SoulGuideItem: SoulGuideItem;
  }
}

registerPart('SoulGuideItem', SoulGuideItem);
