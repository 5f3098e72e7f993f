/*
 * Lets four traders sell, bid, buy, take back and claim mail at random on a real `GameServer`,
 * through the same doors that clients use. Each message is sent twice, often by somebody it wasn't
 * made for, so that requests compete for the same sale. The sums of jade and goods are taken
 * before the first turn and must stay the same throughout.
 */
import { encode } from '@msgpack/msgpack';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Bag } from '#core/goods/bags';
import { seededRandom } from '#core/seededRandom';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { MarketOp, type Sale } from '#features/shops/auction/records';
import { salesOf } from '#features/shops/market/sample/stalls';
import market from '#features/shops/market/world';
import { MailOp } from '#features/social/mail/protocol';
import mail from '#features/social/mail/world';
import { give, stacksOf } from './core/bag.ts';
import { mailBook } from './core/mailBook.ts';
import { role } from './core/records.ts';
import { templates } from './core/templates.ts';
import ground from './core/world.ts';
import { Door } from './Door.ts';
import { GameServer } from './GameServer.ts';
import type { Player } from './Player.ts';

const { AuctionMsgProxy: Market, EmailMsgProxy: Letters } = Outgoing;
const JADE = StaticData.TID_JADE_ID;

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2027-03-01T10:00:00+08:00') });
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

it('lets players bid, buy and take back at once, and neither jade nor goods become more or less', () => {
  // A fixed seed makes each run draw the same deeds, so a failure can be repeated.
  const rolls = seededRandom(3);
  // An empty list gives undefined, which is why the deeds read ids with `?.`.
  const pick = <T>(list: readonly T[]): T => list[rolls.index(list.length)];
  const game = new GameServer({ features: [ground, market, mail] });
  const traders = ['Aspen', 'Birch', 'Cedar', 'Dogwood'].map((name) =>
    game.createRole(130, name, 1, { chapter: 80, vip: 8 }),
  );
  const [{ realm }] = traders;
  const [{ templateId: piece, onePrice }] = Object.values(templates.venduetemp ?? {});
  const doors = new Map<Player, Door>();
  for (const trader of traders) {
    give(trader, [
      { tid: JADE, count: 1_000_000 },
      { tid: piece, count: 5 },
    ]);
    const door = new Door(game, { send() {}, close() {} });
    // The first message carries the key that ties the door to its trader; the deeds come after it.
    door.receive(encode([0, game.players.issueKey(trader)]));
    doors.set(trader, door);
  }

  // Sales of other sellers would upset the sums, so only those of the four are counted.
  const ours = ({ selleruid }: Sale) => traders.some(({ id }) => id === selleruid);
  const sales = () => salesOf(realm).filter(ours);
  const sum = (numbers: readonly number[]) => numbers.reduce((all, one) => all + one, 0);
  const letters = (trader: Player) =>
    mailBook(trader)
      .mails.filter(({ claimed }) => !claimed)
      .flatMap(({ goods }) => goods);
  // Jade can be in a purse, in an unclaimed letter or in a standing bid. A bid of 300 must leave
  // the purse as it enters the sale, or the sum changes. Goods are counted by stacks, one for
  // each, and every open sale adds one.
  const all = () => ({
    jade:
      sum(traders.map((trader) => role(trader).fjade)) +
      sum(traders.flatMap((trader) => letters(trader).map(({ tid, count }) => (tid === JADE ? count : 0)))) +
      sum(sales().map(({ curruser, currprice }) => (curruser ? currprice : 0))),
    pieces:
      sum(traders.flatMap((trader) => stacksOf(trader, Bag.MAIN).map(({ tid }) => Number(tid === piece)))) +
      sales().length,
  });
  // Nobody but the traders pays such prices.
  const dear = () => onePrice * (2 + rolls.index(3));
  const deeds: ((trader: Player) => unknown[])[] = [
    (trader) => {
      const own = pick(stacksOf(trader, Bag.MAIN).filter(({ tid }) => tid === piece));
      const lowest = dear();
      // With `onePrice` 100 and a roll of 1, `lowest` is 300 and the last value 600.
      return [Market.sendVendueData, MarketOp.SELL, own?.id, lowest, 2 * lowest];
    },
    () => [Market.sendVendueData, MarketOp.BID, pick(sales())?.id, dear() + rolls.index(onePrice)],
    () => [Market.sendVendueData, MarketOp.BUY, pick(sales())?.id],
    () => [Market.sendVendueData, MarketOp.TAKE_BACK, pick(sales())?.id],
    (trader) => [Letters.receiveEmailAnnex, MailOp.CLAIM, pick(mailBook(trader).mails)?.eid],
  ];

  const before = all();
  const seen = new Set<string>();
  for (let turn = 0; turn < 1500; turn++) {
    // The message is encoded once, before its senders are drawn. Both therefore name the same
    // sale, stack or letter, even when the first sender's deed has already used it up.
    const message = encode(pick(deeds)(pick(traders)));
    // A second tap, and somebody else with the same wish.
    for (const trader of [pick(traders), pick(traders)]) doors.get(trader)!.receive(message);
    // Now and then three hours pass at once, so that timers due by then fire between the deeds.
    if (rolls.chance(3)) vi.advanceTimersByTime(3 * 3600_000);
    // One digit for each sale, 1 where somebody has bid: `010` is three sales with a bid on the
    // second.
    seen.add(
      sales()
        .map(({ curruser }) => Number(!!curruser))
        .join(''),
    );
    if (turn % 10 === 0) expect(all()).toEqual(before);
  }
  expect(all()).toEqual(before);
  // Sums also hold when every request is refused. More than 20 different pictures of the market
  // show that trade really took place.
  expect(seen.size).toBeGreaterThan(20);
  game.stop();
});
