import type { Activity } from '#activities/Activity';
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { gearTimes, isFaster, Play } from '../state/records/funnyCopy.ts';
import { layerOf } from './rules.ts';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    funnyCopy: FunnyVo | null;
    /** Which companions strike harder there. */
    funnyCopyAddtion: FunnyVo | null;
    funnyCopyLuck: FunnyVo | null;
  }
}

/** Whether the player was fast enough for a reward: its condition has the kind of play, the difficulty and the gear. */
export function isReached({ conditionList: [condition] }: FunnyBagData): boolean {
  const { value: play = 0, p1: hard = 0, p2: gear = 0 } = condition ?? {};
  const { funnyCopyInfo: best } = App.campaign;
  const time = play === Play.SOLO ? best.myPersonInfoClear(hard) : best.myTeamInfoClear(hard);
  return isFaster(time, gearTimes(play as Play, hard)[gear - 1]);
}

/** The copy, with rewards for fast victories. Those that are taken stand last. */
export const funnyCopy: Activity = {
  type: 31031,
  slot: 'funnyCopy',
  settle: ({ bagList }) => {
    for (const bag of bagList)
      if (bag.status !== BagStatus.DONE) bag.status = isReached(bag) ? BagStatus.CLAIMABLE : BagStatus.UNMET;
    const isDone = ({ status }: FunnyBagData) => Number(status === BagStatus.DONE);
    bagList.sort((a, b) => isDone(a) - isDone(b) || a.sort - b.sort);
  },
  settleOn: [GEvent.FUNNY_COPY_RANK_INFO],
};

export const funnyCopyAddtion: Activity = { type: 31032, slot: 'funnyCopyAddtion' };

/** Its prizes lie in layers: the next one opens when nothing is left on the one before. */
export const funnyCopyLuck: Activity = {
  type: 31033,
  slot: 'funnyCopyLuck',
  settle: (record) => {
    record.p2 = layerOf(record.bagList);
  },
};
