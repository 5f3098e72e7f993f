import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { neighbour } from '#core/neighbours';

/** Ids of upgrade templates begin here; those of goods are lower. */
const UPGRADE_IDS = 1_000_000_000;
const UNKNOWN = -1;

const companions = neighbour('imm', {
  getUpgradeGrade: (_id: number): number => UNKNOWN,
  getStarLimit: (_master: number): number => Number.POSITIVE_INFINITY,
});

/** The upgrade template that goods raise, or the id itself when it is one. */
function growthOf(id: number): number {
  return id >= UPGRADE_IDS ? id : (TemplateManager.getGoodsTempsById(id)?.utid ?? 0);
}

/** How far a thing is that these goods activate and raise; 0 or less when the player has none. */
export function gradeOf(id: number): number {
  return companions.getUpgradeGrade(growthOf(id));
}

/** It stands at the highest grade that it can have for now. */
export function isAtTop(id: number): boolean {
  const growth = growthOf(id);
  const top = TemplateManager.upgradeTempCate?.getGradeTempByTId(growth)?.maxgrade ?? 0;
  const limit = companions.getStarLimit(UpgradeTemplate.getMasterTypeByTid(growth));
  return top > 0 && gradeOf(id) >= Math.min(top, limit);
}
