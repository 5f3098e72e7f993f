import { StaticData } from '#core/tables/StaticData';

/** The suit's weapon and wings are skins of these companions, and its robe is a fashion. */
export const ARTIFACT = { companion: 41, skin: 20 } as const;
export const FASHION = 13;
export const WINGS = { companion: 45, skin: 19 } as const;

/** The goods of its pieces, in their order. */
export const suitGoods = (): readonly number[] => [
  StaticData.CP_SUIT_EQUID_TID,
  StaticData.CP_SUIT_FASHION_TID,
  StaticData.CP_SUIT_WING_TID,
];
