import { plentyAt } from '#content/powers';
import { App } from '../App.ts';
import type { GoodsInfo } from '../data/GoodsInfo.ts';
import { goodsList } from '../data/goodsList.ts';
import { TemplateManager } from '../data/TemplateManager.ts';
import { StaticData } from '../tables/StaticData.ts';
import { amountsOf } from './enough.ts';

/** Up to there experience is worth what the text says. Levels cost more faster than anything else. */
const LEARNER = 10;

function timesAt(chapter: number, tid: number): number {
  if (tid === StaticData.TID_JADE_ID) return 1;
  return tid === StaticData.TID_EXP_ID ? Math.max(1, chapter / LEARNER) : plentyAt(chapter);
}

/**
 * What a reward of every day brings by then, as a text of goods: each step of growth takes more from chapter to chapter.
 * Jade buys the same everywhere, and what comes singly stays single.
 */
export const grownGoods = (reward: string | undefined, chapter: number): string =>
  amountsOf(reward)
    .map(({ tid, count }) => [tid, count > 1 ? Math.round(count * timesAt(chapter, tid)) : count].join())
    .join('|');

/** The same for the player, by the key of the reward in `previewtemp`. */
export const grownPreview = (key: string): GoodsInfo[] =>
  goodsList(grownGoods(TemplateManager.getPreviewByKey(key), App.playerVo.chapter));
