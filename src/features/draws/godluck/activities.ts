import type { Activity } from '#activities/Activity';
import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { heldCount } from '#core/goods/held';
import { PlayerMsgProxy } from '#core/player/PlayerMsgProxy';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    /** The prizes, the player's luck and what others have won; the rewards for luck; and what the places bring. */
    godLuckHighVo: FunnyVo | null;
    godLuckStepVo: FunnyVo | null;
    godLuckRankVo: FunnyVo | null;
  }
}

/** A pyramid that a stone lion guards. `p1` is the coin that he takes, `actData.p1` the player's luck. */
export const pyramid: Activity = {
  type: 31181,
  slot: 'godLuckHighVo',
  settle: settleSteps,
  page: () => import('./GodLuckView.ts'),
  dot: (record) => (record.isProcessing && heldCount(Number(record.p1)) > 0) || App.funny.isLit(luckSteps),
};

/** Rewards for luck: it alone decides which of them can be claimed. */
export const luckSteps: Activity = { type: 31182, slot: 'godLuckStepVo', settle: settleSteps };

function settleSteps(): void {
  const luck = App.funny.godLuckHighVo?.actData.p1 ?? 0;
  for (const bag of App.funny.godLuckStepVo?.bagList ?? []) {
    const isReached = luck >= (bag.conditionList[0]?.value ?? 0);
    if (bag.status !== BagStatus.DONE) bag.status = isReached ? BagStatus.CLAIMABLE : BagStatus.UNMET;
  }
}

export const luckRank: Activity = {
  type: 31183,
  slot: 'godLuckRankVo',
  page: () => import('./GodLuckRankView.ts'),
};

/** Coins, some of them for nothing. */
export const luckPacks: Activity = {
  type: 31184,
  price: ({ conditionList: [price] }) => ({ money: price.value }),
  worth: ({ conditionList: [price] }) => price.p1,
  gift: PlayerMsgProxy.sendGetActReward,
  page: () => import('./GodLuckBuyView.ts'),
};

/** The ranking by luck. */
export const LUCK_RANK = 'god_luck_rank';
