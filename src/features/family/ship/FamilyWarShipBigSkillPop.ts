/*
 * Fills the general skill popup with the ship's skill at its present grade and at the next.
 * Everything is looked up from the grade when the texts are asked for, and without a template
 * there are no texts.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { MasterType } from '#core/tables/MasterType';
import { Language } from '#core/text/Language';
import { IconManager } from '#widgets/base/IconManager';
import { SkillPopup, type SkillTexts } from '#widgets/tips/SkillPopup';

/** Hits are counted in ten thousandths of an attack. */
const WHOLE = 100;

/**
 * Takes two lookups: the row for the ship's grade holds in p1 the number under which the battle
 * skill itself is found.
 */
const skillAt = (grade: number) => {
  const { p1 } = TemplateManager.upgradeTempCate?.getTempByParams(MasterType.WAR_SHIP_SKILL, 1, grade) ?? {};
  return TemplateManager.upgradeTempCate?.getTempByParams(MasterType.FEATURE_BATTLE_SKILL, Number(p1), 1);
};
const effectAt = (grade: number) => {
  const skill = skillAt(grade);
  // A p1 of 12000 is shown as 120.
  return skill && Language.getString('ship_skill', Number(skill.p1) / WHOLE, Number(skill.p2));
};

/** What the ship's cannons do for members where ships fight. */
export class FamilyWarShipBigSkillPop extends SkillPopup<object> {
  protected override textsOf(): SkillTexts | undefined {
    const { grade } = App.family.shipInfo;
    // A family without a ship, at grade 0, sees the name and icon of grade 1.
    const skill = skillAt(grade || 1);
    if (!skill) return undefined;
    // Undefined where no skill is found for the next grade, and the popup then gets no next part.
    const next = effectAt(grade + 1);
    return {
      icon: IconManager.getSkillIconById(UpgradeTemplate.getIconIdByTid(skill.tid)),
      name: skill.name ?? '',
      quality: skill.qua,
      note: grade ? Language.getString('465', grade) : Language.getString('public010'),
      effect: [skill.desc, effectAt(grade)].filter(Boolean).join('\n'),
      next: next ? { effect: next } : undefined,
      needs: grade ? '' : Language.getString('familywarship3'),
    };
  }
}
