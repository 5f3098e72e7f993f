/*
 * Shows a suit of guides as a cell of a ring, combining the grade of the suit with the evolution
 * that its template points to. Each of the three events leads to dataChanged, so that icon, lock
 * and dot are worked out again together.
 */
import { App } from '#core/App';
import { templateOf } from '#core/growth/attributes';
import { GEvent } from '#core/tables/GEvent';
import { registerPart } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { IconManager } from '#widgets/base/IconManager';
import { RingCell } from '#widgets/bodies/RingCell';
import type { CellLook } from '#widgets/growth/GrowthCell';
import { guideSuits } from '../core/growth/guides.ts';

/** A suit of guides by its sign, which changes once it has evolved. */
export class SoulGuideSuitItem extends RingCell<number> {
  override initEvent(): void {
    const { SOUL_GUIDE_SUIT_UPDATE, SOULUPSUIT_UPDATE, SOUL_GUIDE_INFO_UPDATE } = GEvent;
    this.listen([SOUL_GUIDE_SUIT_UPDATE, SOULUPSUIT_UPDATE, SOUL_GUIDE_INFO_UPDATE], this.dataChanged);
  }

  protected override lookOf(suit: number): CellLook {
    const { tid = 0, p3, qua } = templateOf(guideSuits, suit) ?? {};
    // The evolution goes by this type, not by the number of the suit: its level, icon and dot are
    // asked with type, while grade and plain icon use suit.
    const type = Number(p3);
    // Grade 0 locks the cell and is shown as an empty text instead of a number.
    const grade = guideSuits.grade(App.soul, suit);
    return {
      icon: App.soul.getSoulEvolutLv(type)
        ? IconManager.getSoulEvoIcon(type)
        : IconManager.getSoulGuideSuitIcon(suit),
      quality: qua,
      locked: !grade,
      grade: grade || '',
      dot: App.soul.isSoulGuideCanUp(tid) || RedPointUtils.checkSoulEvoOneRedPoint(type),
    };
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    SoulGuideSuitItem: SoulGuideSuitItem;
  }
}

registerPart('SoulGuideSuitItem', SoulGuideSuitItem);
