/*
 * Fills the shared skill popup from an attribute template, whose id is the data of the popup. When
 * no template has that id, textsOf passes on the empty result of the lookup instead of building
 * texts.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import { Language } from '#core/text/Language';
import { IconManager } from '#widgets/base/IconManager';
import { SkillPopup, type SkillTexts } from '#widgets/tips/SkillPopup';

const QUALITY = 6;

/** The talent of a pet that evolves, by the id of its attributes. */
export class ImmTalentPopui extends SkillPopup<number> {
  protected override textsOf(talentId: number): SkillTexts | undefined {
    const talent = TemplateManager.getAttriTempsById(talentId);
    return (
      talent && {
        icon: IconManager.getEvoTalenSkill(talentId),
        quality: QUALITY,
        name: talent.p3 ?? '',
        caption: Language.getString('immevo10'),
        effect: talent.desc ?? '',
      }
    );
  }
}
