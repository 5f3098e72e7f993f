import type { Activity } from '#activities/Activity';
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { isSold } from '#platform/game/isSold';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    /** A pass that is sold for some days, tasks for everybody, and rewards for its owners. */
    privilegeBuyVo: FunnyVo | null;
    privilegeBTaskVo: FunnyVo | null;
    privilegeBRewardVo: FunnyVo | null;
  }
}

export const pass: Activity = {
  type: 31371,
  slot: 'privilegeBuyVo',
  price: ({ totalFinish }) => ({ money: totalFinish }),
};

/** The first condition of a bag names the group that it belongs to, `p1` the way there. */
export const passTasks: Activity = {
  type: 31372,
  slot: 'privilegeBTaskVo',
  way: ({ p1 }) => p1,
  page: () => import('./PrivilegeBuyTaskView.ts'),
};

export const passRewards: Activity = {
  type: 31373,
  slot: 'privilegeBRewardVo',
  page: () => import('./PrivilegeBuyRewardView.ts'),
};

export const isWaiting = (bags: readonly FunnyBagData[] = []): boolean =>
  bags.some(({ status }) => status === BagStatus.CLAIMABLE);

/** The pass, as long as the player can still buy it. */
export function passOnSale(): FunnyBagData | undefined {
  const { privilegeBuyVo: record } = App.funny;
  const [bag] = record?.bagList ?? [];
  return record?.isExist && bag?.status !== BagStatus.DONE && isSold() ? bag : undefined;
}

export const groupOf = ({ conditionList: [group] }: FunnyBagData): number | undefined => group?.value;

/** The tasks by their groups. */
export function taskGroups({ bagList }: FunnyVo): FunnyBagData[][] {
  const groups = new Set(bagList.flatMap((bag) => groupOf(bag) ?? []));
  return [...groups].sort((a, b) => a - b).map((group) => bagList.filter((bag) => groupOf(bag) === group));
}

export function isOwner(): boolean {
  const { privilegeBuyVo: record } = App.funny;
  return !!record?.isExist && record.bagList[0]?.status === BagStatus.DONE;
}
