import type { Activity } from '#activities/Activity';
import type { FunnyVo } from '#activities/FunnyVo';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    /** A pack for each day, which the day's number in `sort` tells. `p4` is the best that is in them, to be put on. */
    oneYuanInfo: FunnyVo | null;
  }
}

/** What a pack costs, in currency units. */
export const PRICE = 1;

export const oneYuan: Activity = { type: 31074, slot: 'oneYuanInfo', price: () => ({ money: PRICE }) };
