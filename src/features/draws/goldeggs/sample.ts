/*
 * Holds the tables that the event runs on: hammers, eggs, awards and the treasures of the tower.
 * The server reads them by place, so the order of the entries matters as much as their content.
 * The metal, counted from 1, scales the counts and ties an award to its hammer.
 */
import { StaticData as Known } from '#core/tables/StaticData';
import { AWARDS } from './activities.ts';

const { TID_GOODS_1, TID_GOODS_2, TID_STAR_1, ENCHANT_STONE, EUQIP_EVO, TID_GOLD_ID, TID_JADE_ID } = Known;

/** The hammers for gold, platinum and diamond. */
export const HAMMERS = [319_401_601, 319_401_602, 319_401_603] as const;

/** What is in the eggs, by their metals. The better the metal, the more. */
export const eggs = HAMMERS.map((_, index) => {
  // The first three entries are also the ones that the egg book shows for the metal, so they
  // should stay the best.
  const metal = index + 1;
  return [
    { goods: `${TID_STAR_1},${2 * metal}`, weight: 1, great: true },
    { goods: `${EUQIP_EVO},${2 * metal}`, weight: 2, great: true },
    { goods: `${ENCHANT_STONE},${2 * metal}`, weight: 8 },
    { goods: `${TID_GOODS_2},${12 * metal}`, weight: 16 },
    { goods: `${TID_GOODS_1},${7 * metal}`, weight: 14 },
    { goods: `${Known.IMM_43},${2 * metal}`, weight: 12 },
    { goods: `${Known.IMM_47},${2 * metal}`, weight: 12 },
    { goods: `${Known.TID_MOUNT},${3 * metal}`, weight: 12 },
    { goods: `${Known.TID_FASHION_ID},${3 * metal}`, weight: 12 },
    { goods: `${TID_JADE_ID},${15 * metal}`, weight: 5 },
    { goods: `${TID_GOLD_ID},${9000 * metal}`, weight: 14 },
    { goods: `${Known.IMM_41},${2 * metal}`, weight: 10 },
    { goods: `${Known.IMM_45},${2 * metal}`, weight: 10 },
  ];
});

export const PREVIEW = 630;

/**
 * Blows needed for the awards, in rising order. There must be at least AWARDS of them, or the
 * later awards get no threshold.
 */
const blows = [1, 3, 6, 10, 15, 20, 30, 40, 60, 80];

/**
 * Ten platinum blows, for example, reach its fourth award: index 1 and award 3 give 2 * 5 = 10 of
 * TID_GOODS_1.
 */
export const awards = HAMMERS.flatMap((_, index) =>
  Array.from({ length: AWARDS }, (_, award) => ({
    goods:
      award % 3 === 2
        ? `${ENCHANT_STONE},${(index + 1) * Math.ceil(award / 2)}`
        : `${TID_GOODS_1},${(index + 1) * (award + 2)}`,
    conditions: [{ value: index + 1, p1: award + 1, p2: blows[award] }],
  })),
);

export const FLOORS = 5;
/**
 * These kinds are written to p1, and world.ts compares them with a BIG of its own, so the two must
 * agree.
 */
const [STALL, BIG] = [1, 2];

/** Shells buy out a floor; then its great prize is free, and the next floor opens. */
export const treasury = Array.from({ length: FLOORS }, (_, index) => {
  const floor = index + 1;
  const ware = (goods: string, limit: number, price: number) => ({
    goods,
    conditions: [{ value: floor, p1: STALL, p2: limit, p3: price }],
  });
  // A floor costs 2 * n + 2 * n + 2 * n shells, so 6 on the first and 30 on the fifth. The great
  // prize has no p3 and is therefore free.
  return [
    ware(`${TID_GOODS_2},${10 * floor}`, 2, floor),
    ware(`${Known.IMM_43},${2 * floor}`, 2, floor),
    ware(`${ENCHANT_STONE},${2 * floor}`, 1, 2 * floor),
    {
      goods: floor === FLOORS ? `${TID_STAR_1},10` : `${TID_JADE_ID},${40 * floor}`,
      conditions: [{ value: floor, p1: BIG, p2: 1 }],
    },
  ];
}).flat();
