/*
 * Defines when the two sales and the god pack run on the server, what their bags hold and on what
 * terms. The sales differ only in name, day and packs, so one helper builds both. The god pack has
 * a bag for each of the two situations that activities.ts tells apart, and hands out time cards
 * besides its goods.
 */
import type { Activity } from '#activities/Activity';
import { StaticData as Known } from '#core/tables/StaticData';
import { ChargeSubject } from '#platform/game/chargeOrder';
import { activityBook } from '#server/core/activityBook';
import { Deed } from '#server/core/deed';
import { defineWorld } from '#server/defineWorld';
import { holdsTimeCard } from '../../shops/privilege/hall/world.ts';
import { flashSale, flashSale2, godCard } from './activities.ts';

const WEEK = 7;
const { TID_JADE_ID, TID_GOODS_1, TID_GOODS_2, TID_STAR_1, ENCHANT_STONE, EUQIP_EVO, IMM_43, IMM_47 } = Known;

/**
 * The need is written into the condition twice, as value and as p1; isReached on the client
 * compares p1.
 */
type Pack = readonly [need: number, goods: string];

/** One day for each of them, and the next to claim. */
const sale = (row: Activity, name: 'flash_sale' | 'flash_eve', first: number, packs: readonly Pack[]) =>
  activityBook(row, {
    name,
    runs: { days: 1, every: WEEK, first, shown: 1 },
    describe: `${name}_name`,
    detail: `${name}_desc`,
    backbanner: name === 'flash_sale' ? 'firework' : 'lantern',
    counts: [Deed.CHARGE],
    bags: packs.map(([need, goods]) => ({ need, goods, conditions: [{ value: need, p1: need }] })),
  });

/**
 * The number of the lasting card among the time cards, after 0 and 1.
 */
const LASTING = 2;
/** What the cards that the pack brings cost by themselves. */
const ALL = 266;
/**
 * The same sum for the pack without the lasting card, which thus makes up 266 - 68 = 198 of the
 * whole.
 */
const OTHERS = 68;

export default defineWorld({
  activities: [
    sale(flashSale, 'flash_sale', 2, [
      [6, `${TID_GOODS_2},10|500100002,2`],
      [30, `${IMM_43},5|${IMM_47},5`],
      [98, `${TID_STAR_1},3|${ENCHANT_STONE},4`],
    ]),
    sale(flashSale2, 'flash_eve', 3, [
      [68, `500100004,1|${TID_GOODS_1},10`],
      [198, `${TID_STAR_1},6|${EUQIP_EVO},4`],
      [328, `501400001,3|500100004,3`],
    ]),
    activityBook(godCard, {
      name: 'god_pack',
      runs: { days: 4, every: 2 * WEEK, first: 2 },
      describe: 'god_pack',
      backbanner: 'strongbox',
      bags: [
        {
          price: 198,
          goods: `${TID_JADE_ID},1980|500100004,2`,
          conditions: [{ value: 198, p2: ALL, p3: 1 }],
          // Has to agree with p3: situation() gives 1 without the lasting card and 2 with it, and
          // the client picks the bag by that number.
          allowed: (player) => !holdsTimeCard(player, LASTING),
        },
        {
          price: 50,
          goods: `${TID_JADE_ID},500|500100003,2`,
          conditions: [{ value: 50, p2: OTHERS, p3: 2 }],
          allowed: (player) => holdsTimeCard(player, LASTING),
        },
      ],
      // The first bag, at place 0, delivers the cards 0, 1 and 2; the second delivers 0 and 1,
      // since its buyer already holds the lasting one.
      taken: ({ player, place }) => {
        const cards = place ? [0, 1] : [0, 1, LASTING];
        // The sales are spread over several contributions, and those without an entry for a card
        // are passed over.
        for (const sales of player.game.contributions('sales'))
          for (const card of cards) sales[ChargeSubject.TIME_CARD + card]?.deliver(player, card, 0);
      },
    }),
  ],
});
