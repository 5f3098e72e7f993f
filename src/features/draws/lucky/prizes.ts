import { GoodsInfo } from '#core/data/GoodsInfo';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { GObj } from '#core/GObj';
import { Language } from '#core/text/Language';
import type { LuckyPrize } from './LuckyDrawManager.ts';

/** The goods of a prize. Of several the one with the highest id counts. */
export function goodsOf(prize: LuckyPrize): GoodsInfo {
  const tid = Math.max(...Object.keys(prize).map(Number), 0);
  return Object.assign(GObj.create(GoodsInfo), { tid, count: prize[tid] ?? 0 });
}

/** What the words for goods in a record take: colour, name and count. */
export function wordsOf({ quality, name, count }: GoodsInfo): [string, string, number] {
  return [GoodsQuality.getColorStringByQuality(quality), name, count];
}

export const ownLine = (goods: GoodsInfo): string => Language.getString('luckyDraw02', ...wordsOf(goods));
