import type { Activity } from '#activities/Activity';
import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { heldCount } from '#core/goods/held';
import { StaticData } from '#core/tables/StaticData';
import { AT_GATE, FINISHED, MAX_LAYER } from './board.ts';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    valentinesList: FunnyVo[];
    valentinesRewardList: FunnyVo[];
    valentinesSortList: FunnyVo[];
    /** The board while it is on show, and the rewards of its layers. */
    getValentinesFunny(): FunnyVo | undefined;
    getValentinesRewardFunny(): FunnyVo | undefined;
  }
}

/** What a throw takes. */
export const DICE = StaticData.TID_VALENTINES_ID1;
export const VALENTINES_RANK = 'valentines_rank';

/** The board of two hearts. Its first bag stands for a throw. */
export const valentines: Activity = { type: 31601, list: 'valentinesList' };

/** A reward for each layer that lies behind the player. */
export const valentinesReward: Activity = { type: 31602, list: 'valentinesRewardList' };

/** What the places of the ranking bring. */
export const valentinesSort: Activity = { type: 31603, list: 'valentinesSortList' };

/** The gate is open: nothing is left to throw for. */
export const isFinished = (): boolean => {
  const { layer, position } = App.valentines.valentinesVo;
  return layer >= MAX_LAYER && position >= FINISHED;
};

/** The next throw opens the gate. */
export const isAtGate = (): boolean => {
  const { layer, position } = App.valentines.valentinesVo;
  return layer >= MAX_LAYER && position === AT_GATE;
};

export const canThrow = (): boolean =>
  !!App.funny.getValentinesFunny()?.isProcessing && !isFinished() && heldCount(DICE) > 0;

/** A reward waits, or dice do. */
export function isValentinesLit(): boolean {
  const rewards = App.funny.getValentinesRewardFunny();
  if (!rewards) return false;
  return rewards.bagList.some(({ status }) => status === BagStatus.CLAIMABLE) || canThrow();
}
