import type { Activity } from '#activities/Activity';
import type { DrawData } from '#activities/draws/DrawData';
import type { DrawRules } from '#activities/draws/DrawRules';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    godPoolData: DrawData;
  }
}

/** The festival that the pool is. */
export const POOL = 9;

/** What is thrown into it. */
export const PEARL = 318_701_601;

/** A hot spring in the snow, in which the gods bathe. */
export const godPool = {
  type: 31195,
  group: POOL,
  list: 'funnyList',
  page: () => import('./GodPoolView.ts'),
  draw: {
    data: 'godPoolData',
    event: 'GOD_POOL_UPDATE',
    ticket: PEARL,
    records: { own: 'GodPoolOwn', others: 'GodPoolOthers' },
  },
} satisfies Activity & { draw: DrawRules };
