import type { Activity } from '#activities/Activity';
import type { FunnyVo } from '#activities/FunnyVo';
import { COMMON, HIGHER } from './rules.ts';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    /** `p1` challenges at most, one more after `p2` seconds, `p3` sold in a day for `p5` jade each. */
    southRelicBoss: FunnyVo | null;
    southRelicHigher: FunnyVo | null;
    /** What they favour, in `p4`. */
    southRelicOp: FunnyVo | null;
    southRelicHigherOp: FunnyVo | null;
  }
}

export const relic: Activity = { type: COMMON, slot: 'southRelicBoss' };
export const higherRelic: Activity = { type: HIGHER, slot: 'southRelicHigher' };
export const relicBonus: Activity = { type: 31141, slot: 'southRelicOp' };
export const higherRelicBonus: Activity = { type: 31142, slot: 'southRelicHigherOp' };
