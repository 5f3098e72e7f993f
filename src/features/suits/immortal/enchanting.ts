import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { ConfigConst } from '#core/tables/ConfigConst';
import { PlayerAttribute } from '#core/tables/PlayerAttribute';
import type { EnchantGoal } from '../core/SuperSuitMsgProxy.ts';
import type { Enchantment } from '../core/SuperSuitRecord.ts';

/** The places of each part. */
export const PLACES = [1, 2, 3] as const;
/** What one roll takes. */
export const STONES = 1;
export const ROLLS = [50, 100] as const;

/** The attributes that a place can have. */
export const keysOf = (place: number): readonly string[] =>
  parseNotation(TemplateManager.getConfigValue(`${ConfigConst.ENCHANT_KEY}${place}`), 'fields')[0] ?? [];

export const qualityName = (qt: number): string => PlayerAttribute.QUA_NAME[qt + 1] ?? '';

export const attributeName = (key: string): string =>
  PlayerAttribute.ATTR_RATE_NAMES[key] ?? PlayerAttribute.ATTR_NAMES[key] ?? key;

/** Rates count in tenths of a percent. */
export const attributeText = (key: string, value: number): string =>
  `${attributeName(key)} +${key in PlayerAttribute.ATTR_RATE_NAMES ? `${value / 10}%` : value}`;

/** A roll by its id. */
export function rollOf(id: number): Enchantment | undefined {
  const roll = TemplateManager.getRandomById(id);
  return roll && { qt: Number(roll.qt), et: roll.t3, ev: Number(roll.t2) };
}

/** Whether a roll is what the player wants, or better. */
export const meets = ({ qt, et }: Enchantment, { quality, type }: EnchantGoal): boolean =>
  qt >= quality && (!type || et === type);
