/*
 * Decides when the red points for advances and percent pills light up. The rules give a plain
 * boolean and treat missing companions, growths or templates as nothing to do.
 */
import { App } from '#core/App';
import { companionBy } from '#core/companions/Companion';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { enough } from '#core/goods/enough';
import { SHARED } from '#core/growth/Look';
import { canRaise } from '#core/growth/raiseState';
import type { RedPointRules } from '#redpoint/RedPointRules';

export const advanceRules: Partial<RedPointRules> = {
  checkImmAdvancedRedPointByType(type) {
    const advance = companionBy(type)?.advance;
    const skins = App.imm.getUpgradetemps(type) ?? [];
    // One skin that can advance is enough to light the point for the whole companion type.
    return !!advance && skins.some(({ tid }) => canRaise(advance, UpgradeTemplate.getSubTypeByTid(tid)));
  },
  checkImmAdvanRedPointByParams(master, star, grade) {
    // Looks at the step after `grade`; past the last one there is no template, and the point stays
    // dark.
    const next = TemplateManager.upgradeTempCate?.getTempByParams(master, star, grade + 1);
    return !!next && enough(String(next.p5 ?? ''));
  },
  checkPctPill(type) {
    const pills = companionBy(type)?.pctPills;
    return !!pills && canRaise(pills, SHARED);
  },
};
