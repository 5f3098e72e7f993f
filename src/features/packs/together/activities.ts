import type { Activity } from '#activities/Activity';
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { gate } from '#core/gates/passes';
import { StaticData } from '#core/tables/StaticData';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    allTogetherGift: FunnyVo[];
    allTogetherGiftNew: FunnyVo[];
  }
}

/** What all players together must have brought, and the jade that a bag costs. */
const termsOf = ({ conditionList: [terms] }: FunnyBagData) => ({
  opensAt: terms?.value ?? 0,
  jade: terms?.p2 ?? 0,
});

export const opensAt = (bag: FunnyBagData): number => termsOf(bag).opensAt;
export const isOpen = (bag: FunnyBagData): boolean => opensAt(bag) <= bag.totalFinish;

/** Whether the player can have a bag now. */
export function isTakeable(bag: FunnyBagData): boolean {
  const { endTime = 0 } = App.funny.findFunnyVoById(bag.activity) ?? {};
  const isOn = endTime > App.clock.serverSecond;
  return isOn && isOpen(bag) && App.playerVo.fjade >= termsOf(bag).jade && !bag.isExhausted;
}

const shared: Omit<Activity, 'type'> = {
  price: (bag) => {
    const { jade } = termsOf(bag);
    return jade ? { goods: { tid: StaticData.TID_JADE_ID, count: jade } } : undefined;
  },
  gates: (bag) => [gate(() => isOpen(bag), 'funny2')],
  /** The server tells how far everybody is once for all bags, or with each of them. */
  settle: ({ bagList, p1 }) => {
    for (const bag of bagList) {
      if (p1 !== undefined) bag.totalFinish = Number(p1) || 0;
      if (bag.isExhausted) bag.status = BagStatus.DONE;
      else bag.status = isOpen(bag) && !termsOf(bag).jade ? BagStatus.CLAIMABLE : BagStatus.UNMET;
    }
  },
};

/** Gifts for everybody, which open one after the other as all players bring something. */
export const togetherGift: Activity = {
  type: 31701,
  list: 'allTogetherGift',
  inMoney: true,
  ...shared,
  page: () => import('./AllTogetherGiftView.ts'),
  dot: ({ bagList }) => bagList.some(isTakeable),
};

/** Wares that open in the same way. */
export const groupBuying: Activity = {
  type: 31702,
  list: 'allTogetherGiftNew',
  ...shared,
  page: () => import('./AllTogetherGroupBuyingView.ts'),
};

/** Few of each pack. */
export const activePackage: Activity = {
  type: 31703,
  price: (bag) => ({ goods: bag.getConditionGoods() }),
  page: () => import('./ActivePackageView.ts'),
};
