/*
 * Decides when a red dot shows for the forms. The rules build on each other: those for one form
 * ask canRaise, those for a page ask whether any listed form has a dot, and the last one joins the
 * pages.
 */
import { App } from '#core/App';
import { canRaise } from '#core/growth/raiseState';
import { anyRed } from '#redpoint/anyRed';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { passivesOf } from '../core/forms.ts';
import { forms, mainSkill, mastery, passives } from '../core/growth/forms.ts';
import { listedForms } from '../core/lineup.ts';

export const formRules: Partial<RedPointRules> = {
  /** It can be taken, or its mastery or something that it knows be raised. */
  checkFlashOneRedPoint: (form) =>
    App.flash.getUpLv(form) > 0
      ? canRaise(mastery, form) || passivesOf(form).some((passive) => canRaise(passives, passive))
      : canRaise(forms, form),
  // Needs level 1 at least: at level 0 the same canRaise means taking the form, which
  // checkFlashOneRedPoint reports.
  checkFlashUpOneRedPoint: (form) => App.flash.getUpLv(form) > 0 && canRaise(forms, form),
  checkFlashMainSkill: () => canRaise(mainSkill, 1),

  // Pages

  checkFlashAllRedPoint: () =>
    listedForms().some(({ subType }) => RedPointUtils.checkFlashOneRedPoint(subType)),
  checkFlashUpAllRedPoint: () =>
    listedForms().some(({ subType }) => RedPointUtils.checkFlashUpOneRedPoint(subType)),
  // Forms that aren't open yet show no dot, whatever the pages say. pages is declared further
  // down, which works because it is read when the rule is called.
  checkFlashRedPoint: () => App.player.isOpenFlaash() && pages(),
};

const pages = anyRed(
  'checkFlashAllRedPoint',
  'checkFlashMainSkill',
  'checkFlashUpAllRedPoint',
  'checkFlashTalAllSkill',
  'checkFlashTraAllSkill',
  'checkFlashTraUpRedPoint',
  'checkAllAwakeBtn',
  'checkAwakeAllPart',
);
