import type { Activity } from '#activities/Activity';
import type { FunnyVo } from '#activities/FunnyVo';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    /** The rankings of the feast of roses, by their types. Their bags say what a place asks for. */
    charmRankDict: Record<string, FunnyVo | undefined>;
    charmScoreVo: FunnyVo | null;
    charmShopVo: FunnyVo | null;
  }
}

/** Who is given the most roses. Its first bag is named by whoever gives some. */
export const charmRank: Activity = {
  type: 20226,
  table: 'charmRankDict',
  page: () => import('./CharmRankView.ts'),
};

/** Who gives the most. */
export const charmSending: Activity = {
  type: 20227,
  table: 'charmRankDict',
  page: () => import('./CharmSendView.ts'),
};

/** Rewards for roses given and received. */
export const charmScore: Activity = { type: 31052, slot: 'charmScoreVo' };

/** What charm buys. */
export const charmShop: Activity = {
  type: 31053,
  slot: 'charmShopVo',
  price: (bag) => ({ goods: bag.getConditionGoods() }),
  page: () => import('./CharmShopView.ts'),
};
