/*
 * Words the popup for the skill of a guide. The years of the souls go through guideSkill, which
 * yields the gains, and attributeLines turns these into lines, the first of which is shown. The
 * grade decides which power is named and whether a condition is added.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { templateOf } from '#core/growth/attributes';
import { attributeLines, shownValue } from '#core/text/attributeLines';
import { Language } from '#core/text/Language';
import { IconManager } from '#widgets/base/IconManager';
import { SkillPopup, type SkillTexts } from '#widgets/tips/SkillPopup';
import { guideSkill, soulGuides } from '../core/growth/guides.ts';
import { gradeOf } from './guides.ts';

/** What the skill of a guide gives for the years that the souls have. */
export class SoulGuideSkillPopUi extends SkillPopup<number> {
  protected override textsOf(guide: number): SkillTexts | undefined {
    const template = templateOf(soulGuides, guide);
    const { soul } = App;
    const { attrid, rate, isFull, gives } = guideSkill(guide, soul.info.soulYear);
    // An attack has two bounds and the higher one counts, so 10 and 15 give 15. Zeros are kept, so
    // that a skill that gives nothing yet still has a line to show.
    const [line] = attributeLines(gives, { attack: (lower, upper) => Math.max(lower, upper), zeros: true });
    if (!template || !line) return undefined;
    const isActive = gradeOf(guide) > 0;
    // An active guide has its power listed by guide number. Otherwise the base value is looked up
    // by the tid of the template.
    const power = isActive
      ? soul.soulGuideInfo.skillCapDic[guide]
      : soul.getSoulGuideSkillBaseCap(template.tid);
    return {
      icon: IconManager.getSoulGuideSkillIcon(guide),
      quality: template.qua,
      name: TemplateManager.getAttriTempsById(attrid)?.desc ?? '',
      note: Language.getString('soul51', power ?? 0),
      caption: Language.getString('soul62'),
      effect: Language.getString(
        'soul60',
        2 * rate,
        line.name,
        shownValue(line),
        isFull ? Language.getString('soul69') : '',
      ),
      needs: isActive ? '' : Language.getString('soul61', template.name ?? ''),
    };
  }
}
