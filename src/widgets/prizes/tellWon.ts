import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { GObj } from '#core/GObj';
import { StageManager } from '#core/time/StageManager';
import { NewGoodsUIEffect } from '../effects/NewGoodsUIEffect.ts';

/** How far below the middle of the screen the first line comes to rest. */
const LOWEST = 100;

/** Says what has come into the bag: a line for each kind of goods, one above the other. */
export function tellWon(goods: readonly GoodsInfo[]): void {
  const sums = new Map<number, { name: string; quality: number; count: number }>();
  for (const { tid, name, quality, count } of goods)
    sums.set(tid, { name, quality, count: count + (sums.get(tid)?.count ?? 0) });
  const first = StageManager.stageHeight / 2 + LOWEST;
  for (const [row, [, { name, quality, count }]] of [...sums].sort(([a], [b]) => a - b).entries())
    GObj.create(NewGoodsUIEffect).start(name, quality, count, 0, first - row * NewGoodsUIEffect.ROW);
  // What the map has to tell comes to the same place.
  App.announcements.hold(NewGoodsUIEffect.LASTS);
}
