/*
 * Tests the auction at three depths. The hours are checked as plain functions, then a client is
 * fed with messages by hand and its outgoing bids are read, and at last a client plays against a
 * running game server with a rival. In the middle part the setup before each test leaves an open
 * auction in which the player may bid, and the tests change one thing from there.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { clock } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { give } from '#server/core/bag';
import { mailBook } from '#server/core/mailBook';
import { role } from '#server/core/records';
import { startGame, type TestGame } from '#test/startGame';
import type { AuctionFrame } from './AuctionFrame.ts';
import type { AuctionView } from './AuctionView.ts';
import { hoursOf, stateAt, windowsOf } from './hours.ts';
import { type Lot, WAR } from './records.ts';

const { AuctionMsgProxy: In } = Incoming;
const { AuctionMsgProxy: Out } = Outgoing;
const HOUR = 3600;
const NOON = 12 * HOUR;

let game: TestGame;
afterEach(() => {
  vi.restoreAllMocks();
});

describe('hours', () => {
  // Rows of kind and second of the day. The row of kind 2 stands between those of kind 1 to show
  // that hoursOf keeps the kinds apart.
  const starts = [
    [1, NOON],
    [2, 0],
    [1, 20 * HOUR],
  ];
  const windows = windowsOf(hoursOf(starts)[1], [13 * HOUR, 21 * HOUR]);
  // Both ends belong to a window: 12:00:00 and 13:00:00 are open, a second before or after is not.
  // 20:30 falls into the second window.
  it.each([
    [NOON - 1, 0],
    [NOON, 1],
    [13 * HOUR, 1],
    [13 * HOUR + 1, 0],
    [20.5 * HOUR, 2],
  ])('at second %i the window %i is open', (second, number) => {
    expect(stateAt(windows, second).number).toBe(number);
  });
});

/** Sets the clock of a silent game to an hour of the day. */
const atHour = (hour: number) => {
  // The server's time is in milliseconds, midnight in seconds. Hour 12.1 is 43560 seconds after
  // midnight, or 12:06.
  App.clock.serverTime = (App.clock.midnightTime + hour * HOUR) * 1000;
};

describe('with a server that only hears', () => {
  // Lot 7 has no bid yet, lot 8 can go from 500 to 800 at most, and lot 9 is meant for player 1
  // alone, while the player here is 5.
  const lots: Lot[] = [
    { onlyid: 7, itemid: 100101401, itemcount: 5, startprice: 300 },
    { onlyid: 8, itemid: 100201601, itemcount: 1, startprice: 300, mprice: 500, itemMaxMoney: 800 },
    { onlyid: 9, itemid: 101201601, itemcount: 1, startprice: 300, allocation: [1] },
  ];
  const tell = (list = lots, join = 1) => game.receive(In.auctionUpdateData, { [WAR]: list, join });

  beforeEach(async () => {
    game = await startGame();
    // 1084 is the switch that checkAuctionOpen asks for, next to the hours and the family.
    game.receive(80, { 1084: { grade: 0 } });
    Object.assign(App.playerVo, { uid: 5, fjade: 5000, chapter: 300 });
    App.family.info.isJoin = true;
    atHour(12.1);
    tell();
  });

  const open = async () => {
    const frame = await game.open<AuctionFrame>(UIConst.AUCTION);
    await game.advance(100);
    return frame.currView as unknown as AuctionView;
  };
  // Empties the list of sent messages as it reads, so a second call tells only what was sent since
  // the first.
  const bids = () => game.sent.splice(0).filter(([id]) => id === Out.sendAuctionRequst);

  it('keeps the lots by their auctions, and collects the bag', () => {
    const heard = vi.fn();
    DispatcherManager.addListener(GEvent.VENDUE_BAG_UPDATE, heard);
    // A key that is no whole number is dropped. Without a join in the message, canJoin keeps the 1
    // from the setup.
    game.receive(In.auctionUpdateData, { 2: [], other: [{}] });
    expect(App.auction).toMatchObject({ canJoin: 1, auctionData: { 1: lots, 2: [] } });
    expect(App.auction.auctionData).not.toHaveProperty('other');
    game.receive(In.vendueBagUpdate, { start: 1, yj: [{ id: 1 }] });
    game.receive(In.vendueBagUpdate, { yj: [{ id: 2 }], jpe: [{ id: 3 }] });
    expect(heard).not.toHaveBeenCalled();
    game.receive(In.vendueBagUpdate, { end: 1 });
    const ids = (type: number) => App.auction.getVendueBagListByType(type).map(({ id }) => id);
    // The three parts make one list and one event. Type 3 does not exist and gives an empty list.
    expect([ids(0), ids(1), ids(2), ids(3), heard.mock.calls.length]).toEqual([
      [1, 2, 3],
      [3],
      [1, 2],
      [],
      1,
    ]);
  });

  it('shows what has come of a bag whose end is lost', async () => {
    const heard = vi.fn();
    DispatcherManager.addListener(GEvent.VENDUE_BAG_UPDATE, heard);
    game.receive(In.vendueBagUpdate, { start: 1, yj: [{ id: 1 }] });
    // Long enough for the 120 frames that the proxy waits. The single call shows that the waiting
    // stops after that.
    await game.advance(15_000);
    expect(heard).toHaveBeenCalledTimes(1);
  });

  it('bids in steps, between what is to be beaten and what is allowed', async () => {
    const view = await open();
    game.tap('itemList.1');
    expect(view.countLabel.text).toBe('600');
    // 600 is already the least, so the count does not go down.
    game.tap(view.countPicker.delBtn);
    expect([view.countLabel.text, bids()]).toEqual(['600', []]);
    // Two taps lead from 600 to 800; the other three would pass the maximum and change nothing.
    for (let i = 0; i < 5; i++) game.tap(view.countPicker.addBtn);
    expect(view.countLabel.text).toBe('800');
    game.tap(view.priceBtn);
    // No update has answered the first bid, so the second tap sends nothing.
    game.tap(view.priceBtn);
    expect(bids()).toEqual([[Out.sendAuctionRequst, 1, 800, null, 8]]);
  });

  it('takes no more than what was read when somebody else has just bid', async () => {
    const view = await open();
    await game.advance(1000);
    // The player has read 300 when the least becomes 600. The label moves on, but the tap that
    // follows at once must not spend the higher sum.
    tell(lots.map((lot) => (lot.onlyid === 7 ? { ...lot, mprice: 500 } : lot)));
    game.tap(view.priceBtn);
    expect([view.countLabel.text, bids()]).toEqual(['600', []]);
  });

  it('asks the leader for a raise before he outbids himself, and for no more than its cost', async () => {
    const view = await open();
    // An lprice equal to the mprice of 500 makes the player the leader of this lot.
    tell([{ ...lots[1], lprice: 500 }]);
    // Another lot has taken the place of the chosen one.
    await game.advance(1100);
    // Exactly the cost of a raise from 500 to 600. The first tap fails for want of a raise, not of
    // jade.
    App.playerVo.fjade = 100;
    game.tap(view.priceBtn);
    expect([view.countLabel.text, bids()]).toEqual(['500', []]);
    game.tap(view.countPicker.addBtn);
    game.tap(view.priceBtn);
    expect(bids()).toEqual([[Out.sendAuctionRequst, 1, 600, null, 8]]);
  });

  it('stays with the lot that was chosen when others go', async () => {
    const view = await open();
    game.tap('itemList.1');
    game.tap(view.countPicker.addBtn);
    tell([{ ...lots[1], mprice: 550 }, lots[0]]);
    // The lot has moved from index 1 to 0 and the choice with it. The least is now 650, so the 700
    // stand.
    expect([view.itemList.selectedIndex, view.countLabel.text]).toEqual([0, '700']);
    // Somebody has bid as much: it goes on from there.
    tell([{ ...lots[1], mprice: 700 }, lots[0]]);
    await game.advance(1100);
    game.tap(view.priceBtn);
    expect(bids()).toEqual([[Out.sendAuctionRequst, 1, 800, null, 8]]);
    // It was sold meanwhile.
    tell([lots[0]]);
    // The choice falls back to lot 7, which begins at 300.
    expect(view.countLabel.text).toBe('300');
  });

  // Each row breaks one condition and leaves the others met: 299 jade, say, is one short of the
  // starting price of lot 7.
  it.each<[string, () => void, number]>([
    ['the auction is over', () => atHour(14), 0],
    ['the player has no family', () => (App.family.info.isJoin = false), 0],
    ['the player may not join', () => tell(lots, 0), 0],
    ['the lot is for others', () => {}, 2],
    ['the jade is short', () => (App.playerVo.fjade = 299), 0],
  ])('sends nothing when %s', async (_why, close, lot) => {
    const view = await open();
    game.tap(`itemList.${lot}`);
    close();
    game.tap(view.priceBtn);
    // The button and the red point have to agree: where no bid can be sent, no dot may call for
    // one.
    expect([bids(), RedPointUtils.checkSingleAuction(lots[lot])]).toEqual([[], false]);
  });

  it('has the empty hall in place of lots, and they in its place', async () => {
    const frame = await game.open<AuctionFrame>(UIConst.AUCTION);
    tell([]);
    await game.advance(100);
    const empty = frame.tabIndex;
    tell();
    await game.advance(100);
    // Tab 1 is the empty hall, tab 0 the lots.
    expect([empty, frame.tabIndex]).toEqual([1, 0]);
  });
});

describe('at an auction of the family', () => {
  // Read from the server's record, not from what the client shows.
  const jade = () => role(game.player).fjade;
  /** Lets the world go on, and the client hear of it. */
  const pass = async (seconds: number) => {
    // The world's clock jumps first; then the client gets 300 milliseconds to take in what
    // happened.
    game.world.game.moveBy(seconds * 1000);
    await game.advance(300);
  };

  it('is outbid, gets the jade back, and wins with the last bid', async () => {
    // Noon in the time of the servers.
    clock.setDate(Date.UTC(2026, 0, 5, 4, 0, 1));
    game = await startGame({ startAs: { day: 12, chapter: 80, family: 1 } });
    const { game: server } = game.world;
    const rival = server.createRole(1, 'Su Ling', 2, { family: 1 });
    give(rival, { tid: StaticData.TID_JADE_ID, count: 5000 });
    await game.open(UIConst.AUCTION);
    await game.advance(500);
    const before = jade();
    const [first] = App.auction.getWarAuctionData();
    const lot = () => App.auction.getWarAuctionData().find(({ onlyid }) => onlyid === first.onlyid) as Lot;
    // Goes straight to the server in the rival's name, past the checks of the client.
    const bidOfRival = (price: number) =>
      server.answer(rival, Out.sendAuctionRequst, [1, price, null, first.onlyid]);
    const { startprice = 0 } = first;
    await game.press('priceBtn');
    expect([jade(), lot().lprice]).toEqual([before - startprice, startprice]);
    // An equal bid does not beat the first one, so the player's jade stays spent.
    bidOfRival(startprice);
    expect(jade()).toBe(before - startprice);
    bidOfRival(startprice + 300);
    // Besides the news of the higher bid, the button needs this time before it takes a tap again.
    await game.advance(1200);
    expect([jade(), lot().mprice]).toEqual([before, startprice + 300]);

    // Stops 30 seconds before the end, so that the pass of 60 below runs over it.
    await pass(App.auction.stateOf(WAR).left - 30);
    await game.press('countPicker.addBtn');
    await game.press('priceBtn');
    expect(lot().lprice).toBe(lot().mprice);
    // Mails from before the end are counted, so that only the new ones are compared.
    const mails = mailBook(game.player).mails.length;
    await pass(60);
    const won = mailBook(game.player).mails.slice(mails);
    expect(won.map(({ goods }) => goods)).toEqual([[{ tid: first.itemid, count: first.itemcount }]]);
    expect([App.auction.getWarAuctionData(), role(rival).fjade >= 5000]).toEqual([[], true]);
  });

  it('sells no gear that nobody in the realm can wear yet', async () => {
    clock.setDate(Date.UTC(2026, 0, 5, 4, 0, 1));
    game = await startGame({ startAs: { day: 12, chapter: 31, family: 1 } });
    const grades = new Set<number>();
    for (let auction = 0; auction < 8; auction++) {
      for (const { itemid } of App.auction.getWarAuctionData())
        grades.add(TemplateManager.getGoodsTempsById(itemid)?.needgrade ?? 0);
      // A whole day leads to the same hour again, and so to new lots.
      await pass(24 * HOUR);
      await game.advance(6000);
    }
    // Without any lots Math.max would give -Infinity, and the check below would pass for nothing.
    expect(grades.size).toBeGreaterThan(0);
    expect(Math.max(...grades)).toBeLessThanOrEqual(role(game.player).grade);
  });
});
