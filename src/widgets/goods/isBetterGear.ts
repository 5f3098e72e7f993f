import type { GoodsInfo } from '#core/data/GoodsInfo';
import { Bag } from '#core/goods/bags';
import { neighbour } from '#core/neighbours';

const EQUIPMENT = 2;

const bags = neighbour('goods', { compareWearEquip: (_goods: GoodsInfo): boolean => false });

/** Whether this is a piece in the bag that the player could put on to be stronger. */
export function isBetterGear(goods: GoodsInfo | null | undefined): boolean {
  const isGear = goods?.masterType === EQUIPMENT && goods.btype === Bag.MAIN;
  return isGear && !goods.canWear && bags.compareWearEquip(goods);
}
