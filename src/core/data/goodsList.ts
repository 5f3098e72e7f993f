import { GObj } from '../GObj.ts';
import { GoodsInfo } from './GoodsInfo.ts';
import { parseNotation } from './notation.ts';

/** The goods of a text like "301901601,5|101201601,50": template ids and counts. */
export function goodsList(text: string | undefined): GoodsInfo[] {
  return parseNotation(text, 'rows').map(([tid, count = 0]) => {
    const goods = GObj.create(GoodsInfo);
    goods.tid = tid;
    goods.count = count;
    return goods;
  });
}
