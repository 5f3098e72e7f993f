import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import type { Amount } from '#core/goods/enough';
import { ConfigConst } from '#core/tables/ConfigConst';

export const TEN = 10;
/** Prizes of a tier, each a note on the stave. The last one is its great one. */
export const NOTES = 8;
/** Points for the treasure that a draw brings. */
export const POINTS = 10;

/** What one draw costs, and what ten do. */
export const drawCosts = (): Amount[] =>
  parseNotation(TemplateManager.getConfigValue(ConfigConst.HARMONY_DRAW), 'rows').map(
    ([, tid = 0, count = 0]) => ({ tid, count }),
  );

export const poolCount = (): number =>
  Number(TemplateManager.getConfigValue(ConfigConst.HARMONY_TEMP_COUNT)) || 0;
export const poolKey = (tier: number): string => `1229_1_${tier}`;
