/*
 * Fills the skill popup for one passive skill of a form. The passive's id leads to its template,
 * its level and the form that owns it, and a passive without a template gives no texts at all.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { templateOf } from '#core/growth/attributes';
import { MasterType } from '#core/tables/MasterType';
import { Language } from '#core/text/Language';
import { IconManager } from '#widgets/base/IconManager';
import type { SkillTexts } from '#widgets/tips/SkillPopup';
import { formOfPassive, nameOf } from '../core/forms.ts';
import { passives } from '../core/growth/forms.ts';
import { FormSkillPopup, powerNote } from './FormSkillPopup.ts';
import { passiveEffect } from './passiveEffect.ts';

/** Raises what a form knows by itself. */
export class FlashMainPavSkill extends FormSkillPopup {
  protected override readonly growth = passives;

  protected override textsOf(passive: number): SkillTexts | undefined {
    const template = templateOf(passives, passive);
    if (!template) return undefined;
    const level = App.flash.getMsLv(passive);
    const isTop = level >= passives.top(passive);
    const waitsFor = isTop ? 0 : App.flash.getMasTarLv(passive);
    // What the raise waits for is a level of the form, not of the passive, so the text has to name
    // the owner.
    const form = nameOf(MasterType.FLASH_COMPANION, formOfPassive(passive));
    const captionAt = (at: number) =>
      `${Language.getString('godrank06')}  ${Language.getString('skill117', at)}`;
    // At level 0 caption and effect both describe level 1, and next is left out so the same values
    // aren't shown twice. At level 2 next describes level 3, unless 2 is the top.
    return {
      icon: IconManager.getFlashIcon(UpgradeTemplate.getSonTypeByTid(template.tid)),
      name: template.name ?? '',
      note: powerNote(passives, passive, level),
      caption: captionAt(Math.max(level, 1)),
      effect: passiveEffect(passive, level),
      next:
        level && !isTop
          ? { caption: captionAt(level + 1), effect: passiveEffect(passive, level + 1) }
          : undefined,
      needs: waitsFor ? Language.getString('flash17', form, waitsFor) : '',
    };
  }
}
