import type { Activity } from '#activities/Activity';
import type { FunnyVo } from '#activities/FunnyVo';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    godRankVo: FunnyVo | null;
  }
}

/** While it runs, the bar has a button for the god ranks. */
export const godRankActivity: Activity = { type: 31022, slot: 'godRankVo' };
