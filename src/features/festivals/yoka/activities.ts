import type { Activity } from '#activities/Activity';
import { goodsOf } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { parseNotation } from '#core/data/notation';
import { heldCount } from '#core/goods/held';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    /** The records that have a tab, and all of them by their types. */
    yokaArr: FunnyVo[];
    yokaList: Record<string, FunnyVo | undefined>;
    /** Rewards for every so many draws. */
    yokaScoreVo: FunnyVo | null;
  }
}

const kept = { list: 'yokaArr', table: 'yokaList' } as const;

/** `p1` is what a draw takes, `p4` what can be wished for, `p3` of its state the wish. */
export const willow: Activity = {
  type: 30524,
  ...kept,
  page: () => import('./YokaView.ts'),
  dot: (record) => checkYokaPoint(record),
};

export const willowRank: Activity = { type: 30526, ...kept, page: () => import('./YokaRankView.ts') };

export const willowPacks: Activity = {
  type: 30527,
  ...kept,
  price: ({ conditionList: [price] }) => ({ money: price?.value ?? 0 }),
  worth: ({ conditionList: [price] }) => price?.p2,
  page: () => import('#activities/FunnyBagView'),
};

export const willowSteps: Activity = { type: 31531, slot: 'yokaScoreVo' };

export const YOKA_RANK = 'yoka_rank';
/** What a choice and a draw ask of the server. */
export const Op = { DRAW: 1, WISH: 3 } as const;

export const wishesOf = ({ p4 }: FunnyVo): readonly number[] => parseNotation(p4, 'numbers');
/** How much of each it is say the conditions of the first bag. */
export function wishGoods(record: FunnyVo, tid: number): GoodsInfo {
  const count = record.bagList[0]?.conditionList[wishesOf(record).indexOf(tid)]?.value;
  return goodsOf(tid, count || 1);
}
export const wishOf = ({ actData }: FunnyVo): number => actData.p3 ?? 0;

/** A draw is paid for, or a reward for draws waits. */
export const checkYokaPoint = (record: FunnyVo): boolean =>
  (record.isProcessing && heldCount(Number(record.p1)) > 0) || !!App.funny.yokaScoreVo?.hasReceiveBag;
