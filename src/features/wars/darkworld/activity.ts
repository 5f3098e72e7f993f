import type { Activity } from '#activities/Activity';
import type { FunnyVo } from '#activities/FunnyVo';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    /** What can be bought for the way down. */
    darkWorldVo: FunnyVo | null;
  }
}

export const darkBags: Activity = {
  type: 31111,
  slot: 'darkWorldVo',
  price: ({ conditionList: [price] }) => ({ money: price.value }),
};
