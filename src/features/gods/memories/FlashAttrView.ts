/*
 * Adds up what a form gives and lists it in a popup. formGives gathers the parts, each a set of
 * attributes looked up by template, and draw rounds the sum for display. Because the rounding is
 * left to the popup, other callers of formGives get the exact values.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { neighbour } from '#core/neighbours';
import { MasterType } from '#core/tables/MasterType';
import type { AttrTemp } from '#core/tables/templates';
import { AttributeUtil } from '#core/text/AttributeUtil';
import type { Label } from '#engine';
import { showAttributes } from '#widgets/attributes/showAttributes';
import { PopUI } from '#widgets/base/PopUI';
import { flashUpgradeAttr, monsterStarAttr } from '../core/curves.ts';
import { formTemplate, passivesOf } from '../core/forms.ts';

const { FLASH_COMPANION, FLASH_PASSIVE_SKILL, HARMONY_ARMOUR_STEP_SUIT } = MasterType;

/** The armour of harmony, whose first suit strengthens the forms. */
const harmony = neighbour('harmony' as string, { stepSuitInfo: {} as Record<number, number> });
/**
 * Serves both as the key of the suit's level and as the part in its template.
 */
const SUIT = 1;

/** All that a form gives: by its level, by the suit, and by what it knows. */
export function formGives(form: number): AttrTemp {
  const { computeAttrByFun } = AttributeUtil;
  const level = App.flash.getUpLv(form);
  const own = attributesOf(FLASH_COMPANION, form, level);
  const suit = harmony.stepSuitInfo[SUIT] ?? 0;
  // Without a template both values are undefined; Number makes them NaN, and the fallback turns
  // that into 0.
  const { p1, p2 } = formTemplate(HARMONY_ARMOUR_STEP_SUIT, SUIT) ?? {};
  return AttributeUtil.multiAttrAdd2([
    suit > 0 ? computeAttrByFun(own, flashUpgradeAttr, suit, Number(p1) || 0, Number(p2) || 0) : undefined,
    level > 0 ? own : undefined,
    ...passivesOf(form).map((passive) => {
      // attributesOf looks up level 1 even for a skill that isn't learnt, so the 0 passed below is
      // what tells the two apart.
      const known = App.flash.getMsLv(passive);
      return computeAttrByFun(
        attributesOf(FLASH_PASSIVE_SKILL, passive, known),
        monsterStarAttr,
        known > 0 ? 1 : 0,
      );
    }),
  ]);
}

/**
 * Levels below 1 are read as 1, so callers have to check for themselves whether the thing is
 * owned.
 */
const attributesOf = (master: number, part: number, level: number) =>
  TemplateManager.getAttriTempsById(formTemplate(master, part, Math.max(level, 1))?.attrid ?? 0);

export class FlashAttrView extends PopUI {
  declare currLab: Label;

  protected override draw(form: number): void {
    // The server gives whole numbers, and nothing of what isn't learnt yet.
    const gives = Object.entries(formGives(form)).flatMap(([key, value]) => {
      // Rounded first, then tested: 12.6 is shown as 13, while 0.4 becomes 0 and its line is
      // dropped.
      const whole = Math.round(Number(value));
      return whole ? [[key, whole]] : [];
    });
    showAttributes(this.currLab, Object.fromEntries(gives), 'attrType3');
  }
}
