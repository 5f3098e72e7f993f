import type { Activity } from '#activities/Activity';
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { type Gate, gate } from '#core/gates/passes';
import { realmName } from '#core/gates/realmName';
import { standing } from '#core/gates/standing';
import { enough } from '#core/goods/enough';
import { GEvent } from '#core/tables/GEvent';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    /** Exchanges that open the heavenly shop: for some days, and for a single one. */
    SupremacyTreasury: FunnyVo[];
    dayTreasury: FunnyVo[];
    integralShopFunny: FunnyVo[];
    hasIntegralShop: boolean;
    /** The points that the player can spend in the integral shop. */
    integralNum: number;
  }
}

/** What an exchange takes: `p5` of the goods in `p2`. */
const costOf = ({ conditionList: [need] }: FunnyBagData) => ({ tid: need?.p2 ?? 0, count: need?.p5 ?? 0 });

/** Who may exchange: a VIP grade in `value`, a realm in `p6`. */
export function needsOf({ conditionList: [need] }: FunnyBagData): Gate[] {
  const { value = 0, p6 = 0 } = need ?? {};
  return [
    gate(() => standing.vip() >= value, 'shop32', value),
    gate(() => standing.realm() >= p6, 'public144', realmName(p6)),
  ];
}

function statusOf(bag: FunnyBagData): BagStatus {
  if (bag.isExhausted) return BagStatus.DONE;
  const isOpen = enough(costOf(bag)) && needsOf(bag).every(({ test }) => test());
  return isOpen ? BagStatus.CLAIMABLE : BagStatus.UNMET;
}

/** Goods for money of their own. What the player can have follows from his purse. */
const exchange = {
  price: (bag) => ({ goods: costOf(bag) }),
  settle: ({ bagList }) => {
    for (const bag of bagList) bag.status = statusOf(bag);
  },
  settleOn: [GEvent.GOODS_UPDATE, GEvent.VIP_INFO_UPDATE, GEvent.TURNUP_GRADE_UPDATE],
} satisfies Partial<Activity>;

export const supremacyTreasury: Activity = { type: 20023, list: 'SupremacyTreasury', ...exchange };
export const dayTreasury: Activity = { type: 20022, list: 'dayTreasury', ...exchange };

/** Takes the points that its record counts in `p2`. */
export const integralShop: Activity = { type: 20073, list: 'integralShopFunny', ...exchange };

/** The exchanges beside the goods of the heavenly shop, which is open as long as there are any. The last days come first. */
export const treasuries = (): FunnyVo[] =>
  [...App.funny.SupremacyTreasury, ...App.funny.dayTreasury]
    .filter(({ isExist }) => isExist)
    .sort((a, b) => a.showEnd - b.showEnd);
