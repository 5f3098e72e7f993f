/*
 * Draws a skill together with the gain of the level that brought it. An entry holds only line and
 * skill, so the level is searched for in the templates.
 */
import { parseNotation } from '#core/data/notation';
import { templateOf } from '#core/growth/attributes';
import { registerPart } from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import { type CellLook, GrowthRow } from '#widgets/growth/GrowthCell';
import { soulUpFactor, soulUps } from '../core/growth/guides.ts';

/** A skill that a line has brought: it has the guide give more. */
export interface UpSkill {
  subType: number;
  skillId: number;
}

const skillsAt = (line: number, level: number) =>
  parseNotation(templateOf(soulUps, line, level)?.p6, 'numbers');

export class SoulUpSkillItem extends GrowthRow<UpSkill> {
  protected override lookOf({ subType: line, skillId }: UpSkill): CellLook {
    // A line with a top of 5 is searched from level 1 to 5, lowest first, so the level found is
    // the one where the skill first appears. If none has it, level 1 stands in.
    const levels = Array.from({ length: soulUps.top(line) }, (_, index) => index + 1);
    const level = levels.find((at) => skillsAt(line, at).includes(skillId)) ?? 1;
    const { name = '', qua } = templateOf(soulUps, line, level) ?? {};
    // The gain is the step between two levels, not the total: from 1.2 to 1.4 it is 20%. Rounding
    // also removes the small error of the subtraction.
    const gain = Math.round(100 * (soulUpFactor(line, level) - soulUpFactor(line, level - 1)));
    return { icon: IconManager.getSoulUpSkillIcon(skillId), quality: qua, text: `${name}\n+${gain}%` };
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    SoulUpSkillItem: SoulUpSkillItem;
  }
}

registerPart('SoulUpSkillItem', SoulUpSkillItem);
