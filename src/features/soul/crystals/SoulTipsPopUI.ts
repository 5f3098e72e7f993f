/*
 * Turns a soul index and a skill index into one part number of forceSkills, which serves both the
 * texts of the popup and the growth that its button raises. Missing indexes count as 1 in both
 * places, so what is shown and what is raised stay the same part.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import type { Growth } from '#core/growth/Growth';
import { Language } from '#core/text/Language';
import { IconManager } from '#widgets/base/IconManager';
import { showPart } from '#widgets/dialogs/showPart';
import { SkillPopup, type SkillTexts } from '#widgets/tips/SkillPopup';
import type { SoulTipVo } from '#widgets/tips/TipManager';
import { forceSkills, skillPart } from '../core/growth/force.ts';

/** A skill of a soul's force, and the button that activates it. */
export class SoulTipsPopUI extends SkillPopup<SoulTipVo> {
  protected override textsOf({ skillTemp, soulIndex = 1, index = 1 }: SoulTipVo): SkillTexts | undefined {
    if (!skillTemp) return undefined;
    const { name = '', desc = '', qua, attrid = 0, needgrade = 0 } = skillTemp;
    // A grade above 0 means that the skill is held. Only without one does the popup say which
    // grade it needs.
    const isActive = forceSkills.grade(App.soul, skillPart(soulIndex, index)) > 0;
    return {
      icon: IconManager.getSoulSkill(soulIndex, index),
      quality: qua,
      name,
      note: Language.getString('store068', TemplateManager.getAttriTempsById(attrid)?.p1 ?? 0),
      caption: Language.getString('soul19'),
      effect: desc,
      needs: isActive ? undefined : Language.getString('soul16', needgrade),
    };
  }

  protected override raises({ soulIndex = 1, index = 1 }: SoulTipVo): readonly [Growth, number] {
    return [forceSkills as Growth, skillPart(soulIndex, index)];
  }

  override updateView(): void {
    // The label is hidden after the base update, so it stays hidden whatever that update does to
    // it.
    super.updateView();
    // Whoever has the skill has all of it.
    showPart(this.maxLabel, false);
  }
}
