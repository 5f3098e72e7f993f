/*
 * Builds the server side of the lucky draw: prizes, gift and contest go into drawActivity with the
 * activity itself, and the world that comes back is exported. Goods are written as "id,count",
 * with a bar between two of them.
 */
import { StaticData as Known } from '#core/tables/StaticData';
import { drawActivity } from '#server/core/drawActivity';
import { defineWorld } from '#server/defineWorld';
import { luckyDraw } from './activities.ts';
import { letter } from './notices.ts';

const { TID_GOODS_1, TID_GOODS_2, TID_STAR_1, ENCHANT_STONE, EUQIP_EVO, TID_GOLD_ID, TID_GOODS_19 } = Known;

/** Leaf by leaf. One draw is worth about what it costs. */
const prizes = [
  { goods: `${TID_STAR_1},5`, weight: 1, great: true },
  { goods: `${TID_GOODS_2},20`, weight: 18 },
  { goods: `${Known.IMM_43},3`, weight: 12 },
  { goods: `${TID_GOLD_ID},20000`, weight: 14 },
  { goods: `${ENCHANT_STONE},2`, weight: 6 },
  { goods: `${TID_GOODS_1},10`, weight: 14 },
  { goods: `${EUQIP_EVO},4`, weight: 1, great: true },
  { goods: `${Known.IMM_47},3`, weight: 12 },
  { goods: `${Known.TID_GOODS_302801601},1`, weight: 8 },
  { goods: `${Known.TID_FASHION_ID},5`, weight: 12 },
  { goods: `${TID_GOODS_19},2`, weight: 3 },
  { goods: `${Known.TID_MOUNT},5`, weight: 12 },
];

const { world } = drawActivity(luckyDraw, {
  name: 'luck',
  runs: { days: 5, every: 7, first: 2, shown: 1 },
  describe: 'luck_pond',
  backbanner: 'lotus',
  detail: 'luck_pond_rules',
  prizes,
  // Five of them: it is the fifth festival.
  gift: `${Known.TIPS_GOODS_102401601},5`,
  contest: {
    places: 50,
    least: 50,
    letter,
    // Falls by 2 with each place, down to a floor. Place 1 gets 20 and 22, place 10 gets 2 and 4.
    // At place 11 the first count would be 0, so Math.max holds it at 1, and the second stays at 2
    // from there on.
    prize: (place) =>
      `${TID_GOODS_19},${Math.max(1, 22 - 2 * place)}|${ENCHANT_STONE},${place > 10 ? 2 : 24 - 2 * place}`,
  },
});

export default defineWorld(world);
