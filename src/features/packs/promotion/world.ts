/*
 * Runs the server side of the offers around recharging and spending: rebates, boxes and vouchers
 * for spent jade, a counter that trades the vouchers, and lanterns for daily visits. Each is an
 * activity book with its own calendar, and the hooks of the world feed them: recharges go to the
 * rebates, spent jade to boxes and vouchers, a login or a new day to the lanterns. A small slice
 * per player remembers what may happen once a day or once a run. The ladders of seven days are
 * joined in at the end.
 */
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { ConfigConst } from '#core/tables/ConfigConst';
import { Outgoing } from '#core/tables/messages';
import { StaticData as Known } from '#core/tables/StaticData';
import { activityBook, type BagOffer } from '#server/core/activityBook';
import { give } from '#server/core/bag';
import { Deed } from '#server/core/deed';
import { joinWorlds } from '#server/core/joinWorlds';
import { templates } from '#server/core/templates';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { ceremony, incentive, rebate, useRebate, voucherCounter } from './activities.ts';
import { MICRO_GIFT } from './posters/gifts.ts';
import { sevenDaysWorld } from './sample/sevenDays.ts';

const { TID_JADE_ID: JADE, TID_GOODS_1, TID_GOODS_2, TID_STAR_1, ENCHANT_STONE, EUQIP_EVO } = Known;
const { TID_GOODS_21: VOUCHER } = Known;

const FORTNIGHT = 14;

/** The last day on which a lantern was lit, and the run in which the first recharge has brought something. */
const visits = slice('promotion', () => ({ lit: 0, thanked: 0 }));

/**
 * The need stands in the condition twice, as value and as p1, so both come from the one argument.
 */
const box = (need: number, goods: string): BagOffer => ({
  need,
  goods,
  conditions: [{ value: need, p1: need }],
});

const refund = (need: number, goods: string): BagOffer => ({ ...box(need, goods), p4: 'rebates_step' });

/**
 * Open for three days from day 16 and again from day 30, as the cycle is fourteen days.
 */
const thanks = activityBook(incentive, {
  name: 'incentive',
  describe: 'incentive_name',
  backbanner: 'gift',
  runs: { days: 3, every: FORTNIGHT, first: 16, shown: 1 },
  bags: [
    box(100, `${TID_GOODS_2},10`),
    box(300, `${ENCHANT_STONE},2`),
    box(800, `500100003,1|${TID_GOODS_1},10`),
    box(1600, `${TID_STAR_1},3`),
    box(3000, `${EUQIP_EVO},3|500100003,1`),
    box(6000, `500100004,2|${TID_STAR_1},5`),
  ],
});

/**
 * Both rebates run on the same days. The little gift relies on this, since it asks the first of
 * them alone.
 */
const rebates = [
  activityBook(rebate, {
    name: 'rebate_jade',
    place: 0,
    sort: 1,
    describe: 'rebates_jade',
    detail: 'rebates_jade_desc',
    backbanner: 'piggy-bank',
    runs: { days: 4, every: FORTNIGHT, first: 13, shown: 1 },
    bags: [6, 30, 98, 198, 328].map((need) => refund(need, `${JADE},${2 * need}`)),
  }),
  activityBook(rebate, {
    name: 'rebate_goods',
    place: 1,
    sort: 2,
    describe: 'rebates_goods',
    detail: 'rebates_goods_desc',
    backbanner: 'gift',
    runs: { days: 4, every: FORTNIGHT, first: 13, shown: 1 },
    bags: [
      refund(6, `${TID_GOODS_2},10`),
      refund(68, `500100003,2|${ENCHANT_STONE},3`),
      refund(168, `${TID_STAR_1},4|${EUQIP_EVO},3`),
    ],
  }),
];

/** What was spent, and how many vouchers that brings. */
const tiers = () =>
  parseNotation(TemplateManager.getConfigValue(ConfigConst.exchange_xian), 'rows').map(([need, count]) => ({
    need,
    count,
  }));

/**
 * Vouchers are earned from day 15 to 17 of the cycle, while the counter below stays open until day
 * 19, which leaves time to spend them.
 */
const vouchers = activityBook(useRebate, {
  name: 'use_rebate',
  describe: 'rebates_spent',
  detail: 'funny49',
  backbanner: 'ticket',
  runs: { days: 3, every: FORTNIGHT, first: 15, shown: 1 },
  // A function, unlike the lists of the other books, so defining the book does not itself read the
  // config.
  bags: () => tiers().map(({ need, count }) => ({ need, goods: `${VOUCHER},${count}` })),
});

const counter = activityBook(voucherCounter, {
  name: 'vouchers',
  describe: 'vouchers_counter',
  detail: 'vouchers_counter_desc',
  backbanner: 'abacus',
  runs: { days: 5, every: FORTNIGHT, first: 15 },
  bags: [
    { cost: `${VOUCHER},1`, goods: `${TID_GOODS_2},10`, times: 10 },
    { cost: `${VOUCHER},4`, goods: `${ENCHANT_STONE},2`, times: 5 },
    { cost: `${VOUCHER},6`, goods: '500100003,1', times: 5 },
    { cost: `${VOUCHER},10`, goods: `${TID_STAR_1},3`, times: 3 },
    { cost: `${VOUCHER},15`, goods: `${EUQIP_EVO},4`, times: 3 },
    { cost: `${VOUCHER},30`, goods: '500100004,3', times: 1 },
  ],
});

/**
 * The needs are 1 to 7 in a run of seven days, so the last lantern takes a visit on every day; a
 * missed day cannot be made up.
 */
const lanterns = activityBook(ceremony, {
  name: 'ceremony',
  describe: 'ceremony_name',
  detail: 'ceremony_desc',
  backbanner: 'lanterns',
  runs: { days: 7, every: 2 * FORTNIGHT, first: 24 },
  bags: [
    `${TID_GOODS_2},5`,
    `${JADE},30`,
    `${TID_GOODS_1},8`,
    `${ENCHANT_STONE},1`,
    `${JADE},60`,
    '500100003,1',
    `${TID_STAR_1},2`,
  ].map((goods, day) => box(day + 1, goods)),
});

/** Looks in: a lantern is lit once a day. */
function visit(player: Player): void {
  // Login and new day both lead here, and the stored day keeps them from lighting two lanterns on
  // one date.
  if (!lanterns.isRunning(player) || visits(player).lit === player.day) return;
  visits(player).lit = player.day;
  lanterns.earn(player, 1);
}

/** While there are rebates, the first recharge brings something more. */
function addMicroGift(player: Player): void {
  const [book] = rebates;
  const { start } = book.state(player);
  // The start of the run serves as its mark: a second recharge finds the same start and stops,
  // while the next run has another and brings the gift again.
  if (!book.isRunning(player) || visits(player).thanked === start) return;
  visits(player).thanked = start;
  give(player, templates.previewtemp?.[MICRO_GIFT], { show: true });
}

const offers = defineWorld({
  activities: [thanks, ...rebates, vouchers, lanterns, counter],
  login: { counters: visit },
  newDay: visit,
  requests: {
    [Outgoing.FunnyMsgProxy.sendUseRebateRew]: (player, asked) => {
      // The client names the tier by its need, not its place: 100 finds the tier that asks for 100
      // spent jade. A sum that is no tier gives -1 and ends in a notice.
      const tier = tiers().findIndex(({ need }) => need === whole(asked));
      if (tier < 0) player.notice('funny2');
      else vouchers.claim(player, tier);
    },
  },
  deeds: (player, kind, count) => {
    if (kind !== Deed.CHARGE) return;
    // The sum counts in full for both rebates, so one recharge of 6 reaches the first tier of
    // each.
    for (const book of rebates) book.earn(player, count);
    addMicroGift(player);
  },
  spent: (player, amounts) => {
    // A payment can hold several goods; just the jade in it is added up, and one without jade
    // changes nothing.
    const jade = amounts.reduce((sum, { tid, count }) => sum + (tid === JADE ? count : 0), 0);
    if (!jade) return;
    thanks.earn(player, jade);
    vouchers.earn(player, jade);
  },
  grown: (player) => {
    // Enough for the boxes at 100 and 300, with the one at 800 still 380 away.
    thanks.earn(player, 420);
    vouchers.earn(player, 620);
  },
});

/**
 * Both halves answer to deeds, so a change to one hook must leave the other's in place.
 */
export default joinWorlds(sevenDaysWorld, offers);
