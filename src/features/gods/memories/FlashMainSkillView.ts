/*
 * Computes how hard a form strikes and shows it in the popup that raises the shared strike skill.
 * Everything is read for one fixed skill, whatever the popup is opened with. The same formula
 * serves the present level and the next, and two helpers choose the wording by level and by the
 * form levels gathered so far.
 */
import { App } from '#core/App';
import { templateOf } from '#core/growth/attributes';
import { Color } from '#core/tables/Color';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import type { SkillTexts } from '#widgets/tips/SkillPopup';
import { formTemplate, nameOf } from '../core/forms.ts';
import { mainSkill } from '../core/growth/forms.ts';
import { FormSkillPopup } from './FormSkillPopup.ts';

/** The one skill that there is. */
const SKILL = 1;

/** How hard the player strikes in a form: percent of the own strength, and damage besides. */
export function strikeAt(level: number): [percent: number, damage: number] {
  const { p1 = 0, p2 = 0 } = templateOf(mainSkill, SKILL) ?? {};
  const base = formTemplate(MasterType.FEATURE_BATTLE_SKILL, StaticData.FLASH_SKILL_ID);
  // Percents are stored in tenths, so both parts are divided by 10, while damage is taken as it
  // stands. With p2 5 and p1 30, over a base of p1 120 and p3 40, level 4 gives 0.5 * 4 + 12 = 14
  // percent and 30 * 4 + 40 = 160 damage.
  return [(Number(p2) / 10) * level + Number(base?.p1 ?? 0) / 10, Number(p1) * level + Number(base?.p3 ?? 0)];
}

/** Raises the strike that all forms share. It takes their levels together. */
export class FlashMainSkillView extends FormSkillPopup {
  protected override readonly growth = mainSkill;

  protected override draw(value?: unknown): void {
    // The value only says whether to draw; the skill drawn stays the same one.
    if (value) super.draw(SKILL);
  }

  protected override textsOf(): SkillTexts {
    const level = App.flash.getMainSkillLv(SKILL);
    const effectAt = (at: number) => Language.getString('flash24', ...strikeAt(at));
    return {
      icon: 'icons/sign/claws.png',
      name: Language.getString('flash52', nameOf(MasterType.FLASH_MAIN_SKILL, SKILL), level),
      note: level ? '' : Language.getString('public010'),
      caption: captionOf(level),
      effect: effectAt(Math.max(level, 1)),
      next:
        level && level < mainSkill.top(SKILL)
          ? { caption: needsOf(level), effect: effectAt(level + 1) }
          : undefined,
    };
  }
}

function captionOf(level: number): string {
  if (level > 1) return Language.getString('flash27', level);
  return Language.getString(level ? 'flash33' : 'flash26');
}

function needsOf(level: number): string {
  // Reaching the need exactly counts as met: with a need of 10, a total of 10 takes B_S and 9
  // takes C_S.
  const [have, need] = [App.flash.getAllLv(), App.flash.getMainTarLv(level)];
  return Language.getString('flash28', need, have >= need ? Color.B_S : Color.C_S, have, need);
}
