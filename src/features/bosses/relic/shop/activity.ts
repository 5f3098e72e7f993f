import type { Activity } from '#activities/Activity';
import type { FunnyVo } from '#activities/FunnyVo';
import { STAR } from '../rules.ts';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    /** `p1` levels, of which the player has come to `p2`. The first condition of a ware names its level. */
    southRelicShop: FunnyVo | null;
  }
}

export const relicShop: Activity = {
  type: 31143,
  slot: 'southRelicShop',
  // The great reward of a level is earned.
  price: ({ conditionList: [, price] }) => price && { goods: { tid: STAR, count: price.value } },
};

/** What the way to a level costs, in stars. */
export const unlockPrice = (level: number): number => 10 * level;
