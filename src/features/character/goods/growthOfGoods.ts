import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { neighbour } from '#core/neighbours';
import { MasterType } from '#core/tables/MasterType';

/** Ids of upgrade templates begin here; those of goods are lower. */
const UPGRADE_IDS = 1_000_000_000;
const UNKNOWN = -1;

const companions = neighbour('imm', { getUpgradeGrade: (_id: number): number => UNKNOWN });

/** Grades by sub type, for the growth that the player's own record holds. */
const own: Record<number, () => Record<string, number>> = {
  [MasterType.FASHION]: () => App.player.fashionInfo,
  [MasterType.MOUNT]: () => App.player.mountInfo,
};

/** The upgrade template that goods raise, or the id itself when it is one. */
function growthOf(id: number): number {
  return id >= UPGRADE_IDS ? id : (TemplateManager.getGoodsTempsById(id)?.utid ?? 0);
}

/** How far a thing is that these goods activate and raise; 0 or less when the player has none. */
export function gradeOf(id: number): number {
  const growth = growthOf(id);
  const grades = own[UpgradeTemplate.getMasterTypeByTid(growth)]?.();
  return grades ? (grades[UpgradeTemplate.getSubTypeByTid(growth)] ?? 0) : companions.getUpgradeGrade(growth);
}

export function isAtTop(id: number): boolean {
  const top = TemplateManager.upgradeTempCate?.getGradeTempByTId(growthOf(id))?.maxgrade ?? 0;
  return top > 0 && gradeOf(id) >= top;
}
