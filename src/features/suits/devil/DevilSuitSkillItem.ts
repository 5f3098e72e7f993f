/*
 * Turns one skill of a part into the look of a list cell, with its lock taken from the suit record
 * and its dot from the red point rules.
 */
import { App } from '#core/App';
import { registerPart } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { IconManager } from '#widgets/base/IconManager';
import { type CellLook, GrowthRow } from '#widgets/growth/GrowthCell';
import type { DevilSkill } from './growth.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    DevilSuitSkillItem: DevilSuitSkillItem;
  }
}

/** A skill that the evolution of a part unlocks. */
export class DevilSuitSkillItem extends GrowthRow<DevilSkill> {
  protected override lookOf({ id, from }: DevilSkill): CellLook {
    const isUnlocked = !!App.superSuit.devilEvoSKillStatus[id];
    // A locked skill shows the evolution it waits for: from 8 gives "+8". Once unlocked, the
    // corner is empty.
    return {
      icon: IconManager.getDevilevoSkillIcon(id),
      quality: 6,
      locked: !isUnlocked,
      grade: isUnlocked ? '' : `+${from}`,
      dot: RedPointUtils.checkDevilSkillRedPoint(id),
    };
  }
}

registerPart('DevilSuitSkillItem', DevilSuitSkillItem);
