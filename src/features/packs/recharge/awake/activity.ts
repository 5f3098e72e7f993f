import type { Activity } from '#activities/Activity';
import type { FunnyVo } from '#activities/FunnyVo';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    /** Packs for new players: `p1` is the button, `p3` to `p5` a power, a VIP grade and a day, of which one is enough. */
    newPurchase: FunnyVo | null;
  }
}

export const newPurchase: Activity = {
  type: 31309,
  slot: 'newPurchase',
  price: ({ conditionList: [price] }) => ({ money: price?.value ?? 0 }),
};
