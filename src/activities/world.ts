import { ActivityBook, booksOf, endRuns } from '#server/core/activityBook';
import { Deed } from '#server/core/deed';
import { role } from '#server/core/records';
import { defineWorld, slice } from '#server/defineWorld';
import type { GameServer } from '#server/GameServer';
import type { Player } from '#server/Player';
import { BadRequest, whole } from '#server/values';
import { onceFor } from '../core/onceFor.ts';
import { Incoming, Outgoing } from '../core/tables/messages.ts';
import { ChargeSubject } from '../platform/game/chargeOrder.ts';

declare module '#server/defineWorld' {
  interface WorldFeature {
    /** Takes request 86 where it names something else than the bag of an activity. Answers whether it was meant. */
    operation?: (player: Player, ...values: unknown[]) => boolean;
  }
}

const In = Incoming.FunnyMsgProxy;
const Out = Outgoing.FunnyMsgProxy;
const MOST_AT_ONCE = 999;

const reminders = slice('reminders', () => ({ off: {} as Record<number, 0 | 1> }));

function claim(player: Player, bag: unknown, count?: unknown, options?: unknown): void {
  const found = ActivityBook.of(booksOf(player.game), whole(bag));
  // Some senders have a flag in the place of the count, and 0 there means once.
  if (found) found.book.claim(player, found.place, whole(count, 0, MOST_AT_ONCE) || 1, options);
  else player.notice('public035');
}

/** Ways to name the bag that a player claims, draws from or buys with the game's money. */
const claims = [
  Out.sendReceiveReward,
  Out.sendWorkFunny,
  Out.sendActivePackage,
  Out.sendbuySoaringReward,
  Out.sendGetPeakPrivilege,
  Out.sendMouseBless,
  Outgoing.PlayerMsgProxy.sendGetActReward,
];

/** The books that count a deed, by its kind: few of many, and there are deeds all the time. */
const counters = onceFor((game: GameServer) => {
  const byKind = new Map<number, ActivityBook[]>();
  for (const book of booksOf(game)) {
    const { counts = [] } = book.options;
    // Whoever counts bosses counts those of the chapters, too.
    const kinds = counts.includes(Deed.BOSS) ? [...counts, Deed.CHAPTER_BOSS] : counts;
    for (const kind of new Set(kinds)) byKind.set(kind, [...(byKind.get(kind) ?? []), book]);
  }
  return byKind;
});

/** Tells all that is on show now. The client forgets what isn't among it. */
function tellActivities(player: Player): void {
  const shown = booksOf(player.game).filter((book) => book.isShown(player));
  player.send(In.funnyTemp, {
    index: 0,
    secs: player.game.clock.second(),
    allAct: shown.map((book) => book.record(player)),
  });
}

const GLANCE = 10 * 60_000;

export default defineWorld({
  windows: (game) => Object.fromEntries(booksOf(game).map(({ name, window }) => [name, window])),

  login: {
    activities: tellActivities,
    counters: (player) => {
      const { off } = reminders(player);
      if (Object.keys(off).length) player.send(In.hookInfo, off);
    },
  },

  dayEnds: endRuns,
  newDay: tellActivities,

  /** What all bring on together grows all day. Who can claim something by that needn't open the page to learn it. */
  setup: (game) => {
    game.clock.everySeen(GLANCE, () => {
      const shared = booksOf(game).filter(({ options }) => options.asked);
      for (const player of game.players.online()) for (const book of shared) book.ask(player);
    });
  },

  requests: {
    ...Object.fromEntries(claims.map((id) => [id, claim])),
    [Out.sendOptionalGemSel]: (player, bag, options) => claim(player, bag, 1, options),
    // The bag stands in one of two places, with its options behind it.
    [Out.message86]: (player, ...values) => {
      if (player.game.contributions('operation').some((take) => take(player, ...values))) return;
      const [, bag, count, other, options] = values;
      claim(player, bag || other, count, options);
    },
    [Out.sendFunnyData]: (player, types) => {
      const asked = Array.isArray(types) ? types : [];
      for (const book of booksOf(player.game)) if (asked.includes(book.row.type)) book.ask(player);
    },
    [Out.sendHook]: (player, bag, off) => {
      const { off: known } = reminders(player);
      const { book, place = 0 } = ActivityBook.of(booksOf(player.game), whole(bag)) ?? {};
      if (!book?.bags(player)[place]) throw new BadRequest('there is no such bag');
      const changed = { [whole(bag)]: whole(off, 0, 1) as 0 | 1 };
      Object.assign(known, changed);
      player.send(In.hookInfo, changed);
    },
  },

  /** A role that starts further on has reached half of the bags, and can claim them. It has recharged no more than it has. */
  grown: (player) => {
    for (const book of booksOf(player.game)) {
      const { counts } = book.options;
      const bags = book.bags(player);
      const need = bags[Math.floor(bags.length / 2)]?.need ?? 0;
      const most = counts?.includes(Deed.CHARGE) ? role(player).charge : need;
      if (counts) book.earn(player, Math.min(need, most));
    }
  },

  deeds: (player, kind, count) => {
    for (const book of counters(player.game).get(kind) ?? []) book.earn(player, count);
  },

  sales: {
    [ChargeSubject.BAG]: {
      name: 'Event pack',
      price: (player, id) => {
        const found = ActivityBook.of(booksOf(player.game), Number(id));
        return found?.book.priceOf(player, found.place);
      },
      // Whoever has paid gets it, though the activity may have ended meanwhile.
      deliver: (player, id) => {
        const { book, place } = ActivityBook.of(booksOf(player.game), Number(id)) ?? {};
        const bag = place === undefined ? undefined : book?.bags(player)[place];
        if (bag && place !== undefined) book?.take({ player, bag, place, count: 1, paid: true });
      },
    },
  },
});
