/*
 * Finds the template and skills of a set, and decides when a set or a skill calls with a red dot.
 * A set calls if one of its cards does or one of its skills can rise.
 */
import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { canRaise } from '#core/growth/raiseState';
import { MasterType } from '#core/tables/MasterType';
import type { UpgradeTemp } from '#core/tables/templates';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { bookSkills } from './growth.ts';

export const setTemplate = (set: number): UpgradeTemp | undefined =>
  TemplateManager.upgradeTempCate?.getTempByParams(MasterType.HANDBOOK_SET, set, 1);

export const skillsOfSet = (set: number): number[] => parseNotation(setTemplate(set)?.p6, 'numbers');

export const handbookRules: Partial<RedPointRules> = {
  checkHandBookSkillRed: (skill) => canRaise(bookSkills, skill),
  checkHandBookItemRed(set) {
    if (!setTemplate(set)) return false;
    // Sorting in place puts red cards first, so the first one answers for the whole set; the list
    // in allDict stays reordered.
    const [first] = (App.handbook.allDict[set] ?? []).sort(App.handbook.redSort);
    return !!first?.isRed || skillsOfSet(set).some((skill) => RedPointUtils.checkHandBookSkillRed(skill));
  },
};
