/*
 * Fills the skill popup for a legend. The answer of legendSkill decides the form: with a skill in
 * it, the popup shows that skill's icon and grade; without one, the legend's own picture and name.
 * Quality, caption and effect are the same in both.
 */
import { App } from '#core/App';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import type { UpgradeTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import { IconManager } from '#widgets/base/IconManager';
import { SkillPopup, type SkillTexts } from '#widgets/tips/SkillPopup';
import { legendSkill } from './legendSkill.ts';

/** What a talisman of legend does, by itself or for one of the player's skills. */
export class TalismanLegendSkillDesView extends SkillPopup<UpgradeTemp> {
  protected override textsOf(legend: UpgradeTemp): SkillTexts {
    const { picture, name, effect, skill } = legendSkill(legend);
    const texts = { quality: GoodsQuality.QUALITY_6, caption: Language.getString('talisman06'), effect };
    if (!skill)
      return {
        ...texts,
        icon: IconManager.getLegendImgById(picture),
        name,
        note: Language.getString('talisman05'),
      };
    // Where there is no info on the skill, its grade is shown as 1.
    const { grade = 1 } =
      App.skill.getActSkillInfoBySonType(UpgradeTemplate.getSubTypeByTid(skill.tid)) ?? {};
    return {
      ...texts,
      icon: IconManager.getSkillIconById(UpgradeTemplate.getIconIdByTid(skill.tid)),
      name: `${name}   ${Language.getString('imm26', grade)}`,
      note: Language.getString('talisman04'),
    };
  }
}
