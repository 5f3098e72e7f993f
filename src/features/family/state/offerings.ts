import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { MasterType } from '#core/tables/MasterType';

/** Whose things the shop of the offerings has, in the order of its tabs. */
export const OFFER_LINES = [
  MasterType.WEAPON_SKIN,
  MasterType.WING_SKIN,
  MasterType.FASHION,
  MasterType.PET_SKIN,
  MasterType.PARTNER_SKIN,
  MasterType.FIRE_SKIN,
  MasterType.ZEDLING_SKIN,
] as const;

type LineKey = `TYPE_${number}`;
export const lineKey = (master: number): LineKey => `TYPE_${master}`;

/** An offering of today, and what was laid down. */
export interface OfferLine {
  name: string;
  gift: number;
}

/** How today's offerings stand, and who stands before the altar for the family. */
export interface OfferInfo {
  name?: string;
  sex?: number;
  /** Body, weapon, wings, partner, emperor fire, pet and zedling. */
  avatar?: Partial<Record<'b' | 'w' | 'wing' | 'fere' | 'fire' | 'pet' | 'sword', string | number>>;
  lines?: OfferLine[];
  /** Who has offered today. */
  offered?: number[];
  /** The tribute that the next offering brings. */
  worth?: number;
}

/** Goods of the shop as the looks that they are, by their line. */
export function waresByLine(goods: readonly number[]): Record<LineKey, number[]> {
  const lines = Object.fromEntries(OFFER_LINES.map((master) => [lineKey(master), [] as number[]]));
  for (const tid of [...goods].sort((a, b) => a - b)) {
    const { utid = 0 } = TemplateManager.getGoodsTempsById(tid) ?? {};
    lines[lineKey(UpgradeTemplate.getMasterTypeByTid(utid))]?.push(UpgradeTemplate.getSubTypeByTid(utid));
  }
  return lines;
}
