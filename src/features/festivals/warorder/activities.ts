import type { Activity } from '#activities/Activity';
import { hasOffers } from '#activities/bags';
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { gate } from '#core/gates/passes';
import { PlayerMsgProxy } from '#core/player/PlayerMsgProxy';
import { GEvent } from '#core/tables/GEvent';
import { Row } from './orders.ts';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    /** The records of each war order, by its type. */
    advanceDict: Record<string, FunnyVo[] | undefined>;
    /** The player's points for the bags of their rewards. */
    advanceRewardScore: Record<number, number | undefined>;
    // Whether a record has a tab, and an order a button
    getAdvanceTokenStatusByType(record: FunnyVo): boolean;
    getAdvanceBuyStatusByType(record: FunnyVo): boolean;
    getAdvanceRewardStatusByType(record: FunnyVo): boolean;
    getAdvanceStatusByType(type: number): boolean;
  }
}

export const rowOf = ({ conditionList: [terms] }: FunnyBagData): number => terms?.p2 ?? 0;
export const levelAt = ({ conditionList: [terms] }: FunnyBagData): number => terms?.p1 ?? 0;
const money = ({ conditionList: [terms] }: FunnyBagData) => ({ money: terms?.value ?? 0 });

const kept = { lists: 'advanceDict', key: ({ p2 }: FunnyVo) => Number(p2) } as const;

/** `p1` of its state is the experience, `p2` is 1 once the paid line is open, `p5` has the bits of the claimed levels. */
export const warLevels: Activity = {
  type: 30540,
  ...kept,
  page: () => import('./AdvanceTokenView.ts'),
  settle(record) {
    App.funny.advanceStatus(record);
    for (const bag of record.bagList) if (rowOf(bag) === Row.PAID) bag.p2 = record.actData.p2 ?? 0;
    record.actData.red = dueBags(record).length > 0;
  },
  // Only the bag that is no level is sold: it opens the paid line.
  price: (bag) => (rowOf(bag) ? undefined : money(bag)),
};

/** Packs for the days after the player's first step. `p1` says how long, `p1` of its state since when. */
export const warPacks: Activity = {
  type: 30541,
  ...kept,
  page: () => import('./AdvanceBuyView.ts'),
  price: money,
  worth: ({ conditionList: [terms] }) => terms?.p1,
  gift: PlayerMsgProxy.sendGetActReward,
  gates: (bag) => [
    gate(() => {
      const record = App.funny.findFunnyVoById(bag.activity);
      return !!record && arePacksThere(record);
    }, 's4'),
  ],
};

/** Rewards for points, of which the bags say how many. */
export const warScores: Activity = {
  type: 30542,
  ...kept,
  page: () => import('./AdvanceRewardView.ts'),
  settle({ bagList }) {
    const known = App.funny.advanceRewardScore;
    const changed = bagList.filter(({ id, haveFinish }) => known[id] !== haveFinish);
    for (const { id, haveFinish } of changed) known[id] = haveFinish;
    for (const bag of bagList) if (bag.status !== BagStatus.DONE) bag.status = statusOf(bag);
    if (changed.length) DispatcherManager.dispatch(GEvent.ADVANCE_REWARD_SCORE);
  },
};

export const scoreOf = ({ id }: FunnyBagData): number => App.funny.advanceRewardScore[id] ?? 0;

const statusOf = (bag: FunnyBagData) =>
  scoreOf(bag) >= levelAt(bag) ? BagStatus.CLAIMABLE : BagStatus.UNMET;

/** The packs stay for some time. Its last second still counts. */
const arePacksThere = ({ p1, actData }: FunnyVo): boolean =>
  !App.clock.hasCome((actData.p1 ?? 0) + Number(p1 ?? 0) + 1);

/** The bags of levels that can be claimed now. */
export const dueBags = ({ bagList, actData }: FunnyVo): FunnyBagData[] =>
  bagList.filter(
    (bag) =>
      bag.status === BagStatus.CLAIMABLE &&
      (rowOf(bag) === Row.FREE || (rowOf(bag) === Row.PAID && !!actData.p2)),
  );

const recordsOf = (type: number) => App.funny.advanceDict[type] ?? [];

const TESTS: Record<number, ((record: FunnyVo) => boolean) | undefined> = {
  [warLevels.type]: (record) => App.funny.getAdvanceTokenStatusByType(record),
  [warPacks.type]: (record) => App.funny.getAdvanceBuyStatusByType(record),
  [warScores.type]: (record) => App.funny.getAdvanceRewardStatusByType(record),
};

/** The records of an order that have a tab. */
export const shownOf = (type: number): FunnyVo[] =>
  recordsOf(type).filter((record) => (TESTS[record.type]?.(record) ?? true) && hasOffers(record));

/** Whether something of an order waits for the player. */
export const checkAdvanceStatusByType = (type: number): boolean =>
  shownOf(type).some(({ hasReceiveBag }) => hasReceiveBag);

export const warFunny = () => ({
  advanceRewardScore: {},
  getAdvanceTokenStatusByType: ({ isExist }: FunnyVo) => isExist,
  getAdvanceBuyStatusByType: (record: FunnyVo) => record.checkActivity() && arePacksThere(record),
  getAdvanceRewardStatusByType: ({ isExist }: FunnyVo) => isExist,
  getAdvanceStatusByType: (type: number) => shownOf(type).length > 0,
});
