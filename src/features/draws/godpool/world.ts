/*
 * Runs the server's side of the pool: the draw itself, a shop and a set of boss tasks that give
 * pearls. drawActivity builds the world of the draw, and the export adds the other two books to
 * it. Shop and tasks use activities shared with the hall and are tied to the pool by p3.
 */
import { StaticData as Known } from '#core/tables/StaticData';
import type { TextKey } from '#core/text/TextTable';
import { activityBook } from '#server/core/activityBook';
import { Deed } from '#server/core/deed';
import { drawActivity } from '#server/core/drawActivity';
import { defineWorld } from '#server/defineWorld';
import { goals, market } from '../../events/hall/activities.ts';
import { godPool, PEARL, POOL } from './activities.ts';

const { TID_GOODS_1, TID_GOODS_2, TID_STAR_1, ENCHANT_STONE, EUQIP_EVO, TID_GOLD_ID, TID_JADE_ID } = Known;
/**
 * Pays for nine of the shop's eleven wares; the other two cost jade.
 */
const POINTS = Known.TIPS_GOODS_102401601;

/**
 * The draw and the shop use these days as they are, while the tasks take one day less.
 */
const runs = { days: 5, every: 14, first: 11 };

/** The jump to where bosses are. */
const ROAD = 1;

/**
 * The order of the prizes is their order on the ring, where the skin marks 0 and 6 as great. The
 * weights add up to 100, so each of these two has 1 in 100. One prize is two pearls, which pay for
 * further draws.
 */
const { world } = drawActivity(godPool, {
  name: 'pool',
  runs,
  sort: 1,
  backbanner: 'pearl-necklace',
  describe: 'pool_bath',
  detail: 'pool_bath_rules',
  prizes: [
    { goods: `${TID_STAR_1},6`, weight: 1, great: true },
    { goods: `${TID_GOODS_2},20`, weight: 18 },
    { goods: `${Known.IMM_41},3`, weight: 12 },
    { goods: `${TID_GOLD_ID},20000`, weight: 14 },
    { goods: `${ENCHANT_STONE},2`, weight: 6 },
    { goods: `${TID_GOODS_1},10`, weight: 14 },
    { goods: `${EUQIP_EVO},5`, weight: 1, great: true },
    { goods: `${Known.IMM_43},3`, weight: 12 },
    { goods: `${TID_JADE_ID},60`, weight: 6 },
    { goods: `${PEARL},2`, weight: 4 },
    { goods: `${Known.TID_MOUNT},5`, weight: 12 },
  ],
});

/** More and more pearls for more and more of a kind. */
const dives = (title: TextKey, needs: readonly number[]) =>
  needs.map((need, index) => ({ need, p1: ROAD, p4: title, goods: `${PEARL},${1 + index}` }));

/**
 * The list of activities replaces the one that comes with world, so the draw's own book has to be
 * spread into it or it would be lost. In the shop, ten pearls at once cost 360 instead of ten
 * times 40. The tasks give one pearl more with each step: 1 for the first boss, 11 for two
 * hundred, and 66 in all. They run for 4 days of the pool's 5.
 */
export default defineWorld({
  ...world,
  activities: [
    ...(world.activities ?? []),
    activityBook(market, {
      name: 'pool_wares',
      runs,
      sort: 2,
      describe: 'pool_wares',
      backbanner: 'tea',
      p3: POOL,
      bags: [
        { cost: `${POINTS},15`, goods: `${PEARL},1`, times: 10 },
        { cost: `${TID_JADE_ID},40`, goods: `${PEARL},1`, times: 50 },
        { cost: `${TID_JADE_ID},360`, goods: `${PEARL},10`, times: 10 },
        { cost: `${POINTS},10`, goods: `${TID_GOODS_2},5`, times: 20 },
        { cost: `${POINTS},30`, goods: `${Known.IMM_41},2`, times: 10 },
        { cost: `${POINTS},30`, goods: `${Known.IMM_45},2`, times: 10 },
        { cost: `${POINTS},40`, goods: `${ENCHANT_STONE},1`, times: 10 },
        { cost: `${POINTS},20`, goods: `${Known.TID_FASHION_ID},3`, times: 10 },
        { cost: `${POINTS},20`, goods: `${Known.TID_MOUNT},3`, times: 10 },
        { cost: `${POINTS},90`, goods: `${TID_STAR_1},1`, times: 3 },
        { cost: `${POINTS},20`, goods: `${Known.TID_HORN_ID},2`, times: 5 },
      ],
    }),
    activityBook(goals, {
      name: 'pool_tasks',
      // Pearls that nobody has fetched come by mail while there is still a pool to throw them into.
      runs: { ...runs, days: runs.days - 1 },
      sort: 3,
      describe: 'pool_tasks',
      backbanner: 'droplets',
      p3: POOL,
      counts: [Deed.BOSS],
      bags: dives('pool_bosses', [1, 3, 6, 10, 15, 25, 40, 60, 90, 130, 200]),
    }),
  ],
});
