import type { GoodsInfo } from '../data/GoodsInfo.ts';
import { standing } from '../gates/standing.ts';
import { neighbour } from '../neighbours.ts';

const BOXES = 5;
/** Titles lie among the boxes. */
const TITLE = 5009;
/** Marks boxes that are worth a hint. */
const HINTED = 2;

const bags = neighbour('goods', { getGoodsCountByGoodsId: (_tid: number): number => 0 });

/** Whether a box deserves the player's attention: its key is there, and the player may open it. */
export function canUseBox(
  goods: Pick<GoodsInfo, 'masterType' | 'sonType' | 'templateInfo'> | undefined,
): boolean {
  if (!goods?.templateInfo || goods.masterType !== BOXES || goods.sonType === TITLE) return false;
  const { p2, p3, p5, p8 } = goods.templateInfo;
  const [key, vip] = [Number(p2) || 0, Number(p3) || 0];
  if (key > 0 && !bags.getGoodsCountByGoodsId(key)) return false;
  return standing.vip() >= vip && Number(p8) === HINTED && !!p5;
}
