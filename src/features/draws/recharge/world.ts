/*
 * Builds the server side of the three carnival draws. Each goes through stall, which joins its row
 * from activities.ts with the common run times and a prize list scaled to its worth, and
 * joinWorlds merges the results into one world.
 */
import type { Activity } from '#activities/Activity';
import type { DrawRules } from '#activities/draws/DrawRules';
import { Outgoing } from '#core/tables/messages';
import { StaticData as Known } from '#core/tables/StaticData';
import { drawActivity } from '#server/core/drawActivity';
import type { Prize } from '#server/core/drawBook';
import { joinWorlds } from '#server/core/joinWorlds';
import { defineWorld } from '#server/defineWorld';
import { carousel, embers, river } from './activities.ts';

const { TID_GOODS_1, TID_GOODS_2, TID_STAR_1, ENCHANT_STONE, EUQIP_EVO, TID_GOLD_ID, TID_JADE_ID } = Known;

/** The carnival comes every second week. */
const runs = { days: 4, every: 14, first: 4 };

/** Twelve prizes, so much richer than the least of them; the first and the seventh are great. */
const prizes = (worth: number): Prize[] => [
  { goods: `${TID_STAR_1},${4 * worth}`, weight: 2, great: true },
  { goods: `${TID_GOODS_2},${15 * worth}`, weight: 16 },
  { goods: `${TID_JADE_ID},${40 * worth}`, weight: 10 },
  { goods: `${TID_GOLD_ID},${15_000 * worth}`, weight: 12 },
  { goods: `${ENCHANT_STONE},${2 * worth}`, weight: 8 },
  { goods: `${Known.IMM_47},${2 * worth}`, weight: 12 },
  { goods: `${EUQIP_EVO},${3 * worth}`, weight: 2, great: true },
  { goods: `${TID_GOODS_1},${8 * worth}`, weight: 14 },
  { goods: `${Known.TID_FASHION_ID},${4 * worth}`, weight: 12 },
  { goods: `${Known.IMM_43},${2 * worth}`, weight: 12 },
  { goods: `${Known.ZHU_STORE},${4 * worth}`, weight: 10 },
  { goods: `${Known.TID_MOUNT},${4 * worth}`, weight: 12 },
];

/**
 * The name also forms the text keys: 'river' leads to carnival_river and carnival_river_rules,
 * which content.ts has to define. Worth multiplies the amounts but not the weights, so the first
 * prize is 4 on the river, 8 on the carousel and 28 on the embers, at a weight of 2 in all three.
 */
const stall = (
  row: Activity & { draw: DrawRules },
  name: 'embers' | 'carousel' | 'river',
  [sort, worth]: [sort: number, worth: number],
  backbanner: string,
) =>
  drawActivity(row, {
    name,
    runs,
    sort,
    backbanner,
    prizes: prizes(worth),
    describe: `carnival_${name}`,
    detail: `carnival_${name}_rules`,
  });

/**
 * Kept under a name because both its world and its tell are needed below.
 */
const dragon = stall(embers, 'embers', [3, 7], 'fire-bowl');

/**
 * Requests stands after the spread, so it would replace a field of that name from the joined
 * worlds, not merge with it.
 */
export default defineWorld({
  ...joinWorlds(
    stall(carousel, 'carousel', [1, 2], 'umbrella').world,
    stall(river, 'river', [2, 1], 'tortoise-shell').world,
    dragon.world,
  ),
  requests: { [Outgoing.FunnyMsgProxy.sendRealRechargeTurn]: dragon.tell },
});
