/*
 * Runs the dial and its shop on the server. A request is checked against the dial's bags and its
 * run, then the draw book takes jade, picks places by weight, adds coins and tells the client what
 * was won. The coins are the price of every ware in the shop, which stays open a day longer than
 * the dial.
 */
import { amountsOf } from '#core/goods/enough';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData as Known } from '#core/tables/StaticData';
import { ActivityBook, activityBook } from '#server/core/activityBook';
import { drawBook, type Prize } from '#server/core/drawBook';
import { defineWorld } from '#server/defineWorld';
import { whole } from '#server/values';
import { qixiDial, qixiShop } from './activities.ts';
import { COIN } from './sample.ts';

const { TID_GOODS_1, TID_GOODS_2, TID_STAR_1, ENCHANT_STONE, EUQIP_EVO, TID_GOLD_ID, TID_JADE_ID } = Known;

/** On the last day only the shop is open. */
const days = { every: 14, first: 14 };
/**
 * Ten draws cost as much as nine single ones. The client gets both as '60,540' in p4.
 */
const PRICES = { 1: 60, 10: 540 };
const COINS = 5;

/**
 * The order is the contract: a drawn place is an index into this list, and the ring marks the same
 * indexes as great. The weights add up to 102, of which each great prize has 1.
 */
const prizes: readonly Prize[] = [
  { goods: `${TID_STAR_1},4`, weight: 1, great: true },
  { goods: `${TID_GOODS_2},15`, weight: 14 },
  { goods: `${Known.IMM_43},3`, weight: 12 },
  { goods: `${TID_GOLD_ID},15000`, weight: 12 },
  { goods: `${ENCHANT_STONE},1`, weight: 8 },
  { goods: `${Known.IMM_47},3`, weight: 12 },
  { goods: `${EUQIP_EVO},3`, weight: 1, great: true },
  { goods: `${TID_GOODS_1},8`, weight: 12 },
  { goods: `${Known.TID_MOUNT},4`, weight: 10 },
  { goods: `${Known.TID_FASHION_ID},4`, weight: 10 },
  { goods: `${Known.IMM_41},2`, weight: 10 },
];

const dial = activityBook(qixiDial, {
  name: 'qixi',
  runs: { ...days, days: 4, shown: 1 },
  describe: 'qixi_dial',
  backbanner: 'rings',
  p1: COINS,
  p4: `${PRICES[1]},${PRICES[10]}`,
  bags: prizes.map(({ goods }) => ({
    goods,
    times: Number.POSITIVE_INFINITY,
    cost: { tid: TID_JADE_ID, count: PRICES[1] },
  })),
  // They are drawn, never claimed.
  claim: ({ player }) => player.notice('s4'),
});

const draws = drawBook({
  name: dial.name,
  prizes: () => prizes,
  // A count other than 10 is priced as a single draw.
  price: (_player, count) => ({ tid: TID_JADE_ID, count: PRICES[count === 10 ? 10 : 1] }),
  gift: () => ({ tid: COIN, count: COINS }),
  // Only the first amount of each prize is sent, so a prize should hold one kind of goods.
  won: (player, places) =>
    player.send(Incoming.FunnyMsgProxy.parallelWon, {
      bagList: places.map((place) => amountsOf(prizes[place].goods)[0]),
    }),
});

/**
 * Prices are in coins: at 5 a draw, a ware for 10 takes two draws and the one for 150 takes
 * thirty.
 */
const ware = (price: number, times: number, goods: string) => ({ goods, times, cost: `${COIN},${price}` });

const shop = activityBook(qixiShop, {
  name: 'qixiShop',
  runs: { ...days, days: 5 },
  describe: 'qixi_shop',
  backbanner: 'bag',
  bags: [
    ware(10, 10, `${TID_GOODS_2},15`),
    ware(15, 10, `${TID_GOODS_1},8`),
    ware(20, 5, `${Known.IMM_43},3`),
    ware(20, 5, `${Known.IMM_47},3`),
    ware(30, 5, `${ENCHANT_STONE},2`),
    ware(60, 3, `${TID_STAR_1},1`),
    ware(80, 2, `${EUQIP_EVO},1`),
    ware(150, 1, '500100004,1'),
  ],
});

export default defineWorld({
  activities: [dial, shop],
  requests: {
    [Outgoing.FunnyMsgProxy.sendQixiDial]: (player, count, bag) => {
      // The message is shared with another lottery, so the bag must belong to the dial before
      // anything is drawn.
      const isMeant = !!ActivityBook.of([dial], whole(bag));
      if (!isMeant || !dial.isRunning(player)) player.notice('s4');
      else draws.draw(player, whole(count) === 10 ? 10 : 1);
    },
  },
});
