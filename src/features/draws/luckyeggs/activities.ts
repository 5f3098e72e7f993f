import type { Activity } from '#activities/Activity';
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { heldCount } from '#core/goods/held';
import { hasBit } from '#core/hasBit';
import { ConfigConst } from '#core/tables/ConfigConst';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    luckyEggsVo: FunnyVo[];
    luckyEggsRewardVo: FunnyVo[];
  }
}

/** The egg in the cradle, and what its growth brings. Each day may have one of its own. */
export const cradle: Activity = { type: 20048, list: 'luckyEggsVo' };
export const cradleRewards: Activity = { type: 20051, list: 'luckyEggsRewardVo' };

export const today = ({ type }: Activity): FunnyVo | undefined => App.funny.getToDayFunnyListVo(type);

/** What it takes to rock the egg. */
export const songOf = (): number =>
  Number(TemplateManager.getConfigValue(ConfigConst.LUCKY_EGGS_PROP)?.split(',')[0]) || 0;

/** The grade that a score brings, and the score of the next one; at the top its own. */
export function gradeOf(score: number): { grade: number; target: number } {
  const grades = parseNotation(TemplateManager.getConfigValue(ConfigConst.LUCKY_EGGS_UPGRADE), 'rows');
  const at = Math.max(
    grades.findLastIndex(([, need]) => Number(need) <= score),
    0,
  );
  const [, target] = grades[at + 1] ?? grades[at] ?? [1, 0];
  return { grade: Number(grades[at]?.[0]) || 1, target: Number(target) || 0 };
}

export interface EggReward {
  /** Counted from 1. */
  index: number;
  bvo: FunnyBagData;
  /** 1 once it was claimed. */
  status: 0 | 1;
}

const needOf = ({ bvo }: EggReward) => bvo.conditionList[0]?.value ?? 0;
export const isWaiting = (reward: EggReward): boolean =>
  !reward.status && App.luckyEggs.luckyEggsVO.score >= needOf(reward);

/** What was claimed stands behind what wasn't. */
export function eggRewards(): EggReward[] {
  const { status } = App.luckyEggs.luckyEggsVO;
  const rewards = (today(cradleRewards)?.bagList ?? []).map(
    (bvo, place): EggReward => ({ index: place + 1, bvo, status: hasBit(status, place) ? 1 : 0 }),
  );
  return rewards.sort((a, b) => a.status - b.status || needOf(a) - needOf(b));
}

export const isRewardWaiting = (): boolean => eggRewards().some(isWaiting);

export const checkLuckyEggsRedPoint = (): boolean =>
  isRewardWaiting() || (!!today(cradle)?.isProcessing && heldCount(songOf()) > 0);
