import type { Activity } from '#activities/Activity';
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import { gate } from '#core/gates/passes';
import { standing } from '#core/gates/standing';
import { DateUtil } from '#core/text/DateUtil';
import type { TextKey } from '#core/text/TextTable';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    /** Sales in groups of three offers and a bag that holds all of them. `p4` names one that must be sold out before. */
    discountGifDic: FunnyVo[];
  }
}

interface Limit {
  /** The text that says so, and its number. */
  text: TextKey;
  need: number;
  reached: number;
}

/** What is asked of the buyer and not reached yet: a VIP grade, a power, a day of the server. */
export function limitsOf({ conditionList: [need] }: Pick<FunnyBagData, 'conditionList'>): Limit[] {
  const { p4 = 0, p5 = 0, p6 = 0 } = need ?? {};
  const limits: Limit[] = [
    { text: 'shop32', need: p4, reached: standing.vip() },
    { text: '522', need: p6, reached: standing.power() },
    { text: '523', need: p5, reached: DateUtil.getDayNumber2() },
  ];
  return limits.filter(({ need, reached }) => reached < need);
}

export const discountGift: Activity = {
  type: 31306,
  list: 'discountGifDic',
  price: ({ conditionList: [price] }) => ({ money: price?.value ?? 0 }),
  gates: (bag) => limitsOf(bag).map(({ text, need }) => gate(() => false, text, need)),
};

const SINGLES = 3;
const GROUP = SINGLES + 1;

export interface Group {
  singles: readonly FunnyBagData[];
  all: FunnyBagData | undefined;
}

const isBought = ({ status }: FunnyBagData) => status === BagStatus.DONE;

export function groupsOf({ bagList }: FunnyVo): Group[] {
  return Array.from({ length: Math.floor(bagList.length / GROUP) }, (_, place) => {
    const bags = bagList.slice(place * GROUP, (place + 1) * GROUP);
    return { singles: bags.slice(0, SINGLES), all: bags[SINGLES] };
  });
}

/** An offer follows others of its group: `p2` of them must have been bought. */
export const isOpen = ({ singles }: Group, { conditionList: [need] }: FunnyBagData): boolean =>
  singles.filter(isBought).length >= (need?.p2 ?? 0);

/** All at once can be had as long as none of them was bought. */
export const isAllOffered = ({ singles, all }: Group): boolean =>
  !!all && !isBought(all) && !singles.some(isBought);
