/*
 * Supplies the texts and the growth for the popup of the talisman's skill. The skill's number
 * leads to its template and its present grade, and from these come the effect now, the effect one
 * grade further, and what still holds it back.
 */
import { templateOf } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import { givenAt } from '#core/growth/givenAt';
import { headroom } from '#core/growth/raiseState';
import { Language } from '#core/text/Language';
import { SkillPopup, type SkillTexts } from '#widgets/tips/SkillPopup';
import { skillNeeds, talismanSkill } from './growth.ts';

/** The great skill of the talisman, which flies out by itself. */
export class CombatSkillView extends SkillPopup<number> {
  protected override textsOf(skill: number): SkillTexts {
    const { name = '', desc = '', qua } = templateOf(talismanSkill, skill) ?? {};
    // shut tells why the skill can't rise: at the top there is no next effect to show, and when it
    // is closed the needs for this grade are named.
    const { grade, shut } = headroom(talismanSkill, skill);
    return {
      icon: 'icons/sign/sword-array.png',
      quality: qua,
      name,
      note: Language.getString('goaltype2', grade),
      effect: [desc, givenAt(talismanSkill, skill, grade)].filter(Boolean).join('\n'),
      next: shut === 'top' ? undefined : { effect: givenAt(talismanSkill, skill, grade + 1) },
      needs: shut === 'closed' ? Language.getString('talisman_skill_waits', skillNeeds(grade)) : '',
    };
  }

  protected override raises(skill: number): readonly [Growth, number] {
    return [talismanSkill, skill];
  }
}
