import { GoodsInfo } from '../data/GoodsInfo.ts';
import { GObj } from '../GObj.ts';

const EQUIPMENT = 2;

/** Goods won, in the order in which they came: each piece of gear by itself, of all else the sum. */
export function sumGoods(...lists: readonly (readonly GoodsInfo[])[]): GoodsInfo[] {
  const sums = new Map<number, GoodsInfo>();
  const won: GoodsInfo[] = [];
  for (const goods of lists.flat()) {
    const known = sums.get(goods.tid);
    if (known) known.count += goods.count;
    else if (goods.masterType === EQUIPMENT) won.push(goods);
    else {
      const sum = Object.assign(GObj.create(GoodsInfo), goods);
      sums.set(goods.tid, sum);
      won.push(sum);
    }
  }
  return won;
}
