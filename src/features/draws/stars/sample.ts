/*
 * Holds the goods, weights and goals of the star houses as plain data, with no state of its own.
 * Each prize is a notation of goods id and amount, such as the id of TID_GOODS_2 followed by 15.
 * Only the treasures are computed: each level multiplies its amounts and continues the star count
 * where the level before it stopped.
 */
import { StaticData as Known } from '#core/tables/StaticData';
import type { BagOffer } from '#server/core/activityBook';
import { House } from './goods.ts';

const { TID_GOODS_1, TID_GOODS_2, TID_STAR_1, ENCHANT_STONE, EUQIP_EVO, TID_GOLD_ID, TID_JADE_ID } = Known;

/** What was left in the houses. */
export const finds = {
  [House.PLAIN]: [
    { goods: `${TID_GOODS_2},15`, weight: 18 },
    { goods: `${TID_GOLD_ID},15000`, weight: 18 },
    { goods: `${Known.IMM_43},2`, weight: 14 },
    { goods: `${TID_GOODS_1},8`, weight: 14 },
    { goods: `${Known.TID_MOUNT},4`, weight: 14 },
    { goods: `${ENCHANT_STONE},2`, weight: 8 },
    { goods: `${TID_STAR_1},3`, weight: 1, great: true },
  ],
  [House.GOLDEN]: [
    { goods: `${ENCHANT_STONE},4`, weight: 18 },
    { goods: `${Known.IMM_47},5`, weight: 18 },
    { goods: `${Known.TID_FASHION_ID},8`, weight: 18 },
    { goods: `${TID_GOODS_2},40`, weight: 18 },
    { goods: `${EUQIP_EVO},6`, weight: 2, great: true },
    { goods: `${TID_STAR_1},8`, weight: 1, great: true },
  ],
};

/** The set of prizes of this year. */
export const PREVIEW = 1;

/**
 * Also decides which level gets the star prize, and stands in as the current level once everything
 * is taken.
 */
export const LEVELS = 5;
/** Stars for each treasure of a level, the big one last. */
const steps = [2, 4, 6, 8];
/**
 * Must equal the last of the steps, or the needs of two levels would overlap or leave a gap.
 */
const LEVEL_STARS = 8;

/**
 * Five levels with four treasures each, flattened in rising order, which the search for the first
 * open level relies on. Level 2 has index 1, so its needs are 10, 12, 14 and 16, and the last one
 * of level 5 needs 40.
 */
export const treasures = Array.from({ length: LEVELS }, (_, index) => {
  const level = index + 1;
  const goods = [
    `${TID_GOODS_2},${10 * level}`,
    `${Known.IMM_43},${2 * level}`,
    `${ENCHANT_STONE},${level}`,
    level === LEVELS ? `${TID_STAR_1},10` : `${TID_JADE_ID},${40 * level}`,
  ];
  // Only the last treasure of a level carries p1; for the others the spread of false adds nothing.
  return goods.map((one, place) => ({
    goods: one,
    need: LEVEL_STARS * index + steps[place],
    p4: 'star_treasure' as const,
    conditions: [{ value: level, ...(place === goods.length - 1 && { p1: 1 }) }],
  }));
}).flat();

/** For the player's own houses, and for those of all. */
export const ownGoals: BagOffer[] = [
  { need: 1, goods: `${TID_GOLD_ID},10000`, p4: 'star_goal' },
  { need: 5, goods: `${TID_GOODS_1},15`, p4: 'star_goal' },
  { need: 15, goods: `${ENCHANT_STONE},4`, p4: 'star_goal' },
  { need: 30, goods: `${TID_JADE_ID},150`, p4: 'star_goal' },
];
export const townGoals: BagOffer[] = [
  { need: 50, goods: `${TID_GOODS_2},20`, p4: 'star_town_goal' },
  { need: 200, goods: `${Known.IMM_47},4`, p4: 'star_town_goal' },
  { need: 400, goods: `${ENCHANT_STONE},5`, p4: 'star_town_goal' },
  { need: 700, goods: `${TID_JADE_ID},200`, p4: 'star_town_goal' },
];
