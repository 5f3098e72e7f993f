import type { GoodsInfo } from '../data/GoodsInfo.ts';
import { standing } from '../gates/standing.ts';
import { heldCount } from './held.ts';

const BOX = 5;
/** Boxes that open elsewhere. */
const KEPT = 5009;
/** Boxes of which the player is reminded. */
const REMINDS = 2;

/** Whether a box in the bag can be opened now: its key is there, and the VIP grade suffices. */
export function canOpenBox(goods: GoodsInfo | null | undefined): boolean {
  if (!goods?.templateInfo || goods.masterType !== BOX || goods.sonType === KEPT) return false;
  const { p2, p3, p5, p8 } = goods.templateInfo;
  const key = Number(p2) || 0;
  const hasKey = key <= 0 || heldCount(key) > 0;
  return hasKey && standing.vip() >= (Number(p3) || 0) && Number(p8) === REMINDS && !!p5;
}
