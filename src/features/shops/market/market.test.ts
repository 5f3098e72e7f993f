/*
 * Plays the market through the real screens against a game server that runs in the test, as a
 * buyer and as a seller. Each test starts a fresh game with a fixed date and enough jade, and many
 * put up one sale of their own to act on. The sale they hold is the server's own record, so they
 * read results from it and also change it directly to set up a case. After a tap or a message the
 * game has to be moved on before anything is checked, since answers take time to arrive.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { clock, type List } from '#engine';
import { give, pay, stacksOf } from '#server/core/bag';
import { mailBook } from '#server/core/mailBook';
import { role } from '#server/core/records';
import { startGame, type TestGame } from '#test/startGame';
import type { CountPicker } from '#widgets/dialogs/CountPicker';
import { fairyGoods } from '../../beasts/fairy/sample/items.ts';
import { gearFor } from '../../character/goods/sample/gear.ts';
import { AuctionMsgProxy } from '../auction/AuctionMsgProxy.ts';
import { MarketOp, type Sale } from '../auction/records.ts';
import { live, putUp, rowOf, salesOf } from './sample/stalls.ts';
import { MOST_PRICE, nextBid, stepOf } from './trade.ts';
import type { VenDueItem } from './VenDueItem.ts';
import type { VenDueView } from './VenDueView.ts';

let game: TestGame;
/**
 * Read from the server's record, so it proves what was really paid and not just what the screen
 * shows.
 */
const jade = () => role(game.player).fjade;
/**
 * Moves the game on far enough for a request to be answered and its news to be drawn.
 */
const settle = () => game.advance(600);
const sales = () => salesOf(game.player.realm);
const piecesOf = (tid: number) => stacksOf(game.player, 1).filter((stack) => stack.tid === tid);

/** A made-up player sells a piece, in the first row of the market. */
const offer = async (tid = gearFor(2001, 80, 8)): Promise<Sale> => {
  // Emptied in place, because the server goes on using this same array. With nothing else for
  // sale, the new goods are sure to be in row 0, which the tests press.
  sales().length = 0;
  const sale = putUp(game.player.realm, { tid, selleruid: 1, marks: {} }, rowOf({ tid })!);
  await game.open('VenDueView');
  await settle();
  return sale;
};

beforeEach(async () => {
  // The luck of made-up players depends on the time.
  clock.setDate(Date.UTC(2026, 0, 5));
  game = await startGame({ startAs: { day: 12, chapter: 80, vip: 5 } });
  give(game.player, { tid: StaticData.TID_JADE_ID, count: 10_000 });
  await settle();
});

describe('the list', () => {
  // Takes the filters out of the list requests sent so far and empties the log, so the next call
  // tells only of what came after.
  const asked = () =>
    game.sent
      .splice(0)
      .filter(([id]) => id === 926)
      .map(([, , , , filter]) => filter);

  it('is asked anew for each kind of goods, and narrowed by its filters', async () => {
    const view = (await game.open<{ currView: VenDueView }>('VenDueView')).currView;
    await settle();
    game.sent.length = 0;
    game.tap('equipBtn');
    game.tap('kindFilter.openBtn');
    // An open filter leaves out what is chosen already. With everything chosen it offers 8, 7, 6,
    // 5, so row 1 is quality 7.
    game.tap('kindFilter.choiceList.1');
    // Just two requests, one for the category and one for the quality. Opening the filter sends
    // nothing.
    expect(asked()).toEqual([
      { v: 1, n: 1, q: 0, s: 0, r: 0 },
      { v: 1, n: 1, q: 7, s: 0, r: 0 },
    ]);
    // What was chosen before joins the others at their end.
    expect([view.kindFilter.openBtn.label, view.getFilterConfig()]).toEqual(['Quality 7', [0, 8, 7, 6, 5]]);
    game.tap('gradeFilter.openBtn');
    game.tap('gradeFilter.choiceList.0');
    // The first tap lifts the old category and the second sets the new one. Neither quality nor
    // turn may go along into the last request.
    game.tap('equipBtn');
    game.tap('demonBtn');
    expect([asked().at(-1), view.getFilterConfig()]).toEqual([
      { v: 2, n: 1, q: 0, s: 0, r: 0 },
      [0, 1, 2, 3, 4],
    ]);
    expect(game.part('gradeFilter')).toBeUndefined();
    // A second tap on the same box leaves no category at all, so the filter falls back to
    // everything and can't be opened.
    game.tap('demonBtn');
    expect([view.kindFilter.openBtn.label, view.kindFilter.openBtn.enabled]).toEqual(['All', false]);
  });
});

describe('a buyer', () => {
  it('bids, is outbid and gets the jade back', async () => {
    const sale = await offer();
    const before = jade();
    await game.press('group.0.bidBtn');
    await game.press('countPicker.addBtn');
    // The picker starts at the lowest bid, which is the starting price while nobody has bid, and
    // one tap adds one step.
    const bid = sale.startprice + stepOf(sale.startprice);
    game.tap('bidBtn');
    await settle();
    expect([jade(), sale.currprice, sale.curruser]).toEqual([before - bid, bid, game.player.id]);
    const rows = (game.part('group') as List).children as unknown as VenDueItem[];
    const row = rows.find(({ data }) => data?.id === sale.id);
    // The dialog is gone as well, because it closes for whoever leads.
    expect([row?.stateLab.text, game.part('buyBtn')]).toEqual(['You lead', undefined]);
    // Waits for a made-up player to bid more. The limit of 400 steps ends the test with a failed
    // check instead of letting it run on for good.
    for (let i = 0; i < 400 && sale.curruser === game.player.id; i++) game.world.game.moveBy(10_000);
    await settle();
    // The whole stake is back, not just a part of it.
    expect([jade(), nextBid(sale) > bid]).toEqual([before, true]);
  });

  it('sees at once what somebody else has bid or bought', async () => {
    const sale = await offer();
    await game.press('group.0.bidBtn');
    const friend = await game.friend();
    give(friend.player, { tid: StaticData.TID_JADE_ID, count: 10_000 });
    friend.does(() => AuctionMsgProxy.sendVendueData(MarketOp.BID, sale.id, nextBid(sale)));
    await settle();
    // The picker stood at the old lowest bid, which is too little now, so the news has to lift it
    // to the new one.
    expect((game.part('countPicker') as CountPicker).selectedCount).toBe(nextBid(sale));
    // A finger on its way pays no more than what was read.
    const before = jade();
    game.tap('bidBtn');
    await settle();
    expect(jade()).toBe(before);
    // The second piece of news: a purchase by somebody else closes the dialog.
    friend.does(() => AuctionMsgProxy.sendVendueData(MarketOp.BUY, sale.id, sale.price));
    await settle();
    expect(game.part('buyBtn')).toBeUndefined();
  });

  it('can go on to bid for goods that have moved to another page, until they are sold', async () => {
    const sale = await offer();
    await game.press('group.0.bidBtn');
    // Eight sales that end a second sooner come first in the list, enough to push this one off the
    // first page.
    for (let i = 0; i < 8; i++)
      putUp(game.player.realm, { ...sale, marks: {} }, rowOf(sale)!).endtime = sale.endtime - 1;
    const friend = await game.friend();
    give(friend.player, { tid: StaticData.TID_JADE_ID, count: 10_000 });
    const outbid = () =>
      friend.does(() => AuctionMsgProxy.sendVendueData(MarketOp.BID, sale.id, nextBid(sale)));
    const picked = () => (game.part('countPicker') as CountPicker | undefined)?.selectedCount;
    outbid();
    await settle();
    // The sale has left the page's record, yet the dialog still follows it, as it keeps a sale of
    // its own and takes the news of the bid into that.
    expect([App.auction.vendueVo.auctiondict[sale.id], picked()]).toEqual([undefined, nextBid(sale)]);
    // Nobody tells of what isn't on the page, but whoever bids too little learns what it takes.
    outbid();
    await settle();
    game.tap('bidBtn');
    await settle();
    expect(picked()).toBe(nextBid(sale));
    friend.does(() => AuctionMsgProxy.sendVendueData(MarketOp.BUY, sale.id, sale.price));
    await settle();
    // Nothing has told the dialog of the purchase. The answer to this bid has to close it.
    game.tap('bidBtn');
    await settle();
    expect(picked()).toBeUndefined();
  });

  it('wins with the highest bid, whoever is there', async () => {
    const sale = await offer();
    // Written straight into the record, so the player leads without having sent a bid.
    Object.assign(sale, { curruser: game.player.id, currprice: sale.startprice });
    const held = piecesOf(sale.tid).length;
    // The last second still counts.
    sale.endtime = game.world.game.clock.second();
    live(game.player.realm);
    expect(sales()).toContain(sale);
    // Now the end lies one second back, and the next pass hands the goods to whoever leads.
    sale.endtime--;
    live(game.player.realm);
    expect([piecesOf(sale.tid).length, sales().includes(sale as never)]).toEqual([held + 1, false]);
  });

  it('has what he has won before all gear that waits for room in a full bag', async () => {
    const common = gearFor(2001, 80, 5);
    // More than the bag can hold, so a part of this gear is waiting for room before the win comes
    // in.
    give(game.player, { tid: common, count: 600 });
    const sale = await offer();
    Object.assign(sale, { curruser: game.player.id, endtime: game.world.game.clock.second() - 1 });
    live(game.player.realm);
    const won = () => piecesOf(gearFor(2001, 80, 8)).length;
    expect(won()).toBe(0);
    // Frees a single place. The won piece takes it, though the common gear has waited longer.
    pay(game.player, { tid: common, count: 1 });
    expect(won()).toBe(1);
  });

  it('no longer sees what he has won, or what was sold while the connection was gone', async () => {
    const sale = await offer();
    const shown = () => Object.keys(App.auction.vendueVo.auctiondict).includes(String(sale.id));
    await game.press('group.0.bidBtn');
    game.tap('bidBtn');
    await settle();
    // Puts the end into the past instead of waiting for it, and live() then closes the sale.
    sale.endtime = game.world.game.clock.second() - 1;
    live(game.player.realm);
    await settle();
    expect(shown()).toBe(false);

    App.ui.closeAll();
    const other = await offer();
    const isListed = () => !!App.auction.vendueVo.auctiondict[other.id];
    expect(isListed()).toBe(true);
    // The sales vanish while no news can arrive, so only asking again after the reconnection can
    // clear the page.
    await game.loseConnection(() => sales().splice(0));
    expect(isListed()).toBe(false);
  });

  it('has the goods at once for the fixed price, though he taps twice', async () => {
    const sale = await offer();
    const before = jade();
    const held = piecesOf(sale.tid).length;
    await game.press('group.0.bidBtn');
    game.tap('buyBtn');
    game.tap('buyBtn');
    await settle();
    // Paid once and received once: the second tap must not lead to a second purchase.
    expect([jade(), piecesOf(sale.tid).length]).toEqual([before - sale.price, held + 1]);
    expect(game.part('buyBtn')).toBeUndefined();
  });

  it('pays only the rest for goods on which he leads', async () => {
    const sale = await offer();
    Object.assign(sale, { curruser: game.player.id, currprice: sale.startprice });
    // The lead was written on the server without any news, so a new category makes the screen ask
    // for the list and learn of it.
    game.tap('equipBtn');
    // Leaves just the difference. With a start of 40 and a fixed price of 100 that is 60, and the
    // purchase has to bring it to 0.
    pay(game.player, { tid: StaticData.TID_JADE_ID, count: jade() - (sale.price - sale.startprice) });
    await settle();
    await game.press('group.0.bidBtn');
    game.tap('buyBtn');
    await settle();
    expect([jade(), sales().includes(sale as never)]).toEqual([0, false]);
  });

  it('pays nothing for what somebody else has just bought', async () => {
    await offer();
    const before = jade();
    await game.press('group.0.bidBtn');
    // Takes the goods away without telling the dialog, which still offers them when the button is
    // tapped.
    sales().length = 0;
    game.tap('buyBtn');
    await settle();
    expect([jade(), game.part('buyBtn')]).toEqual([before, undefined]);
  });
});

describe('a seller', () => {
  const [charm] = fairyGoods;
  /** What tells the fairy items from their like. */
  const marks = () =>
    stacksOf(game.player, 1)
      .filter(({ tid }) => fairyGoods.some((goods) => goods.tid === tid))
      .map(({ p5 }) => p5)
      .sort();
  const openStall = async () => {
    await game.open('VenDueSaleView');
    await settle();
    game.tap('sellBtn');
    await settle();
  };

  it('sets prices within their bounds', async () => {
    give(game.player, { tid: gearFor(2001, 80, 8), count: 1 });
    await openStall();
    game.tap('tradeFilter.equipBtn');
    const [lowerPicker, fixPicker] = ['lowerPicker', 'fixPicker'].map((id) => game.part(id) as CountPicker);
    const { minPrice = 0, onePrice = 0 } = rowOf({ tid: gearFor(2001, 80, 8) }) ?? {};
    const prices = () => [lowerPicker.selectedCount, fixPicker.selectedCount];
    // Both pickers are at their lowest already, so these taps must change nothing.
    game.tap(lowerPicker.delBtn);
    game.tap(fixPicker.delBtn);
    expect(prices()).toEqual([minPrice, onePrice]);
    // More taps than the room between the bounds allows, so the starting price stops at the fixed
    // one.
    for (let i = 0; i < 30; i++) game.tap(lowerPicker.addBtn);
    expect(prices()).toEqual([onePrice, onePrice]);
    game.tap(fixPicker.addBtn);
    game.tap(lowerPicker.addBtn);
    game.tap(fixPicker.delBtn);
    // However the two prices are moved, the lower one may reach the fixed price but not pass it.
    expect(prices()[0]).toBe(prices()[1]);
    fixPicker.selectedCount = 10 * MOST_PRICE;
    expect(prices()[1]).toBe(MOST_PRICE);
  });

  it('puts goods up, and is paid once somebody has bought them', async () => {
    give(game.player, { tid: charm.tid, count: 1 });
    // Taken after the gift, so the new item's mark is among them.
    const before = marks();
    await openStall();
    game.tap('tradeFilter.demonBtn');
    game.tap('putawayBtn');
    game.tap('putawayBtn');
    await settle();
    const own = sales().filter(({ selleruid }) => selleruid === game.player.id);
    // Two taps make one sale. The mark missing from the bag is found in the sale, so it was this
    // very item that went, not another of its kind.
    expect([own.length, [...marks(), own[0].marks.p5].sort()]).toEqual([1, before]);
    expect(Object.keys(App.auction.vendueVo.saledict)).toHaveLength(1);
    const letters = mailBook(game.player).mails.length;
    // Made-up players buy in their own time, so the game moves on until the sale is gone, with a
    // limit on the steps.
    for (let i = 0; i < 9000 && sales().includes(own[0]); i++) game.world.game.moveBy(10_000);
    // Skips the letters that were there before, so the first one left is about this sale.
    const [letter] = mailBook(game.player).mails.slice(letters);
    expect(letter.goods[0]).toMatchObject({ tid: StaticData.TID_JADE_ID });
  });

  it('takes back what nobody has bid for, as it was', async () => {
    give(game.player, { tid: charm.tid, count: 1 });
    const before = marks();
    await openStall();
    game.tap('tradeFilter.demonBtn');
    game.tap('putawayBtn');
    await settle();
    // The sell dialog lies over the stall and has to go before the row's button is pressed.
    game.tap('closeBtn');
    await settle();
    await game.press('saleList.0.takeBtn');
    // The same mark is back, so the item was returned as it was and not made anew.
    expect([marks(), App.auction.vendueVo.saledict]).toEqual([before, {}]);
  });

  it('needs a VIP grade', async () => {
    // One grade above the 5 that the game starts with.
    vi.spyOn(App.auction, 'vendueMinVip', 'get').mockReturnValue(6);
    await openStall();
    expect(App.ui.getUIById(UIConst.AUCTION) && game.part('putawayBtn')).toBeUndefined();
  });
});
