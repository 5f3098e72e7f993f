/*
 * Fills the popup of a skill that has levels. The template in the record tells whose skill it is,
 * and `index` is its place; both methods find the growth through `skillOf`, so what is shown is
 * also what gets raised.
 */
import type { Growth } from '#core/growth/Growth';
import { givenAt } from '#core/growth/givenAt';
import { Language } from '#core/text/Language';
import { SkillPopup, type SkillTexts } from '#widgets/tips/SkillPopup';
import type { TipsVo } from '#widgets/tips/TipManager';
import { iconOf, skillOf } from './skillTexts.ts';

/** A skill of a companion: what it gives now and a level on, and the button that raises it. */
export class SkillTipsPopUi extends SkillPopup<TipsVo> {
  protected override textsOf({ skillTemp, index = 0 }: TipsVo): SkillTexts | undefined {
    if (!skillTemp) return undefined;
    const { skills, level } = skillOf(skillTemp, index);
    if (!skills) return undefined;
    const isTop = level >= skills.top(index);
    const next = { effect: givenAt(skills, index, level + 1) };
    // At level 0 nothing is given yet, so `level &&` yields 0 and the filter drops it, which
    // leaves the description alone. At the top there is no next step to show.
    return {
      icon: iconOf(skillTemp),
      quality: skillTemp.qua,
      name: skillTemp.name ?? '',
      note: level ? Language.getString('goaltype2', level) : Language.getString('public010'),
      effect: [skillTemp.desc, level && givenAt(skills, index, level)].filter(Boolean).join('\n'),
      next: isTop ? undefined : next,
    };
  }

  protected override raises({ skillTemp, index = 0 }: TipsVo): readonly [Growth, number] | undefined {
    const skills = skillTemp && skillOf(skillTemp, index).skills;
    return skills && [skills, index];
  }
}
