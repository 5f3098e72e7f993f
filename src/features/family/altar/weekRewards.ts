import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { goodsList } from '#core/data/goodsList';
import { TemplateManager } from '#core/data/TemplateManager';
import { type RewardSteps, rewardSteps } from '#core/growth/rewardSteps';
import { thresholdOf } from '../state/rules.ts';

const PREVIEW = 152;

/** The rewards of a week, by what the player has offered in it. */
export function weekRewards(): RewardSteps {
  const { weekRewardList, larInfo } = App.family;
  return rewardSteps(weekRewardList.map(thresholdOf), larInfo.weekOffer, larInfo.status);
}

/** What a reward brings; they count from 1. Its text has a title before the goods. */
export function weekGoods(reward: number): GoodsInfo[] {
  const [, ...goods] = (TemplateManager.getPreviewByTypeId(PREVIEW, reward) ?? '').split('|');
  return goodsList(goods.join('|'));
}
