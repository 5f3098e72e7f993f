import type { Activity } from '#activities/Activity';
import type { FunnyVo } from '#activities/FunnyVo';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    qixiDialVo: FunnyVo | null;
    qixiShopVo: FunnyVo | null;
  }
}

export const DIAL_FRAME = 'QixiDialFrame';

/** The bridge of magpies. `p1` coins come with each draw, and `p4` is the jade for one and for ten. */
export const qixiDial: Activity = {
  type: 20208,
  slot: 'qixiDialVo',
  page: () => import('./QixiDialView.ts'),
};

/** Takes the coins of the seventh night. */
export const qixiShop: Activity = {
  type: 20209,
  slot: 'qixiShopVo',
  price: (bag) => ({ goods: bag.getConditionGoods() }),
  page: () => import('#activities/FunnyShopView'),
};
