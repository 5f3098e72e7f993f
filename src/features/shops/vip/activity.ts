/*
 * Describes the activity behind today's recharge gifts, and adds its slot, todayTotalVo, to the
 * type of the activity records.
 */
import type { Activity } from '#activities/Activity';
import type { FunnyVo } from '#activities/FunnyVo';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    todayTotalVo: FunnyVo | null;
  }
}

/** Gifts for what was recharged today. */
export const todayTotal: Activity = {
  type: 31011,
  slot: 'todayTotalVo',
  page: () => import('./TodayTotalView.ts'),
};
