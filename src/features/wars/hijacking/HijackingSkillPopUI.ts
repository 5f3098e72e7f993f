/*
 * Fits the common growth popup to the robbers' skills by giving it their table and icons, and adds
 * the rank needed when a skill has reached its present limit.
 */
import { App } from '#core/App';
import type { Growth } from '#core/growth/Growth';
import { Language } from '#core/text/Language';
import { PiecePopup } from '#widgets/tips/GearPopup';
import type { SkillTexts } from '#widgets/tips/SkillPopup';
import { hijackingSkills, opensAt } from './growth.ts';
import { skillIcon } from './HijackingSkillItem.ts';

/** Explains and raises a skill that robbers teach. */
export class HijackingSkillPopUI extends PiecePopup {
  protected override readonly growth = hijackingSkills as Growth;

  protected override iconOf(skill: number): string {
    return skillIcon(skill);
  }

  protected override textsOf(skill: number): SkillTexts | undefined {
    const texts = super.textsOf(skill);
    // Skills count from 1, the list of limits from 0.
    const limit = App.hijacking.getSkillmMaxLevel()[skill - 1];
    const waits = App.hijacking.getSkillLevel(skill) >= limit;
    // A skill that opens at rank 5 and has limit 3 names rank 8.
    const need = opensAt(skill) + limit;
    return texts && { ...texts, needs: waits ? Language.getString('hijack_needs_rank', need) : '' };
  }
}
