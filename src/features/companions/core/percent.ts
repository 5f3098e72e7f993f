import { LINES } from '#core/companions/lines';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { MasterType } from '#core/tables/MasterType';
import { MaxLevel } from '#core/tables/MaxLevel';

/** Under this number stands what one pill brings, whatever the list has there. */
const RATE = 3;

/**
 * The figures of percentage pills: star levels a step (0), those from which the limit no longer rises (1), the highest
 * limit (2), and in tenths of a percent what one pill brings (3).
 */
export function getPctPillInfo(type: number, index: number): number {
  const { cap = '', rate = '' } = LINES[type]?.pctPill ?? {};
  if (index === RATE) return parseNotation(TemplateManager.getConfigValue(rate), 'number');
  return parseNotation(TemplateManager.getConfigValue(cap), 'numbers')[index] ?? Number.NaN;
}

/** In the order in which the templates of the realm name them. */
const STRENGTHENED: readonly number[] = [
  MasterType.PARTNER,
  MasterType.WINGS,
  MasterType.PET,
  MasterType.WEAPON_SKIN,
  MasterType.FIRE,
  MasterType.ZEDLING,
  MasterType.SPIRIT,
];

/** The share by which a grade of the realm strengthens a companion; for pets a floor of the tower, which is higher. */
export function getAttrAdd(grade: number, type: number): number {
  const known = Math.min(grade, MaxLevel.TURNUP_MAX_LEVEL);
  const { p6 } = TemplateManager.upgradeTempCate?.getTempByParams(MasterType.TURN_UP, 1, known) ?? {};
  return (parseNotation(p6, 'rows')[STRENGTHENED.indexOf(type)]?.[1] ?? 0) / 1000;
}
