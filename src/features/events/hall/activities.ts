import type { Activity } from '#activities/Activity';
import type { FunnyVo } from '#activities/FunnyVo';
import { settleExchanges } from '#activities/rules/exchanges';
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { groupPurchase } from '../../packs/group/activities.ts';
import { RECHARGE_JUMP } from '../../shops/vip/jumps.ts';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    /** The festival grounds: which activities stand there beside the groups, and whether they have a theme. */
    activityEntry: FunnyVo | null;
    cardshoplist: FunnyVo[];
    findGodGiftPurchaseFunny(): FunnyVo | undefined;
  }
}

/** What runs on the festival grounds. Buying together has a frame of its own. */
export const festivalsNow = (): FunnyVo[] =>
  App.funny.funnyList.filter(({ isExist, type }) => isExist && type !== groupPurchase.type);

const bagPage = () => import('#activities/FunnyBagView');

export const grounds: Activity = { type: 20215, slot: 'activityEntry' };

/** Goals of a festival, whose group is in `p3`. The bags say in `p1` where they are reached. */
export const goals: Activity = {
  type: 10002,
  list: 'funnyList',
  way: ({ p1 }) => p1,
  inMoney: ({ bagList }) => bagList.length > 0 && bagList.every(({ p1 }) => p1 === RECHARGE_JUMP),
  page: bagPage,
};

/** Goods for other goods: the conditions of a bag are what it takes. */
export const exchanges: Activity = {
  type: 10003,
  list: 'funnyList',
  settle: settleExchanges,
  settleOn: [GEvent.GOODS_UPDATE],
  price: (bag) => ({ goods: bag.getConditionGoods() }),
  page: bagPage,
};

/** Wares for the money of the festivals. */
export const market: Activity = {
  type: 31004,
  list: 'funnyList',
  price: (bag) => ({ goods: bag.getConditionGoods() }),
  page: () => import('#activities/FunnyShopView'),
};

/** A gift of the gods, sold for a few days. `p2` says of which one. */
export const godGift: Activity = {
  type: 31003,
  list: 'cardshoplist',
  price: ({ conditionList: [price] }) => ({ money: price.value }),
  page: () => import('./GodGiftView.ts'),
};
