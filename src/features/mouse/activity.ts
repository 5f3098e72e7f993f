import type { Activity } from '#activities/Activity';
import type { FunnyVo } from '#activities/FunnyVo';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    /** `p1` is the variant of the event. */
    goldMouseVo: FunnyVo | null;
  }
}

export const goldMouse: Activity = { type: 31145, slot: 'goldMouseVo' };
