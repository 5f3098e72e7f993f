/*
 * Answers what players ask of the market: pages of goods, bids, purchases, and putting goods up or
 * taking them back. The sales lie in one list for each realm, and the handlers change it through
 * the functions of the stalls. Rules and payment are settled here first, since placing a bid or
 * buying at once takes the jade as paid already. Ended sales are closed by live, which the clock
 * calls, and which also runs before a bid or a purchase.
 */
import { turnOf } from '#core/gates/standing';
import { ConfigConst } from '#core/tables/ConfigConst';
import { Incoming, Outgoing } from '#core/tables/messages';
import { goodsTemplate, handOver, hasRoom, marksOf, pay, stackIn, takeFrom } from '#server/core/bag';
import { role } from '#server/core/records';
import { templates } from '#server/core/templates';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { record, whole } from '#server/values';
import { MarketOp, Wanted } from '../auction/records.ts';
import {
  bidNews,
  buyAtOnce,
  isSellable,
  jade,
  live,
  News,
  type Offer,
  pageFor,
  placeBid,
  putUp,
  remove,
  rowOf,
  salesOf,
  tellSales,
} from './sample/stalls.ts';
import { MOST_PRICE, nextBid, stakeOf, Trade } from './trade.ts';

const { AuctionMsgProxy: Ask } = Outgoing;
const { AuctionMsgProxy: Tell } = Incoming;

const LOOKS_EVERY = 10_000;
const ON_A_PAGE = 8;
/** So much a player sells at a time. */
const MOST_SALES = 8;
const MAIN_BAG = 1;

/**
 * The first of the comma-separated values is the VIP grade from which a player may sell.
 */
const LEAST_VIP = Number(String(templates.configtemp?.[ConfigConst.VENDUE_CONFIG]?.value).split(',')[0]);

function list(player: Player, asked: unknown): void {
  const { v, n, q, s, r } = record(asked);
  const [category, page, quality, kind, turn] = [v, n, q, s, r].map((value) => whole(value));
  const qualityOf = ({ tid }: Offer) => goodsTemplate(tid)?.qua ?? 0;
  const found = salesOf(player.realm)
    .filter((sale) => {
      // Goods without a row count as type 0, so they show up only when neither category nor kind
      // is asked for.
      const { type = 0, vendueType = 0 } = rowOf(sale) ?? {};
      return (
        (!category || type === category) &&
        (!quality || qualityOf(sale) === quality) &&
        (!kind || (type === Trade.FAIRY_ITEMS && vendueType === kind)) &&
        (!turn || turnOf(goodsTemplate(sale.tid)?.step ?? 0) === turn)
      );
    })
    .sort((a, b) => qualityOf(b) - qualityOf(a) || a.endtime - b.endtime);
  const pages = Math.max(1, Math.ceil(found.length / ON_A_PAGE));
  // A page out of range becomes the nearest one: 17 finds make 3 pages, so page 9 shows the third.
  // No finds still make one empty page.
  const shown = Math.min(Math.max(page, 1), pages);
  const auctiondict = pageFor(player, found.slice((shown - 1) * ON_A_PAGE, shown * ON_A_PAGE));
  player.send(Tell.vendueUpdate, { auctiondict, page: shown, pages });
}

/** The goods that a player wants. Whoever comes too late sees the market as it is now. */
function wanted(player: Player, id: unknown): Offer | undefined {
  // Closes ended sales before the search, so that goods whose end has passed are no longer found.
  live(player.realm);
  const sale = salesOf(player.realm).find((one) => one.id === whole(id));
  if (sale && sale.selleruid !== player.id) return sale;
  player.notice('trade_gone');
  player.send(Tell.vendueCode2, { op: News.SOLD, id: whole(id) });
  return undefined;
}

function bid(player: Player, sale: Offer, price: number): void {
  // With a lowest price of 100 the step is 10, so a bid of 120 calls for at least 130. If the
  // leader himself goes to 150, he pays only the 30 on top.
  if (price < nextBid(sale) || price >= sale.price) player.notice('trade_gone');
  else if (!pay(player, jade(price - stakeOf(player.id, sale)))) player.notice('public015');
  else placeBid(player.realm, sale, player.id, price);
  player.send(Tell.vendueCode2, bidNews(sale));
}

function buy(player: Player, sale: Offer): void {
  // Room comes before payment, because pay in the next condition already takes the jade.
  if (!hasRoom(player, sale.tid)) player.notice('trade_bag_full');
  else if (!pay(player, jade(sale.price - stakeOf(player.id, sale)))) player.notice('public015');
  else {
    buyAtOnce(player.realm, sale, player.id);
    player.send(Tell.vendueCode2, { op: News.SOLD, id: sale.id });
  }
}

function sell(player: Player, id: number, lowest: number, fixed: number): void {
  const stack = stackIn(player, MAIN_BAG, id);
  const row = stack && rowOf(stack);
  const own = salesOf(player.realm).filter(({ selleruid }) => selleruid === player.id);
  // For a row of 20 and 60, a lowest price of 30 needs a fixed price of 60, and one of 80 needs
  // 80.
  const isFair = !!row && lowest >= row.minPrice && fixed >= Math.max(row.onePrice, lowest);
  if (role(player).vipGrade < LEAST_VIP) player.notice('507', LEAST_VIP);
  else if (own.length >= MOST_SALES) player.notice('trade_full', MOST_SALES);
  else if (!stack || !isSellable(stack)) player.notice('trade_gone');
  else if (!isFair) player.notice('vendue27');
  else {
    const sale = { tid: stack.tid, selleruid: player.id, marks: marksOf(stack) };
    takeFrom(player, stack);
    // putUp lists the goods at the row's prices; the player's own replace them on the same object,
    // while id and end time stay.
    Object.assign(putUp(player.realm, sale, row), { startprice: lowest, currprice: lowest, price: fixed });
    player.notice('trade_listed');
  }
  tellSales(player);
}

function takeBack(player: Player, id: number): void {
  const sale = salesOf(player.realm).find((one) => one.id === id && one.selleruid === player.id);
  // Once somebody has bid, his jade is in the sale, so it has to run its course.
  if (!sale || sale.curruser) player.notice(sale ? 'trade_has_bid' : 'trade_gone');
  else if (!hasRoom(player, sale.tid)) player.notice('trade_bag_full');
  else {
    remove(player.realm, sale);
    handOver(player, sale.tid, sale.marks);
  }
  tellSales(player);
}

export default defineWorld({
  setup: (game) => {
    game.clock.every(LOOKS_EVERY, () => {
      // The set lets each realm come up once, however many of its players are online.
      for (const realm of new Set(game.players.online().map((player) => player.realm))) live(realm);
    });
  },
  requests: {
    [Ask.sendVendueData]: (player, op, id, price, more) => {
      if (op === MarketOp.LIST) list(player, more);
      else if (op === MarketOp.SELL)
        sell(player, whole(id), whole(price, 1, MOST_PRICE), whole(more, 1, MOST_PRICE));
      else if (op === MarketOp.TAKE_BACK) takeBack(player, whole(id));
      else {
        const sale = wanted(player, id);
        if (sale && op === MarketOp.BID) bid(player, sale, whole(price, 1));
        else if (sale && op === MarketOp.BUY) buy(player, sale);
      }
    },
  },
  joins: {
    [Ask.sendAuctionData]: (player, what) => {
      if (what === Wanted.SALES) tellSales(player);
    },
  },
  login: {
    counters: (player) => {
      if (!salesOf(player.realm).length) live(player.realm);
    },
  },
});
