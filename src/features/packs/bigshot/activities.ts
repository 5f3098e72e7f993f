import type { Activity } from '#activities/Activity';
import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import type { BigShotData } from './BigShotData.ts';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    /** One for each day. */
    bigShotItem: FunnyVo[];
    bigShotScore: FunnyVo[];
    bigShotWeek: FunnyVo[];
    bigShotMonth: FunnyVo[];
    bigShotData: BigShotData;
  }
}

/** What brings points on a day: the goods in `p1`, of which each piece that is used counts `p2`. */
export const treasure: Activity = {
  type: 31711,
  list: 'bigShotItem',
  page: () => import('./BigShotItemView.ts'),
};

/** What the points of a day bring. */
export const exchange: Activity = {
  type: 31712,
  list: 'bigShotScore',
  /** The points decide, whatever the server says of the single bags. */
  settle: ({ bagList, p1 }) => {
    for (const bag of bagList) {
      if (bag.status === BagStatus.DONE) continue;
      const isReached = (bag.conditionList[0]?.value ?? 0) <= Number(p1);
      bag.status = isReached ? BagStatus.CLAIMABLE : BagStatus.UNMET;
    }
  },
  page: () => import('./BigShotExchangView.ts'),
};

export const week: Activity = {
  type: 31713,
  list: 'bigShotWeek',
  page: () => import('./BigShotWeekView.ts'),
};

export const month: Activity = {
  type: 31714,
  list: 'bigShotMonth',
  page: () => import('./BigShotMonthview.ts'),
};
