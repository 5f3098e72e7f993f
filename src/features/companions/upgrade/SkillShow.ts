import { StaticData } from '#core/tables/StaticData';
import type { UpgradeTemp } from '#core/tables/templates';
import { SkillEffect } from '#scene/presentation/SkillEffect';

/** The field of a skin's `p5` that names its skill. */
const SKILL = 9;
const INTERVAL = 80;

/** What a skin strikes with, by its number among the skills; 0 where it has nothing of its own. */
export function skillNumber(skin: UpgradeTemp | undefined): number {
  return Number(String(skin?.p5 ?? '').split('|')[SKILL]) || 0;
}

/** Shows a skill by playing it once, over whatever its owner puts it on. */
export class SkillShow extends SkillEffect {
  /** Whether there is something to play. */
  static has(skill: number): boolean {
    return !!StaticData.SKILL_INFO[skill]?.attack;
  }

  show(skill: number): void {
    const { attack } = StaticData.SKILL_INFO[skill] ?? {};
    if (attack) this.play(attack, INTERVAL, 1);
  }
}
