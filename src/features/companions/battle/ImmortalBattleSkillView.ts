/*
 * Finds the skill of a partner through her p7 and shows it in a popup. The page uses the same
 * lookup for its own labels, so both tell the same.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import type { UpgradeTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import { IconManager } from '#widgets/base/IconManager';
import { SkillPopup, type SkillTexts } from '#widgets/tips/SkillPopup';
import { partnerOf } from './battlers.ts';

const QUALITY = 5;

/** The skill of a partner who fights by herself: its name, and what it does, which may hold markup. */
export function battleSkillOf({ p7 }: UpgradeTemp): { name: string; effect: string } | undefined {
  const template = TemplateManager.getAttriTempsById(Number(p7));
  if (!template) return undefined;
  // A text like "Name|Effect" gives both halves. Without a bar the whole text is the name and the
  // effect stays empty; whatever follows a second bar is dropped.
  const [name = '', effect = ''] = String(template.desc ?? '').split('|');
  return { name, effect };
}

export class ImmortalBattleSkillView extends SkillPopup<UpgradeTemp> {
  protected override textsOf(partner: UpgradeTemp): SkillTexts | undefined {
    const skill = battleSkillOf(partner);
    return (
      skill && {
        icon: IconManager.getImmBattleIcon(`s_${partnerOf(partner)}`),
        quality: QUALITY,
        caption: Language.getString('imm133'),
        ...skill,
      }
    );
  }
}
