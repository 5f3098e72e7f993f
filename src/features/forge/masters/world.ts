/*
 * Plays the server for casting and the souls with two growth books that follow the same rules as
 * the client. A request goes to its book, which writes grades and points back into the forge
 * record. The books also supply the attributes, and the goods come from drops and a first gift.
 */
import { Incoming } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { give } from '#server/core/bag';
import { type GrowthBook, growthBook } from '#server/core/growthBook';
import { rebirth } from '#server/core/records';
import { defineWorld } from '#server/defineWorld';
import type { ForgeRecord } from '../core/ForgeRecord.ts';
import { forge, writeWay } from '../core/sample/forge.ts';
import { allSouls, casting, castings, luckyCastings, pointsField, souls } from './casting.ts';

/** The result of an operation: casting, done. */
const CAST = { c: 4, r: 1 };
/**
 * The plainest row already leads the book, so only the others join it as further ways.
 */
const [, ...betterCastings] = castings;

const slots: GrowthBook<ForgeRecord> = growthBook(casting, {
  state: forge,
  // The book counts points by slot, while the record wants them under their own names: a sum for
  // slot 2001 is kept as gp_1. Grades and points are merged before the power is worked out.
  write: (player, grades, points) => {
    const gathered = Object.entries(points).map(([slot, sum]) => [pointsField(Number(slot)), sum]);
    const soulInfo = Object.assign(forge(player).soulInfo, grades, Object.fromEntries(gathered));
    forge.change(player, { soulInfo, soulCap: slots.power(player) });
    player.send(Incoming.CommonMsgProxy.operateResult, CAST);
  },
  ways: [...betterCastings, ...luckyCastings],
});

const meals: GrowthBook<ForgeRecord> = growthBook(souls, {
  state: forge,
  write: writeWay('soulItem', 'soulUpCap', (player) => meals.power(player)),
  ways: [allSouls],
});

const { LANG_HUN, HU_HUN, LONG_HUN, ZHU_STORE, JI_STORE, JUE_STORE, THREE_SOUL_ID } = StaticData;

/** What the last fights have left. */
const LEFT = [
  { tid: LANG_HUN, count: 12 },
  { tid: HU_HUN, count: 3 },
  ...THREE_SOUL_ID.map((tid) => ({ tid, count: 2 })),
];

export default defineWorld({
  requests: { ...slots.requests, ...meals.requests },

  attributes: (player) => {
    const sum = slots.attributes(player);
    // A key that only the souls bring has no sum yet and starts from zero.
    for (const [key, value] of Object.entries(meals.attributes(player))) sum[key] = (sum[key] ?? 0) + value;
    return sum;
  },

  drops: [
    { goods: [LANG_HUN], from: 60, boss: 100, count: 6 },
    { goods: [HU_HUN], from: 100, boss: 50, count: 3 },
    { goods: [LONG_HUN], from: 160, boss: 25 },
    { goods: [ZHU_STORE, JI_STORE], from: 60, boss: 50, count: 2 },
    { goods: [JUE_STORE], from: 160, boss: 10 },
    { goods: THREE_SOUL_ID, from: 80, boss: 30 },
  ],

  grown: (player) => {
    slots.grown(player);
    meals.grown(player);
    // The gift waits for the same rebirth that opens casting.
    if (rebirth(player)[1] >= StaticData.CASTINGSOUL) give(player, LEFT);
  },
});
