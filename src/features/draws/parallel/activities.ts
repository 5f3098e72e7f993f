import type { Activity } from '#activities/Activity';
import type { FunnyVo } from '#activities/FunnyVo';
import { heldCount } from '#core/goods/held';
import { costOf } from './cost.ts';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    fairyLotteryVo: FunnyVo | null;
    fairyRankVo: FunnyVo | null;
  }
}

const canDraw = (record: FunnyVo): boolean => {
  const [{ tid, count }] = costOf(record);
  return record.isProcessing && heldCount(tid) >= count;
};

/** The moon of the fairies. Nobody is asked for his last jade. */
export const fairyLottery: Activity = {
  type: 31101,
  slot: 'fairyLotteryVo',
  dot: (record) => record.isProcessing && heldCount(costOf(record)[0].tid) > costOf(record)[0].count,
};

/** Who has filled it most. Its bags are the prizes of the places. */
export const fairyRank: Activity = { type: 31103, slot: 'fairyRankVo' };

/** The gate between two worlds. */
export const parallelLottery: Activity = {
  type: 31102,
  list: 'funnyList',
  page: () => import('./ParalLellotteryView.ts'),
  dot: canDraw,
};
