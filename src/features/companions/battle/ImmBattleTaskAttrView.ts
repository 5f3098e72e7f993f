/*
 * Builds the texts of a popup that tells what the study of one partner brings. The partner's
 * number picks a template of the study, and its icon, name, p1 and description fill the popup.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { MasterType } from '#core/tables/MasterType';
import { Language } from '#core/text/Language';
import { IconManager } from '#widgets/base/IconManager';
import { SkillPopup, type SkillTexts } from '#widgets/tips/SkillPopup';

const QUALITY = 5;

/** What the study of a partner teaches the player. */
export function lessonOf(partner: number): SkillTexts | undefined {
  const reward = TemplateManager.upgradeTempCate?.getTempByParams(
    MasterType.BATTLE_PARTNER_STUDY,
    partner,
    1,
  );
  // A partner without such a template gives undefined instead of an empty lesson, so whoever calls
  // this must allow for nothing to show.
  return (
    reward && {
      icon: IconManager.getImmBattleIcon(UpgradeTemplate.getIconIdByTid(reward.tid)),
      quality: QUALITY,
      name: reward.name ?? '',
      note: Language.getString('rank30', reward.p1 ?? 0),
      caption: Language.getString('ssuit2'),
      effect: reward.desc ?? '',
    }
  );
}

export class ImmBattleTaskAttrView extends SkillPopup<number> {
  protected override textsOf(partner: number): SkillTexts | undefined {
    return lessonOf(partner);
  }
}
