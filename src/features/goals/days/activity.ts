import type { Activity } from '#activities/Activity';
import type { FunnyVo } from '#activities/FunnyVo';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    goalbaglist: FunnyVo[];
    /** The gifts beside the goals. */
    findGoalBagFunny(): FunnyVo | null;
  }
}

/** Gifts in the first days of a server: one for kept goals, the others are sold. Those have their price in `p1`. */
export const goalBag: Activity = {
  type: 20055,
  list: 'goalbaglist',
  price: ({ p1 }) => (p1 ? { money: p1 } : undefined),
  page: () => import('#activities/FunnyBagView'),
};
