/*
 * Shows a skill that is learnt without goods or a button: it overrides the texts alone, and names
 * nothing to raise.
 */
import { givenAt } from '#core/growth/givenAt';
import { Language } from '#core/text/Language';
import { SkillPopup, type SkillTexts } from '#widgets/tips/SkillPopup';
import type { TipsVo } from '#widgets/tips/TipManager';
import { iconOf, skillOf } from './skillTexts.ts';

/** A skill of a companion that comes by itself, and has no levels. */
export class SkillSpecialPopUI extends SkillPopup<TipsVo> {
  protected override textsOf({ skillTemp, index = 0 }: TipsVo): SkillTexts | undefined {
    if (!skillTemp) return undefined;
    const { skills, level } = skillOf(skillTemp, index);
    // The effect is that of level 1 even before the skill is learnt, so it can be read in advance.
    // Level 0 adds the line on what it waits for.
    return {
      icon: iconOf(skillTemp),
      quality: skillTemp.qua,
      name: skillTemp.name ?? '',
      caption: Language.getString('immstar2'),
      effect: [skillTemp.desc, skills && givenAt(skills, index, 1)].filter(Boolean).join('\n'),
      needs: level ? '' : Language.getString('companions_learn_others'),
    };
  }
}
