import type { Activity } from '#activities/Activity';
import type { FunnyVo } from '#activities/FunnyVo';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    supremeCardVo: FunnyVo | null;
  }
}

/** The sale of the privilege cards: a bag for each, in their order. */
export const supremeCards: Activity = {
  type: 31012,
  slot: 'supremeCardVo',
  price: ({ conditionList }) => ({ money: conditionList[0].value }),
};
