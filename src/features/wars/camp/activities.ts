import type { Activity } from '#activities/Activity';
import type { FunnyVo } from '#activities/FunnyVo';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    /** The camp; its bags are what the places of its ranking win. */
    activeBossVo: FunnyVo | null;
    /** Its shop: all wares cost `p1`. */
    activeGoodVo: FunnyVo | null;
  }
}

export const activeBoss: Activity = { type: 31121, slot: 'activeBossVo' };
export const activeGood: Activity = {
  type: 31122,
  slot: 'activeGoodVo',
  price: ({ conditionList: [price] }) => ({ goods: { tid: Number(price.p1), count: price.value } }),
};
