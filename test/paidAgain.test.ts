/*
 * Checks that a paid order still brings the player something when its pack has run out or its
 * event is over. For each given day a server and a role are made, and the packs with a price are
 * gathered while they are on sale. Then the packs are bought up or the days pass, and one more
 * payment per pack is delivered. Packs that left the player unchanged are written down by name,
 * and that list has to be empty.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { DAY_SECONDS } from '#core/time/dayStart';
import { ChargeSubject } from '#platform/game/chargeOrder';
import { type ActivityBook, booksOf } from '#server/core/activityBook';
import { stacksOf } from '#server/core/bag';
import { mailBook } from '#server/core/mailBook';
import { role } from '#server/core/records';
import { GameServer } from '#server/GameServer';
import type { Player } from '#server/Player';

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2027-03-01T12:00:00+08:00') });
});
afterEach(() => {
  vi.useRealTimers();
});

interface Case {
  when: string;
  /** Days on which packs are ordered. */
  days: number[];
  /** So many days pass until the payment. */
  late?: number;
}

interface Pack {
  book: ActivityBook;
  place: number;
  price: number;
}

const packsFor = (player: Player): Pack[] =>
  booksOf(player.game).flatMap((book) =>
    book.bags(player).flatMap((_, place) => {
      const price = book.priceOf(player, place);
      return price ? { book, place, price } : [];
    }),
  );

/**
 * Mails are compared by number alone, so goods sent by mail count as something received.
 */
const belongings = (player: Player) =>
  JSON.stringify([stacksOf(player), role(player), mailBook(player).mails.length]);

/** An order that was paid. Answers whether the player has got anything for it. */
function bring(player: Player, { book, place, price }: Pack): boolean {
  const before = belongings(player);
  // Without a seller of bags nothing is delivered, the belongings stay equal and the pack counts
  // as paid in vain.
  const sale = player.game.contributions('sales').find((sales) => sales[ChargeSubject.BAG]);
  player.game.turns.run('an order', () =>
    sale?.[ChargeSubject.BAG].deliver(player, String(book.bagId(place)), price),
  );
  return belongings(player) !== before;
}

function buyUp(player: Player, pack: Pack): void {
  const { book, place } = pack;
  // A bag with unlimited times is left out, as the loop ends only when the price is gone.
  if (book.bags(player)[place].times !== Number.POSITIVE_INFINITY)
    while (book.priceOf(player, place)) bring(player, pack);
}

/** Several orders may be open at once, and a payment can take its time. */
it.each<Case>([
  { when: 'once too often', days: [5, 12, 20] },
  { when: 'after the end', days: [12], late: 6 },
])('brings something for each event pack that is paid for $when', ({ days, late }) => {
  const vain = days.flatMap((day) => {
    const game = new GameServer();
    const player = game.createRole(1, 'Wanderer', 1, { day, chapter: 60 });
    const packs = packsFor(player);
    // Without packs there would be nothing to complain about, and the test would pass having
    // checked nothing.
    expect(packs).not.toEqual([]);
    if (late) game.moveBy(late * DAY_SECONDS * 1000);
    else for (const pack of packs) buyUp(player, pack);
    // Another run of the same event sells it anew.
    const over = late ? packs.filter(({ book }) => !book.isShown(player)) : packs;
    // The payment happens inside the filter, which keeps the packs that brought nothing.
    const found = over.filter((pack) => !bring(player, pack));
    game.stop();
    return found.map(({ book, place }) => `${book.name}, bag ${place}, on day ${day}`);
  });
  expect(vain).toEqual([]);
});
