/*
 * Fills the skill popup for the mastery of one form. The texts come from the level held now, the
 * level after it, and the form level that the next raise waits for. The growth field gives the
 * base class the same growth to raise.
 */
import { App } from '#core/App';
import { attributesAt, templateOf } from '#core/growth/attributes';
import { givenAt } from '#core/growth/givenAt';
import { MasterType } from '#core/tables/MasterType';
import { Language } from '#core/text/Language';
import type { SkillTexts } from '#widgets/tips/SkillPopup';
import { nameOf } from '../core/forms.ts';
import { mastery } from '../core/growth/forms.ts';
import { FormSkillPopup, powerNote } from './FormSkillPopup.ts';

/** Raises the mastery of a form, which follows its level. */
export class FlashMainMasView extends FormSkillPopup {
  protected override readonly growth = mastery;

  protected override textsOf(form: number): SkillTexts | undefined {
    const { name = '' } = templateOf(mastery, form) ?? {};
    const level = App.flash.getMasLv(form);
    const isTop = level >= mastery.top(form);
    const waitsFor = isTop ? 0 : App.flash.getMasTarLv(form);
    // At level 0 both entries read level 1, as max(0, 1) and 0 + 1 agree; at level 3 they read 3
    // and 4. At the top the second one is left unused.
    const [now, next] = [Math.max(level, 1), level + 1].map((at) => attributesAt(mastery, form, at));
    return {
      icon: 'icons/sign/laurel-crown.png',
      name: Language.getString('soul63', name, level),
      note: powerNote(mastery, form, level),
      caption: level
        ? `${now?.desc ?? ''} ${Language.getString('gameset18')}`
        : Language.getString('flash01', name),
      effect: givenAt(mastery, form, Math.max(level, 1)),
      next: level && !isTop ? { caption: next?.desc, effect: givenAt(mastery, form, level + 1) } : undefined,
      needs: waitsFor
        ? Language.getString('flash17', nameOf(MasterType.FLASH_COMPANION, form), waitsFor)
        : '',
    };
  }
}
