import { TemplateManager } from '#core/data/TemplateManager';
import { int } from '#core/globals';
import { ConfigConst } from '#core/tables/ConfigConst';
import { StaticData } from '#core/tables/StaticData';
import { GOLD_PIG } from '../daily/lines.ts';

/** What a request asks for. */
export const Sweep = { STATE: 1, USUAL: 2, PURPLE: 3 } as const;

/** The VIP privilege that allows more sweeps a day. */
export const MORE_SWEEPS = 19;
const PRICE_STEP = 20;

/** Sweeps of a day that cost nothing. */
export const freeSweeps = () => int(TemplateManager.getConfigValue(ConfigConst.FAST_SWEEP));

/** The jade for one more, when so many were used today. */
export function priceAfter(count: number): number {
  return Math.max(count - freeSweeps() + 1, 0) * PRICE_STEP;
}

/** The figures of a sweep, with the goods that stand for them. Any piece of gear stands for all of it. */
const GEAR = 200_101_010;
export const figures = [
  { field: 'exp', tid: StaticData.TID_EXP_ID },
  { field: 'gold', tid: StaticData.TID_GOLD_ID },
  { field: 'cul', tid: StaticData.TID_FAIRYISM_ID },
  { field: 'eq', tid: GEAR },
  { field: 'gwz', tid: GOLD_PIG },
] as const;
