import type { Activity } from '#activities/Activity';
import type { FunnyVo } from '#activities/FunnyVo';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    /** A book for everybody to write in, with gifts for those who do so day by day. */
    diaryVo: FunnyVo | null;
  }
}

export const diary: Activity = { type: 31061, slot: 'diaryVo' };
