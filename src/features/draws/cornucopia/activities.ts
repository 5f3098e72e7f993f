import type { Activity } from '#activities/Activity';
import { App } from '#core/App';
import { PLENTY } from '../wheels/activities.ts';

/** A bowl that fills day by day, once it has been bought. `p1` is its price. */
export const cornucopia: Activity = {
  type: 20244,
  group: PLENTY,
  list: 'funnyList',
  page: () => import('./CornucopiaView.ts'),
  price: () => ({ money: App.funny.getFunnyDataByType(20244)?.p1 ?? 0 }),
};

/** Everybody may take a number, and one in five wins. */
export const lottery: Activity = {
  type: 20245,
  group: PLENTY,
  list: 'funnyList',
  page: () => import('./LotteryView.ts'),
};

/** What the bags of the lottery are for, by the values of their conditions. */
export const Lot = { NUMBER: 0, THANKS: 1, GREAT: 4 } as const;
