import { plentyAt } from '#content/powers';
import { App } from '../App.ts';
import type { GoodsInfo } from '../data/GoodsInfo.ts';
import { goodsList } from '../data/goodsList.ts';
import { TemplateManager } from '../data/TemplateManager.ts';
import { StaticData } from '../tables/StaticData.ts';
import { amountsOf } from './enough.ts';

/** From this chapter on each one adds as much experience as there was at first, since levels cost more and more of it. */
const LEARNER = 10;

function timesAt(chapter: number, tid: number): number {
  if (tid === StaticData.TID_JADE_ID) return 1;
  return tid === StaticData.TID_EXP_ID ? Math.max(1, chapter - LEARNER) : plentyAt(chapter);
}

/**
 * What a daily reward brings in a chapter, as a text of goods. The counts rise with the chapter, as prices of growth do.
 * Jade stays as it is, since it buys the same everywhere, and so does what comes singly.
 */
export const grownGoods = (reward: string | undefined, chapter: number): string =>
  amountsOf(reward)
    .map(({ tid, count }) => [tid, count > 1 ? Math.round(count * timesAt(chapter, tid)) : count].join())
    .join('|');

/** The same for the player, by the key of the reward in `previewtemp`. */
export const grownPreview = (key: string): GoodsInfo[] =>
  goodsList(grownGoods(TemplateManager.getPreviewByKey(key), App.playerVo.chapter));
