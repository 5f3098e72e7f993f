/*
 * Draws one piece of the flame's gear as a ring cell, from its template and the player's current
 * grade. It looks again when gear or goods change, since the goods held decide the dot.
 */
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { GEvent } from '#core/tables/GEvent';
import type { UpgradeTemp } from '#core/tables/templates';
import { registerPart } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { IconManager } from '#widgets/base/IconManager';
import { RingCell } from '#widgets/bodies/RingCell';
import type { CellLook } from '#widgets/growth/GrowthCell';
import { flameGear } from './flameGear.ts';

/** A piece that the emperor's flame wears. */
export class ImmEmperorFireEquipItem extends RingCell<UpgradeTemp> {
  override initEvent(): void {
    this.listen([GEvent.FIRE_EQUIP, GEvent.GOODS_UPDATE], this.dataChanged);
  }

  protected override lookOf({ tid, qua }: UpgradeTemp): CellLook {
    // The template's id carries the piece number, by which grade, icon and dot are all looked up.
    const piece = UpgradeTemplate.getSubTypeByTid(tid);
    // A piece never raised has grade 0: it then shows quality 1 and an empty grade in place of a
    // zero.
    const grade = flameGear.grade(flameGear.state(), piece);
    return {
      icon: IconManager.getImmFireEquipShow(piece),
      quality: grade ? qua : 1,
      grade: grade || '',
      dot: RedPointUtils.checkFrieEquip(piece),
    };
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    ImmEmperorFireEquipItem: ImmEmperorFireEquipItem;
  }
}

// The skin names this string as its `itemRenderer`, so the two must stay equal.
registerPart('ImmEmperorFireEquipItem', ImmEmperorFireEquipItem);
