import { neighbour } from '../neighbours.ts';
import { GEvent } from '../tables/GEvent.ts';
import { StaticData } from '../tables/StaticData.ts';
import { CAMP_MONEY, SHOP_POINTS } from './money.ts';

const goods = neighbour('goods', { getGoodsCount: (_tid: number): number => 0 });
const sect = neighbour('martialArt', { info: {} as { fm?: number } });
const family = neighbour('family', { larInfo: {} as { offer?: number } });
const funny = neighbour('funny', { goldBeanNum: 0, integralNum: 0, rozErLuckItemNum: 0 });
const practice = neighbour('magicPractice', { info: { reiki: 0 } });
const camp = neighbour('ac', { money: 0 });
const couple = neighbour('cp', { cpTokenInfo: {} as { itemCount?: number } });

/** Money that lies neither in the bag nor in the player's record: its features keep it. */
const kept: Record<number, (() => number | undefined) | undefined> = {
  101001501: () => sect.info.fm,
  101501601: () => family.larInfo.offer,
  103401601: () => funny.goldBeanNum,
  [SHOP_POINTS]: () => funny.integralNum,
  [CAMP_MONEY]: () => camp.money,
  [StaticData.GUI_XU_LUCK_COST]: () => funny.rozErLuckItemNum,
  [StaticData.TID_GOODS_101901601]: () => practice.info.reiki,
};

/** How much of some goods or money the player has. */
export function heldCount(tid: number): number {
  if (tid === StaticData.TID_GOODS_22) return couple.cpTokenInfo.itemCount ?? 0;
  const elsewhere = kept[tid];
  return elsewhere ? (elsewhere() ?? 0) : goods.getGoodsCount(tid);
}

/**
 * Raised when some goods of the bag have gone, or lie elsewhere. Whoever waits for an answer that takes goods hears this:
 * GOODS_UPDATE comes with whatever a foe has left.
 */
export const GOODS_TAKEN = 'goodsTaken';

/** After these the player may have more or less of something. */
export const HELD_EVENTS = [
  GEvent.GOODS_UPDATE,
  GEvent.POINT_CHANGE,
  GEvent.FAIRYISM_CHANGE,
  GEvent.ELFCHANGE,
  GEvent.GP_CHANGE,
  GEvent.FAMILYLAR_INFO_UPDATE,
  GEvent.MARTIALT_INFO,
  GEvent.MAGIC_PRACTICE_UPDATE,
  GEvent.GUI_XU_ITEM_UPDATE,
  GEvent.GOLD_BEAN_CODE,
  GEvent.ACTIVE_CAMP_MONEY,
] as const;
