import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { templateOf } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import { raiseState } from '#core/growth/raiseState';
import { Language } from '#core/text/Language';
import { IconManager } from '#widgets/base/IconManager';
import { PiecePopup } from '#widgets/tips/GearPopup';
import { SkillPopup, type SkillTexts } from '#widgets/tips/SkillPopup';
import { darkParts, darkSkills, suitsFor } from './growth.ts';

export const partIcon = (part: number): string =>
  IconManager.getGoodsBigIconURL(Number(templateOf(darkParts, part)?.cost));

/** Raises a part of a dark cloth. */
export class DarkClothEquipUpPopUI extends PiecePopup {
  protected override readonly growth = darkParts as Growth;

  protected override iconOf(part: number): string {
    return partIcon(part);
  }
}

/** Raises a skill that all suits have together. The levels of the suits open its levels. */
export class DarkSuitSkillPopui extends PiecePopup {
  protected override readonly growth = darkSkills as Growth;

  protected override iconOf(skill: number): string {
    return IconManager.getDarkSuitSkillItem(templateOf(darkSkills, skill)?.tid);
  }

  protected override effectAt(skill: number, level: number): string {
    return (
      TemplateManager.getAttriTempsById((templateOf(darkSkills, skill)?.attrid ?? 0) + level)?.desc ?? ''
    );
  }

  protected override textsOf(skill: number): SkillTexts | undefined {
    const texts = super.textsOf(skill);
    const { shut, grade } = raiseState(darkSkills, skill);
    const next = texts?.next && { ...texts.next, caption: Language.getString('imm36') };
    const needs = shut === 'closed' ? Language.getString('darkSeries_9', suitsFor(skill, grade)) : '';
    // There are words for the time before the first level, too.
    const effect = this.effectAt(skill, grade);
    return texts && { ...texts, caption: Language.getString('imm37'), effect, next, needs };
  }
}

const BATTLE_QUALITY = 6;

/** The skill that a suit brings into a fight. */
export class DarkActiveSkillPopui extends SkillPopup<number> {
  protected override textsOf(suit: number): SkillTexts | undefined {
    const { name = '', desc = '', p1 } = App.darkSeries.getdarkSuitTemp(suit) ?? {};
    const isActive = App.darkSeries.getDarkSuitLevel(suit) > 0;
    return {
      icon: IconManager.getDarkSuitSkillItem(p1),
      quality: BATTLE_QUALITY,
      name,
      note: Language.getString(isActive ? 'darkSeries_16' : 'darkSeries_15'),
      caption: Language.getString('imm133'),
      effect: desc,
    };
  }
}

/** The picture of the dark power among those of the skills. */
const POWER = 1111;

/** What the dark power is, and how much of it the player has. */
export class DarkPowerPopui extends SkillPopup<object> {
  protected override textsOf(): SkillTexts {
    return {
      icon: IconManager.getDarkSuitSkillItem(POWER),
      name: Language.getString('darkSeries_11'),
      caption: Language.getString('darkSeries_12'),
      effect: Language.getString('darkSeries_13', App.player.playerAttrsInfo.sdpower ?? 0),
    };
  }

  override updateData(): void {
    super.updateData();
    this.desc.text = Language.getString('darkSeries_20');
  }
}
