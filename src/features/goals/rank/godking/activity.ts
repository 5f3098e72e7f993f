import type { Activity } from '#activities/Activity';
import type { FunnyVo } from '#activities/FunnyVo';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    /** The contest for the throne. `p5` is the score that a place asks for. */
    godkingRank: FunnyVo | null;
  }
}

export const godkingRank: Activity = { type: 31051, slot: 'godkingRank' };
