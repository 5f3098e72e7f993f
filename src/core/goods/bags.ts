import { GoodsSonList } from '../tables/GoodsSonList.ts';

/** The places where goods lie, as client and server number them. */
export const Bag = {
  MAIN: 1,
  EQUIPMENT: 2,
  GEMS: 5,
  RUNES: 6,
  COLOR_EQUIPMENT: 7,
  IMMORTAL_EQUIPMENT: 8,
  SOUL_CRYSTALS: 9,
  TEN_MOUNTS: 11,
  DARK_SERIES: 12,
  WAREHOUSE: 13,
  /** The fairy items in their seats. */
  FAIRIES: 14,
} as const;

/** The bag in which gear of a kind is worn. */
export function wornBag(sonType: number): number {
  if (GoodsSonList.COLOR_EQUIP_TYPE_ARRAY.includes(sonType)) return Bag.COLOR_EQUIPMENT;
  return GoodsSonList.IMMORTAL_EQUIP_TYPE_ARRAY.includes(sonType) ? Bag.IMMORTAL_EQUIPMENT : Bag.EQUIPMENT;
}
