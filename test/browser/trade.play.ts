/*
 * Plays the exchange, the auction and the market in turn, tapping in the browser while goods and
 * mail are read at the server. A second role, made at the server, outbids the player, so one
 * browser is enough for both sides. The counts are taken just before the deeds that change them,
 * and the last arrival looks for the market's entry again.
 */
import { equal } from 'node:assert/strict';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { give, held } from '#server/core/bag';
import { mailBook } from '#server/core/mailBook';
import { until } from './until.ts';
import type { Visit } from './Visit.ts';

const ROLE = '?startAs=day:9,chapter:80,vip:5,family:1,goods:all';
const SAND = StaticData.TIDS_GOODS_301901601;
const JADE = StaticData.TID_JADE_ID;

/** Exchanging sand, being outbid and winning a lot, selling on the market: all of it stays. */
export default async function trade(visit: Visit): Promise<void> {
  await visit.arrive(ROLE);
  await visit.agree();
  await visit.read('headItem', /^/);
  const { game } = visit.world;
  const [player] = game.players.online();

  await visit.tap('buttons.allBtns.zhigou_all');
  await visit.tap('buttons.allBtns.exchange_shop');
  const sand = held(player, SAND);
  await visit.tap('itemList.0.buyBtn');
  await until(() => held(player, SAND) < sand, 'the exchange');
  await visit.tap('closeBtn');

  // Each visit begins at noon, and so does the auction.
  await visit.tap('buttons.allBtns.wanba_all');
  await visit.tap('buttons.allBtns.vendue');
  const jade = held(player, JADE);
  await visit.read('lastPriceLabel');
  await visit.tap('countPicker.addBtn');
  await visit.press('priceBtn', () => held(player, JADE) < jade);
  // What the bid has cost, for the rival to go beyond: with 1000 jade before and 950 after, it is
  // 50, and the rival offers 650.
  const bid = jade - held(player, JADE);
  const rival = game.createRole(player.realm.id, 'Su Ling', 2, { family: 1 });
  give(rival, { tid: JADE, count: 9000 });
  // The rival bids on lots 1 to 6, so the test needn't know which of them the player chose.
  for (let lot = 1; lot <= 6; lot++)
    game.answer(rival, Outgoing.AuctionMsgProxy.sendAuctionRequst, [1, bid + 600, null, lot]);
  // Being outbid must bring back the whole stake at once, since nothing is awaited here.
  equal(held(player, JADE), jade);
  await visit.tap('countPicker.addBtn');
  await visit.press('priceBtn', () => held(player, JADE) < jade);
  const letters = mailBook(player).mails.length;
  // An hour in milliseconds. The letters were counted before it, so that the one about the lot is
  // seen as new.
  game.moveBy(3_600_000);
  await until(() => mailBook(player).mails.length > letters, 'the lot');

  await visit.tap('VenDueSaleViewBtn');
  await visit.tap('sellBtn');
  await visit.tap('putawayBtn');
  await visit.read('saleList.0.currLab', /\d/);

  await visit.arrive(ROLE);
  await visit.read('headItem', /^/);
  await visit.tap('buttons.allBtns.wanba_all');
  await visit.tap('buttons.allBtns.vendue');
  await visit.tap('VenDueSaleViewBtn');
  await visit.read('saleList.0.currLab', /\d/);
  await visit.checkBooks();
}
