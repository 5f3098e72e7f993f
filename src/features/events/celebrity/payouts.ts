import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { isopen } from '#core/gates/switches';
import { hasBit } from '#core/hasBit';
import { neighbour } from '#core/neighbours';
import { DAY_SECONDS } from '#core/time/dayStart';

const sect = neighbour('martialArt', { info: {} as { feats?: number } });

/** What the player has done for the sect. */
export const feats = (): number => sect.info.feats ?? 0;

/** What a payout asks for. */
const needOf = ({ conditionList: [first] }: FunnyBagData) => first?.value ?? 0;

export const isInvested = ({ p1 }: FunnyVo): boolean => Number(p1) === 1;

/** How each payout stands: claimed ones have their bit, others wait until the player has invested and is far enough. */
export function settlePayouts(record: FunnyVo, reached: number): void {
  for (const [place, bag] of record.bagList.entries()) {
    const isDue = isInvested(record) && reached >= needOf(bag);
    bag.haveFinish = reached;
    bag.totalFinish = needOf(bag);
    bag.status = hasBit(Number(record.p2), place)
      ? BagStatus.DONE
      : isDue
        ? BagStatus.CLAIMABLE
        : BagStatus.UNMET;
  }
}

const ORDER = [BagStatus.CLAIMABLE, BagStatus.UNMET, BagStatus.DONE] as const;

/** Those that can be claimed come first, then those that are open, then the others, each with the smallest need first. */
export function inOrder({ bagList }: FunnyVo): FunnyBagData[] {
  const state = ({ status }: FunnyBagData) => ORDER.indexOf(status);
  return [...bagList].sort((a, b) => state(a) - state(b) || needOf(a) - needOf(b));
}

/** Whether a payout waits for a player who has come so far. */
export function checkCelebrityInvestRedPoint(investment: FunnyVo | null, reached: number): boolean {
  if (!investment?.isExist || !isInvested(investment)) return false;
  return investment.bagList.some(
    (bag, place) => !hasBit(Number(investment.p2), place) && reached >= needOf(bag),
  );
}

export const GROWTH_SWITCH = 12;

interface Investment {
  record: () => FunnyVo | null;
  /** How far the player is in what it is measured by, and how far each day takes whoever plays a little. */
  reached: () => number;
  daily: number;
}

/** The investments that are open, in their order. */
export const investments: readonly Investment[] = [
  { record: () => App.funny.investLoginVo, reached: () => App.celebrity.days, daily: 1 },
  { record: () => App.funny.investFeatVo, reached: feats, daily: 20 },
  {
    record: () => (isopen(GROWTH_SWITCH) ? App.funny.investGrowVo : null),
    reached: () => App.playerVo.grade,
    daily: 5,
  },
];

/** Whether what can still be reached until the event ends brings the price back. */
export function isWorthIt({ record, reached, daily }: Investment, price: GoodsInfo): boolean {
  const { bagList = [] } = record() ?? {};
  const daysLeft = Math.floor(((App.funny.celebrityVo?.endTime ?? 0) - App.clock.serverSecond) / DAY_SECONDS);
  const due = bagList.filter((bag) => needOf(bag) <= reached() + daily * Math.max(0, daysLeft));
  const back = due.flatMap((bag) => bag.getGoods()).filter(({ tid }) => tid === price.tid);
  return back.reduce((sum, { count }) => sum + count, 0) >= price.count;
}
