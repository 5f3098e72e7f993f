import type { Activity } from '#activities/Activity';
import type { FunnyVo } from '#activities/FunnyVo';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    /** Sells the advanced track in its first bag, for `p1` currency units. */
    achievementVo: FunnyVo | null;
  }
}

export const advancedTrack: Activity = {
  type: 31002,
  slot: 'achievementVo',
  price: ({ conditionList: [price] }) => ({ money: price.value }),
};
