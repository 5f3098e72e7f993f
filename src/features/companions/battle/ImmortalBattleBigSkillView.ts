import { App } from '#core/App';
import type { UpgradeTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { IconManager } from '#widgets/base/IconManager';
import { SkillPopup, type SkillTexts } from '#widgets/tips/SkillPopup';
import { partnerOf } from './battlers.ts';

const QUALITY = 7;

/** Who helps her now, and how strong they are together. */
export const helpers = (): string =>
  Language.getString('battle_aid_now', App.imm.fereWorkCount, NumberUtil.toString(App.imm.fereWorkCap));

/** How a partner fights by herself while she follows the player, and how much those at work help her. */
export class ImmortalBattleBigSkillView extends SkillPopup<UpgradeTemp> {
  protected override textsOf(partner: UpgradeTemp): SkillTexts {
    const { name = '' } = partner;
    const isActive = App.imm.getSkinGrade(partner.tid) > 0;
    const follows = App.imm.curFereSkill === partnerOf(partner);
    return {
      icon: IconManager.getImmBattleBigSkillIcon(partnerOf(partner)),
      quality: QUALITY,
      name: Language.getString('battle_form', name),
      caption: Language.getString('imm133'),
      effect: Language.getString('battle_form_effect', name),
      next: { caption: Language.getString('battle_aid'), effect: helpers() },
      needs: follows ? '' : Language.getString(isActive ? 'battle_must_follow' : 'public010'),
    };
  }
}
