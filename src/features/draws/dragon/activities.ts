import type { Activity } from '#activities/Activity';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { enough } from '#core/goods/enough';
import { heldCount } from '#core/goods/held';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    dragonList: FunnyVo[];
    dragonShops: FunnyVo[];
    /** Balls that are lit; 8 once the dragon has come. */
    dragonNum: number;
    /** What the last lighting has brought. */
    dragonResults: GoodsInfo[];
  }
}

export const BALLS = 7;
/** The step after the last ball. */
export const DRAGON = BALLS + 1;
export const DRAGON_RANK = 'hoard_dragon_rank';

/** Seven balls call a dragon, who leaves something of his hoard. `p4` says what there is to win. */
export const hoardDragon: Activity = {
  type: 20086,
  list: 'dragonList',
  dot: (record) => record.isProcessing && heldCount(StaticData.TID_GOODS_DRAGON) > 0,
};

/** What he sells for his own scales. */
export const dragonShop: Activity = {
  type: 20088,
  list: 'dragonShops',
  price: (bag) => ({ goods: bag.getConditionGoods().map(({ tid, count }) => ({ tid, count })) }),
  dot: (record) =>
    record.bagList.some((bag) => !bag.isExhausted && enough(bag.getConditionGoods()) && record.isProcessing),
  settleOn: [GEvent.GOODS_UPDATE],
};

export const shopOfToday = (): FunnyVo | undefined => App.funny.getToDayFunnyListVo(dragonShop.type);

/** So many balls are missing until the next step is complete: all seven, or the dragon himself. */
export const missingBalls = (lit: number): number => (lit < BALLS ? BALLS - lit : lit === BALLS ? 1 : BALLS);
