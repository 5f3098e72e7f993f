/*
 * Sets up three kinds of summer activity and hands them to the server as one world definition.
 * Beating monsters fills the ice, the pack is bought at a fixed price, and each recharge book
 * hands out the same bag repeatedly. The deeds hook adds recharges to the running recharge books,
 * whose waiting bags are then worked out from that sum.
 */
import { amountsOf } from '#core/goods/enough';
import { StaticData as Known } from '#core/tables/StaticData';
import { Deed } from '#core/tasks/deeds';
import { type ActivityBook, activityBook } from '#server/core/activityBook';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { summerDirect, summerRecharge, summerStage } from './activities.ts';

const { TID_GOODS_1, TID_GOODS_2, TID_STAR_1, ENCHANT_STONE, EUQIP_EVO, TID_GOLD_ID, TID_JADE_ID } = Known;

const runs = { days: 4, every: 14, first: 15, shown: 1 };
const name = 'summer';

/** Monsters to beat, and what lies in the ice. */
const ICE = [
  [20, `${TID_GOODS_2},10|${TID_GOLD_ID},10000`],
  [200, `${Known.IMM_43},2|${TID_GOODS_1},8`],
  [600, `${ENCHANT_STONE},2|${TID_JADE_ID},40`],
  [1200, `${Known.IMM_47},4|${TID_GOLD_ID},40000`],
  [2000, `${TID_STAR_1},1|${EUQIP_EVO},1`],
  [3000, `${TID_STAR_1},2|${TID_JADE_ID},150|500100004,1`],
] as const;

const ice = activityBook(summerStage, {
  name,
  runs,
  describe: 'summer_ice',
  detail: 'summer_rules',
  backbanner: 'sun',
  counts: [Deed.KILL],
  bags: ICE.map(([need, goods], index) => ({
    need,
    goods,
    sort: index + 1,
    conditions: [{ value: need, p1: need }],
  })),
});

const PACK = 30;

const pack = activityBook(summerDirect, {
  name,
  runs,
  describe: 'summer_pack',
  p4: 'summer_pack_text',
  backbanner: 'strongbox',
  bags: [
    {
      price: PACK,
      need: PACK,
      goods: `${TID_JADE_ID},300|${TID_STAR_1},2|${ENCHANT_STONE},5|${TID_GOODS_2},40`,
    },
  ],
});

/** How much each time, how often, and what for. */
const RECHARGES = [
  [6, 5, `${TID_GOODS_2},20|${TID_GOLD_ID},20000`],
  [30, 3, `${ENCHANT_STONE},4|${Known.IMM_43},5`],
  [98, 2, `${TID_STAR_1},3|${EUQIP_EVO},2`],
] as const;

const recharges = RECHARGES.map(([each, times, goods], place): ActivityBook => {
  /** What was recharged brings a bag again and again, up to its limit. */
  const waiting = (player: Player): number => {
    // Bags earned, capped by the limit, less those already taken. With 30 for each and a limit of
    // 3, a sum of 75 earns 2, and 1 remains after one was taken. The closure uses the book
    // declared below, so it must not run before that is assigned.
    const { act, taken } = book.state(player);
    return Math.min(Math.floor((act.p1 ?? 0) / each), times) - (taken[0] ?? 0);
  };
  const book = activityBook(summerRecharge, {
    name,
    runs,
    place,
    sort: place,
    describe: 'summer_title',
    own: (player) => ({ p2: String(waiting(player)) }),
    // Only `p2` says whether one waits.
    bags: [{ goods, times, need: Number.MAX_SAFE_INTEGER, p1: each }],
    owes: (player) => amountsOf(goods, waiting(player)),
    // A claim for more bags than are waiting gets only a notice, and nothing is taken.
    claim: (claim) => {
      if (claim.count > waiting(claim.player)) claim.player.notice('funny2');
      else book.take(claim);
    },
  });
  return book;
});

export default defineWorld({
  activities: [ice, pack, ...recharges],
  deeds: (player, kind, count) => {
    if (kind !== Deed.CHARGE) return;
    // One recharge counts in full for every running book: 30 earns five bags at 6 and one at 30.
    for (const book of recharges)
      if (book.isRunning(player))
        book.change(player, ({ act }) => {
          act.p1 = (act.p1 ?? 0) + count;
        });
  },
});
