/*
 * Lists what each shop level sells and its great reward, as strings of goods id and count with
 * prices in stars.
 */
import { StaticData } from '#core/tables/StaticData';

const {
  ENCHANT_STONE,
  EUQIP_EVO,
  IMM_41,
  TID_GOLD_ID: GOLD,
  TID_JADE_ID: JADE,
  TID_GOODS_1: NOTES,
  TID_GOODS_2: WHETSTONES,
  SOUTH_RELIC_SOMMON: LANTERN,
  FENG_HUANG_HUO: EMBER,
} = StaticData;

interface Level {
  /** Goods, and their price in stars. */
  wares: readonly (readonly [goods: string, price: number])[];
  /** For whoever has bought all of them. */
  big: string;
}

/**
 * Amounts and prices grow with the grade. All six wares cost 45 stars at grade 1 and 105 at grade
 * 5. Odd grades sell a LANTERN, even ones IMM_41.
 */
const level = (grade: number, big: string): Level => ({
  wares: [
    [`${WHETSTONES},${18 * grade}`, 4 + 2 * grade],
    [`${NOTES},${8 * grade}`, 4 + 2 * grade],
    [`${ENCHANT_STONE},${2 * grade}`, 6 + 3 * grade],
    [`${GOLD},${10_000 * grade}`, 2 + grade],
    [grade % 2 ? `${LANTERN},1` : `${IMM_41},${2 * grade}`, 6 + 3 * grade],
    [`${EUQIP_EVO},${grade}`, 8 + 4 * grade],
  ],
  big,
});

export const floors: readonly Level[] = [
  level(1, `${JADE},60`),
  level(2, `${EMBER},1`),
  level(3, `${JADE},150`),
  level(4, `${EUQIP_EVO},10`),
  level(5, `${EMBER},5`),
];
