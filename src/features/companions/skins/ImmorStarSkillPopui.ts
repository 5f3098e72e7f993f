/*
 * Fills the skill popup with the texts of one star skill: its words, the attributes it gives and
 * the star it still waits for. The words come from the skill itself, the attributes from the
 * template behind its attrId.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { attributeLines, shownValue } from '#core/text/attributeLines';
import { Language } from '#core/text/Language';
import { IconManager } from '#widgets/base/IconManager';
import { SkillPopup, type SkillTexts } from '#widgets/tips/SkillPopup';
import { type StarSkill, wordsOf } from './starSkills.ts';

/** What a star skill does, and the star that it still waits for. */
export class ImmorStarSkillPopui extends SkillPopup<StarSkill> {
  static readonly QUALITY = 6;

  protected override textsOf(skill: StarSkill): SkillTexts {
    const { mainType, sonType, grade, attrId } = skill;
    const { name, effect } = wordsOf(skill);
    const given = attributeLines(TemplateManager.getAttriTempsById(attrId));
    // A skill of star 8 counts as learnt at star 8 itself, and needs then stays empty.
    const isLearnt = App.imm.getStartGrade(mainType, sonType) >= grade;
    return {
      icon: IconManager.getStarSkill(attrId),
      quality: ImmorStarSkillPopui.QUALITY,
      name,
      caption: Language.getString('immstar2'),
      effect: [effect, ...given.map((line) => `${line.name} +${shownValue(line)}`)].join('\n'),
      needs: isLearnt ? '' : Language.getString('immstar1', grade),
    };
  }
}
