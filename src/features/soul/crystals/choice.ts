import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { Bag } from '#core/goods/bags';
import { GoodsSonList } from '#core/tables/GoodsSonList';
import { CRYSTAL, FINISHED, stronger } from '../core/crystals.ts';
import { isAwake, yearLimit } from '../core/souls.ts';

/** The places on the ring of a soul, from 1 on. Souls count from 1 here, too. */
export const PLACES = GoodsSonList.SOULRING_EQUIP_TYPE_ARRAY;

export const wornAt = (soul: number, place: number): GoodsInfo | undefined =>
  App.goods.getGoodsListByBagAndSubType(Bag.SOUL_CRYSTALS, place, soul)[0];

/** The crystals of the bag that a soul can wear, those of each place together, the strongest first. */
export function wearable(soul: number, places: readonly number[] = PLACES): GoodsInfo[] {
  const limit = yearLimit(soul);
  return App.goods
    .getGoodsListByTypes([CRYSTAL, FINISHED], Bag.MAIN)
    .filter((one) => places.includes(one.subType) && (one.masterType === FINISHED || one.year <= limit))
    .sort((a, b) => a.subType - b.subType || stronger(a, b));
}

/** A crystal of the bag that beats the one that a soul wears at a place. Those that the player keeps stay there. */
export function betterAt(soul: number, place: number): GoodsInfo | undefined {
  if (!isAwake(App.soul, soul)) return undefined;
  const worn = wornAt(soul, place);
  if (worn?.masterType === FINISHED) return undefined;
  const best = wearable(soul, [place]).find(({ id }) => !App.soul.checkSoulItemLocl(id));
  return best && (!worn || stronger(best, worn) < 0) ? best : undefined;
}

export const bestCrystals = (soul: number, places = PLACES): GoodsInfo[] =>
  places.flatMap((place) => betterAt(soul, place) ?? []);
