import type { Activity } from '#activities/Activity';
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    /** The wheel of a kind, whose prizes come by post. */
    findEntityFunny: (kind: number) => FunnyVo | undefined;
  }
}

/**
 * A wheel on which some prizes are real things. `p1` is 1 where all players are asked for their address, `p2` the bosses
 * that count for the next spin, `actData.p2` the sector of a prize that waits for an address.
 */
export const postWheel: Activity = {
  type: 20075,
  dot: (record) =>
    !!waitingBag(record) || (record.isProcessing && App.entityReward.entityRewardVO.haveget > 0),
  settleOn: [GEvent.ENTITY_REWARD_RESULT],
};

/** What was won and can't be sent, because nobody knows where. */
export const waitingBag = ({ actData, bagList }: FunnyVo): FunnyBagData | undefined =>
  bagList[(actData.p2 ?? 0) - 1];

export const findEntityFunny = (kind: number): FunnyVo | undefined =>
  App.funny.running(postWheel).find(({ p3 }) => Number(p3 ?? 0) === kind);
