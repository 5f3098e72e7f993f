/*
 * Fills the skill popup for anything that is raised by a number and may still wait for something.
 * A subclass gives the growth and needsOf; textsOf turns level, template and need into the texts,
 * and raises tells the popup what its button acts on. updateData then hides the button while the
 * need is shown.
 */
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { templateOf } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import { givenAt } from '#core/growth/givenAt';
import { player } from '#core/growth/raiseState';
import { Language } from '#core/text/Language';
import { IconManager } from '#widgets/base/IconManager';
import { showPart } from '#widgets/dialogs/showPart';
import { SkillPopup, type SkillTexts } from '#widgets/tips/SkillPopup';
import type { FormRecord } from '../core/forms.ts';

/** Raises something that all forms learn, which it is opened with. As long as it waits, it says for what in place of its button. */
export abstract class LearnPopup extends SkillPopup<number> {
  protected abstract readonly growth: Growth<FormRecord>;

  /** What opens it; '' once it is open. */
  protected abstract needsOf(skill: number): string;

  protected override textsOf(skill: number): SkillTexts | undefined {
    const growth = this.growth as Growth;
    const template = templateOf(growth, skill);
    // A number without a template gives no texts at all, so the lines below can rely on one.
    if (!template) return undefined;
    const level = growth.grade(player.stateOf(growth), skill);
    const isTop = level >= growth.top(skill);
    // Level 0 previews the effect of level 1 and has no next one. Level 3 below the top shows 3
    // and then 4. At the top both the next effect and the need are left out.
    return {
      icon: IconManager.getFlashIcon(UpgradeTemplate.getSonTypeByTid(template.tid)),
      quality: template.qua,
      name: template.name ?? '',
      note: level ? Language.getString('skill117', level) : Language.getString('public010'),
      caption: Language.getString(level ? 'flash33' : 'flash26'),
      effect: givenAt(growth, skill, Math.max(level, 1)),
      next: level && !isTop ? { effect: givenAt(growth, skill, level + 1) } : undefined,
      needs: isTop ? '' : this.needsOf(skill),
    };
  }

  protected override raises(skill: number): readonly [Growth, number] {
    return [this.growth as Growth, skill];
  }

  override updateData(): void {
    super.updateData();
    // Has to follow the base update, which fills the text and may show the button again.
    if (this.gradeTxt.text) showPart(this.upBtn, false);
  }
}
