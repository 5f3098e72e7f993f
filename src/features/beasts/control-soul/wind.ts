import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import type { Amount } from '#core/goods/enough';
import { ConfigConst } from '#core/tables/ConfigConst';
import { StaticData } from '#core/tables/StaticData';

// What drawing from the wind costs, as screen, red dots and server know it.

export type DrawCount = 1 | 10;

/** Nothing while the configuration doesn't say. */
export function drawPrice(count: DrawCount): Amount | undefined {
  const rows = parseNotation(TemplateManager.getConfigValue(ConfigConst.ROYALSOUL_LUCKYDRAW), 'rows');
  const row = rows[count === 1 ? 0 : 1];
  return row && { tid: row[0], count: row[1] };
}

/** Other things than those that hang there now. */
export const REFRESH: Amount = { tid: StaticData.TID_JADE_ID, count: 500 };
