import { TemplateManager } from '#core/data/TemplateManager';
import type { UpgradeTemp } from '#core/tables/templates';
import type { LookKind } from './lookKinds.ts';

/** Kept back from the players. */
const HIDDEN = 2;

/** All looks of a kind, by their first templates. */
export function looksOf({ master }: LookKind): UpgradeTemp[] {
  const parts = Object.values(TemplateManager.upgradeTempCate?.getSubTempByMasType(master) ?? {});
  return parts.map((grades) => grades[1]).filter((look) => look && look.hide !== HIDDEN);
}
