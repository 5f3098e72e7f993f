import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { GObj } from '#core/GObj';
import { TreasureResultFrame } from './TreasureResultFrame.ts';

/** Lists what a draw has brought, over a frame or, without one, over everything. */
export function showPrizes(goods: readonly GoodsInfo[], frame: string | null = null): void {
  if (!goods.length) return;
  const result = GObj.create(TreasureResultFrame);
  result.preData(goods);
  App.ui.pop(frame, 'TreasureResultFrame', result);
}
