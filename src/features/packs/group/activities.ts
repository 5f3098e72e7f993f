import type { Activity, Price } from '#activities/Activity';
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { gate } from '#core/gates/passes';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { RECHARGE_JUMP } from '../../shops/vip/jumps.ts';
import { isSelected } from './slots.ts';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    /** Packs of the player's choice, from a certain recharge on: `p1`. */
    optionalBuyList: FunnyVo[];
    /** The chests that `combPackVo` leads to, by the value of its bags. */
    optionalAllList: Record<number, FunnyVo | undefined>;
    combPackVo: FunnyVo | null;
    optionalGemVo: FunnyVo | null;
    dayshoplist: FunnyVo[];
    findDayShopPurchaseFunny(): FunnyVo[];
    /** The player's choices for a bag, in the order of its slots: places in its list of rewards, from 1. */
    optionalBuyInfo: Record<number, readonly number[] | undefined>;
    /** How many players have joined, and by the ids of the tiers how often the player has taken them. */
    readonly groupPurchaseInfo: { re: number; [bag: number]: number };
  }
}

/** What a bag of one's choice asks for. Anything else is given. */
export const Terms = { ACTIVITY: 1, JADE: 2, RECHARGE: 3, MONEY: 4 } as const;

function priceOf({ conditionList: [terms], status }: FunnyBagData): Price | undefined {
  const { value, p1: count = 0 } = terms ?? {};
  if (value === Terms.JADE) return { goods: { tid: StaticData.TID_JADE_ID, count } };
  // What is paid for waits in its bag.
  return value === Terms.MONEY && status === BagStatus.UNMET ? { money: count } : undefined;
}

/** The player fills the slots of a bag before it is bought or claimed. */
const chosen = { gates: (bag) => [gate(() => isSelected(bag), 'optionalbuy12')] } satisfies Partial<Activity>;

/** Those that are earned stand as their progress says. */
function settleGoals({ bagList }: FunnyVo): void {
  for (const bag of bagList) {
    const isReached = bag.haveFinish >= (bag.conditionList[0]?.value ?? 0);
    if (bag.isExhausted) bag.status = BagStatus.DONE;
    else bag.status = isReached ? BagStatus.CLAIMABLE : BagStatus.UNMET;
  }
}

const choicePage = () => import('./OptionalBuyView.ts');
const goalPage = () => import('./OptionalBuyAddView.ts');

export const optionalBuys: readonly Activity[] = [
  ...[20166, 20185].map((type) => ({ type, price: priceOf, page: choicePage })),
  ...[20186, 20187, 20188].map((type) => ({ type, page: goalPage, settle: settleGoals })),
].map((row) => ({ ...row, ...chosen, list: 'optionalBuyList' as const }));

export const optionalAlls: readonly Activity[] = [20171, 20172, 20173, 20174, 20175].map((type) => ({
  type,
  price: priceOf,
  page: choicePage,
  ...chosen,
  table: 'optionalAllList' as const,
  way: ({ conditionList: [terms] }) => (terms?.value === Terms.RECHARGE ? RECHARGE_JUMP : undefined),
}));

export const combine: Activity = {
  type: 20170,
  slot: 'combPackVo',
  page: () => import('./OptionalAllView.ts'),
};

export const optionalGem: Activity = {
  type: 20169,
  slot: 'optionalGemVo',
  page: () => import('./OptionalGemView.ts'),
  ...chosen,
};

export const dayShop: Activity = {
  type: 20060,
  list: 'dayshoplist',
  price: ({ conditionList: [price] }) => ({ money: price?.value ?? 0 }),
  page: () => import('./FlyGiftView.ts'),
};

/** Its tiers open as more players join. */
export const groupPurchase: Activity = {
  type: 31391,
  list: 'funnyList',
  inMoney: true,
  settle: () => DispatcherManager.dispatch(GEvent.GROUP_PURCHASE_UPDATE),
  page: () => import('./GroupPurchaseView.ts'),
};
