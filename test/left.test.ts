/*
 * Checks on a bare GameServer, over connections that drop what is sent, what players still get for
 * deeds done before time passed. For the table of cases, mailedAfter creates a role, has it do
 * something, lets days go by while it is away and adds up the goods of the new mails; a second run
 * without the deed shows what comes in any case. The other two tests drive the server by hand, as
 * there the order of deeds, departures and returns matters.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { type Amount, amountsOf } from '#core/goods/enough';
import { DAY_SECONDS } from '#core/time/dayStart';
import { letter as huntLetter } from '#features/family/hunt/sample';
import { shipSlice } from '#features/family/ship/sample/fleet';
import { Letter as shipLetter } from '#features/family/ship/sample/templates';
import { Office } from '#features/family/state/protocol';
import { admit, contribute, familyOf, kin, release } from '#features/family/state/sample/families';
import { Letter } from '#features/family/state/sample/letter';
import { disciple } from '#features/sect/state/sample/sects';
import { tower } from '#features/wars/league/rules';
import { treasureGoods } from '#features/wars/league/sample';
import { climbOf, towerOf } from '#features/wars/league/sample/climb';
import { ChargeSubject } from '#platform/game/chargeOrder';
import { type ActivityBook, booksOf } from '#server/core/activityBook';
import { Deed, deed } from '#server/core/deed';
import { mailBook } from '#server/core/mailBook';
import { GameServer } from '#server/GameServer';
import type { Player } from '#server/Player';
import type { StartAs } from '#server/startAs';

beforeEach(() => {
  // Time starts at noon in UTC+8, so results don't depend on the hour at which the tests run.
  vi.useFakeTimers({ now: new Date('2027-03-01T12:00:00+08:00') });
});
afterEach(() => {
  vi.useRealTimers();
});

/** Buys for real money, as an order that was paid. */
function buy(player: Player, subject: number): void {
  // The first table of sales that knows the subject delivers. If none does, nothing is delivered
  // and no error is raised; the case then fails by its count.
  const sale = player.game.contributions('sales').find((sales) => sales[subject])?.[subject];
  player.game.turns.run('an order', () => sale?.deliver(player, 0, 0));
}
/** What comes by mail to somebody who isn't seen for some days. */
function mailedAfter(days: number, startAs: StartAs, reach: (player: Player) => void): Amount[] {
  // Each call has a server of its own, so the run with the deed and the run without it share no
  // mails.
  const game = new GameServer();
  const player = game.createRole(1, 'Wanderer', 1, startAs);
  const enter = () => game.connect(game.players.issueKey(player), { send: () => {}, close: () => {} });
  enter();
  game.turns.run('a deed', () => reach(player));
  // Counted after the deed, so mails from the start or from the deed itself are left out: with 3
  // known, the slice begins at the fourth. This relies on new mails being appended.
  const known = mailBook(player).mails.length;
  game.left(player);
  game.moveBy(days * DAY_SECONDS * 1000);
  // Entering comes before the mails are read, so what is settled only on the player's return
  // counts as well.
  enter();
  game.stop();
  return amountsOf(
    mailBook(player)
      .mails.slice(known)
      .flatMap(({ goods }) => goods),
  );
}

/**
 * The deed in reach is done while the player is connected, before the days pass. The count in
 * goods is the exact surplus over a run without the deed, not the total.
 */
interface Case {
  what: string;
  startAs: StartAs;
  reach: (player: Player) => void;
  days: number;
  /** One of the goods that come besides what comes in any case. */
  goods: Amount;
}

it.each<Case>([
  {
    what: 'each day of a week card',
    startAs: { day: 3 },
    reach: (player) => buy(player, ChargeSubject.TIME_CARD),
    days: 10,
    goods: { tid: 101201601, count: 280 },
  },
  {
    what: 'the weekly rewards of the altar',
    startAs: { day: 7, chapter: 100, family: 1 },
    reach: (player) => {
      kin(player).week = 5000;
    },
    days: 1,
    goods: { tid: 313201601, count: 20 },
  },
  {
    what: 'the weekly rewards of the war ship, after weeks',
    startAs: { day: 14, chapter: 100, family: 1 },
    reach: (player) => {
      shipSlice(player).week = 5000;
    },
    days: 21,
    goods: { tid: 104001601, count: 150 },
  },
  {
    what: 'boxes of the day in the sect',
    startAs: { day: 14, chapter: 100, sect: 1 },
    reach: (player) => {
      disciple(player).score = 5000;
    },
    days: 2,
    goods: { tid: 100101401, count: 150_000 },
  },
  {
    what: 'floors of the tower',
    startAs: { day: 14, chapter: 300 },
    reach: (player) => {
      climbOf(player).own.storey = -10;
    },
    days: 1,
    goods: { tid: 100101401, count: 8000 },
  },
  {
    what: 'the treasure at the top of the tower, whose last floors others have cleared',
    startAs: { day: 14, chapter: 300 },
    reach: (player) => {
      // The tower stands one beyond its last storey and the player's own climb one below it, so he
      // is two behind.
      towerOf(player).storey = tower.storeys + 1;
      climbOf(player).own.storey = tower.storeys - 1;
    },
    days: 1,
    goods: amountsOf(treasureGoods(3))[0],
  },
])('sends $what', ({ startAs, reach, days, goods }) => {
  // Goods that didn't come count as zero, so a case may name some that the usual mails lack.
  const countIn = (came: Amount[]) => came.find(({ tid }) => tid === goods.tid)?.count ?? 0;
  // The same days with a deed that does nothing. If 50 come anyway and 330 with the deed, the
  // difference is 280.
  const usual = countIn(mailedAfter(days, startAs, () => {}));
  expect(countIn(mailedAfter(days, startAs, reach)) - usual).toBe(goods.count);
});

it('offers for hours what a deed has opened, also beyond midnight', () => {
  vi.setSystemTime(new Date('2027-03-01T23:00:00+08:00'));
  const game = new GameServer();
  const player = game.createRole(1, 'Wanderer', 1, { day: 9 });
  const offer = booksOf(game).find(({ name }) => name === 'direct_victor') as ActivityBook;
  const isOffered = () => !!offer.priceOf(player, 0) && offer.state(player).act.p3 === 1;
  // The steps add up: the offer is asked for at 23:00, at 0:30 and at 2:30, so it must outlast an
  // hour and a half but not three and a half.
  const hours = [0, 1.5, 2].map((more) => {
    game.moveBy(more * 3600_000);
    // Done in the first round alone, where the step is 0, and before the first question.
    if (!more) deed(player, Deed.CHAPTER_BOSS);
    return isOffered();
  });
  expect(hours).toEqual([true, true, false]);
  game.stop();
});

it('pays a family member for his last week, also when he was away and has been sent away since', () => {
  const game = new GameServer();
  const enter = (player: Player) =>
    game.connect(game.players.issueKey(player), { send: () => {}, close: () => {} });
  const [leader, member] = ['Leader', 'Member'].map((name) =>
    game.createRole(1, name, 1, { day: 6, chapter: 60, family: Office.LEADER }),
  );
  enter(leader);
  enter(member);
  const own = familyOf(leader)!;
  // The member has to leave the family he started with before the leader can take him into his
  // own.
  release(member, familyOf(member)!, member.id);
  admit(leader, own, member.id);
  contribute(member, 50);
  game.left(member);
  game.left(leader);
  game.moveBy(3 * DAY_SECONDS * 1000);
  enter(leader);
  // The leader returns first and sends the member away while he is still absent; the member's own
  // return comes after that.
  release(leader, own, member.id);
  enter(member);
  game.stop();
  const mails = mailBook(member).mails.map(({ title }) => Number(title));
  // Other mails may lie among these three, in any order.
  expect(mails).toEqual(expect.arrayContaining([Letter.WEEK, shipLetter.WEEK, huntLetter.title]));
});
