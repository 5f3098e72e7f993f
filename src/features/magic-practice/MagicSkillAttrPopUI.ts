/*
 * Supplies the shared skill popup with the texts of a skill, found by its template id. textsOf
 * joins the upgrade template with its attributes, and raises decides whether the popup can also
 * teach the skill. Only passive skills can be taught, and textsOf asks raises as well, so that
 * only those can show what they still wait for.
 */
import { GoodsQuality } from '#core/data/GoodsQuality';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import type { Growth } from '#core/growth/Growth';
import { headroom } from '#core/growth/raiseState';
import { MasterType } from '#core/tables/MasterType';
import { attributeLines, shownValue } from '#core/text/attributeLines';
import { Language } from '#core/text/Language';
import { IconManager } from '#widgets/base/IconManager';
import { SkillPopup, type SkillTexts } from '#widgets/tips/SkillPopup';
import { layerTemplate, needOf, practiceSkills } from './growth.ts';

/** What a skill of a layer gives. Passive ones are learnt here. */
export class MagicSkillAttrPopUI extends SkillPopup<number> {
  protected override textsOf(tid: number): SkillTexts | undefined {
    // Template and attributes are both needed; if either is missing there are no texts at all.
    const template = TemplateManager.upgradeTempCate?.getGradeTempByTId(tid);
    const given = TemplateManager.getAttriTempsById(template?.attrid ?? 0);
    if (!template || !given) return undefined;
    // A desc of "A|B" gives the name A and the words B. Without a bar there are no words, and the
    // attribute lines stand in even at the highest quality tested below.
    const [name, words] = String(given.desc ?? '').split('|');
    const lines = attributeLines(given).map((line) => `${line.name} +${shownValue(line)}`);
    const skill = UpgradeTemplate.getSubTypeByTid(tid);
    const [stage = 0, layer = 0, need = 0] = needOf(template);
    // True only for a passive skill whose growth is still closed; the popup then names the layer
    // and the grade it has to reach.
    const waits = !!this.raises(tid) && headroom(practiceSkills as Growth, skill).shut === 'closed';
    return {
      icon: IconManager.getMpSkillIcon(skill),
      quality: template.qua,
      name,
      note: Language.getString('public018', Number(given.p1) || 0),
      caption: Language.getString('magic_practice26'),
      // The best ones say in words what they do.
      effect: template.qua === GoodsQuality.QUALITY_8 && words ? words : lines.join('\n'),
      needs: waits
        ? Language.getString('practice_skill_needs', layerTemplate(stage, layer)?.name ?? '', need)
        : '',
    };
  }

  protected override raises(tid: number): readonly [growth: Growth, part: number] | undefined {
    const isPassive = UpgradeTemplate.getMasterTypeByTid(tid) === MasterType.MAGIC_PRACTICE_PASSIVE_SKILL;
    return isPassive ? [practiceSkills as Growth, UpgradeTemplate.getSubTypeByTid(tid)] : undefined;
  }
}
