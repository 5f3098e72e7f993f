/*
 * Draws a group as a round cell in the line of groups. A record names a growth system and a number
 * in it, so weapons and wings pass through the same code; grade and dot are read from that system
 * when the cell is drawn.
 */
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { templateOf } from '#core/growth/attributes';
import { canRaise } from '#core/growth/raiseState';
import { registerPart } from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import { RingCell } from '#widgets/bodies/RingCell';
import type { CellLook } from '#widgets/growth/GrowthCell';
import type { Groups } from './groups.ts';

/** A group of weapons or wings, by its growth system and its number there. */
export interface GroupRecord {
  groups: Groups;
  group: number;
}

export const gradeOf = ({ groups, group }: GroupRecord): number => groups.grade(groups.state(), group);

/** A group in the line of all groups. */
export class BaoJianItem extends RingCell<GroupRecord> {
  protected override lookOf(record: GroupRecord): CellLook {
    const { groups, group } = record;
    // A group without a template still gets a cell, with tid 0 and no quality.
    const { tid = 0, qua } = templateOf(groups, group) ?? {};
    const grade = gradeOf(record);
    // Grade 0 locks the cell and leaves its number blank rather than showing a 0.
    return {
      icon: IconManager.getWeasureGroupIcon(UpgradeTemplate.getSonTypeByTid(tid)),
      quality: qua,
      locked: !grade,
      grade: grade || '',
      dot: canRaise(groups, group),
    };
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    BaoJianItem: BaoJianItem;
  }
}

registerPart('BaoJianItem', BaoJianItem);
