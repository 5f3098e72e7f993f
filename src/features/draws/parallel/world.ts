/*
 * Runs both lotteries and the ranking of the moon on the server. `lottery` builds each of them
 * from its prizes and prices, and gives it a stock of great prizes that all players of a realm
 * share. A request finds its lottery by the bag, and the draw book then asks for price and prizes
 * and reports back what was taken and won. A draw that succeeds also counts for the ranking, if
 * the lottery has one. At login and on a new day the ranking is settled and the stocks are told.
 */
import type { Activity } from '#activities/Activity';
import { amountsOf } from '#core/goods/enough';
import { Incoming, Outgoing } from '#core/tables/messages';
import { RankType } from '#core/tables/RankType';
import { StaticData as Known } from '#core/tables/StaticData';
import { ActivityBook, activityBook, type BookOptions } from '#server/core/activityBook';
import { contest, placeBags } from '#server/core/contest';
import { type DrawBook, drawBook, type Prize } from '#server/core/drawBook';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { fairyLottery, fairyRank, parallelLottery } from './activities.ts';
import { letter } from './notices.ts';

const { TID_GOODS_1, TID_GOODS_2, TID_STAR_1, ENCHANT_STONE, EUQIP_EVO, TID_GOLD_ID, TID_JADE_ID } = Known;

/** Great prizes that a realm has in each run, by the names of the activities. */
const stocks = slice('greatPrizes', () => ({}) as Record<string, { run: number; left: number }>);

interface Lottery extends Omit<BookOptions, 'bags' | 'p4'> {
  /** The last one is the great prize, and there are so many of it. */
  prizes: readonly Prize[];
  great: number;
  /** What one draw costs, and what ten do. */
  prices: readonly [one: string, ten: string];
  /**
   * Each lottery words its own messages, as the client expects the moon's and the gate's in
   * different shapes.
   */
  tellLeft: (player: Player, book: ActivityBook, left: number) => void;
  won: (player: Player, book: ActivityBook, places: readonly number[]) => void;
  /** So many draws bring the great prize in any case. */
  fill?: number;
  /**
   * Called after a draw that went through, with the number of draws.
   */
  drawn?: (player: Player, count: number) => void;
}

interface Stall {
  book: ActivityBook;
  draws: DrawBook;
  tell: (player: Player) => void;
  drawn?: (player: Player, count: number) => void;
}

/** A lottery with a great prize of which there are few. */
function lottery(row: Activity, { prizes, great, prices, fill, ...options }: Lottery): Stall {
  // What is left after taking out the callbacks goes to the activity book as it is.
  const { tellLeft, won, drawn, ...definition } = options;
  // The great prize is known by its place alone, so it has to stay at the end of the list.
  const last = prizes.length - 1;
  const book: ActivityBook = activityBook(row, {
    ...definition,
    p4: prices.join(','),
    ...(fill && {
      // Shows the player how far the moon is filled and what a full one takes; the client's bar is
      // drawn from these two.
      own: (_player, { act }) => ({ p1: act.p1 ?? 0, p5: fill }),
      // What was filled stays: it was paid for.
      keeps: ({ p1 = 0 }) => ({ p1 }),
    }),
    bags: prizes.map(({ goods }) => ({ goods, cost: prices[0], times: Number.POSITIVE_INFINITY })),
    // They are drawn, never claimed.
    claim: ({ player }) => player.notice('s4'),
  });

  // Finds the realm's stock for the present run, which is told by its end. When the run differs
  // from the stored one, the entry is replaced and starts again with `great` prizes.
  function stock(player: Player) {
    const all = stocks(player.realm);
    const run = player.game.calendar.run(book.name, player.opened).end;
    if (all[book.name]?.run !== run) all[book.name] = { run, left: great };
    return all[book.name];
  }

  const tell = (player: Player) => tellLeft(player, book, stock(player).left);
  const draws = drawBook({
    name: book.name,
    // The great prize goes to the draw book with its present stock, the others as they are.
    prizes: (player) =>
      prizes.map((prize, place) => (place === last ? { ...prize, left: stock(player).left } : prize)),
    price: (_player, count) => prices[count === 10 ? 1 : 0],
    // Names the place that this draw must bring. With a fill of 60, 50 filled and ten drawn make
    // 60, so the great prize is sure; from 49 it is left to luck. An empty stock or a lottery
    // without `fill` makes nothing sure.
    sure: (player, count) => {
      const filled = (book.state(player).act.p1 ?? 0) + count;
      return fill && filled >= fill && stock(player).left > 0 ? last : undefined;
    },
    taken: (player, places) => {
      const found = places.filter((place) => place === last).length;
      stock(player).left -= found;
      if (fill)
        book.change(player, ({ act }) => {
          // With the great prize, 55 and ten draws leave 5, while a lucky find at 30 leaves 0.
          // Without it the moon stays at 60 at most, which happens when the stock is empty.
          const filled = (act.p1 ?? 0) + places.length;
          // What ten draws bring beyond the full moon begins the next one.
          act.p1 = found ? Math.max(filled - fill, 0) : Math.min(filled, fill);
        });
      // The stock belongs to the whole realm, so everybody online there hears of the new count.
      if (found) for (const one of player.game.players.online(player.realm.id)) tell(one);
    },
    won: (player, places) => won(player, book, places),
  });
  return { book, draws, tell, drawn };
}

const { FunnyMsgProxy: Funny, PracticeFairyMsgProxy: Fairy } = Incoming;

/** The counter that tells of the great prizes between the worlds. */
const GREAT_LEFT = 20141;

/**
 * Draws speak of places and the client of bag ids. This works because the bags are made in the
 * order of the prizes.
 */
const bagOf = (player: Player, book: ActivityBook, place: number) => book.record(player).bagList[place];

// The moon of the fairies, and who has filled it most

const MOON = { days: 4, every: 7, first: 5 };
/**
 * The bags of the ranking and the contest are both built from this number.
 */
const PLACES = 20;

/**
 * The first place brings 600 jade and 4 stones, the third 480 and 2, the tenth 60 and 1. All
 * places after it get the same as the tenth.
 */
const prizeOf = (place: number) =>
  `${TID_JADE_ID},${place > 10 ? 60 : 660 - 60 * place}|${TID_STAR_1},${place > 3 ? 1 : 5 - place}`;
/** The draws that a place asks for. */
const needOf = (place: number) => 10 * (PLACES + 1 - place);

/**
 * Runs on the same days as the lottery, and its bags carry prizes and needs to the client's
 * ranking.
 */
const rankBook = activityBook(fairyRank, {
  name: 'fairies',
  runs: MOON,
  describe: 'fairy_moon_ranks',
  bags: placeBags(PLACES, prizeOf, needOf),
});

/**
 * It counts draws, not jade: the first place needs 200 of them, the twentieth 10.
 */
const gazers = contest({
  name: 'fairyMoon',
  book: rankBook,
  places: PLACES,
  prize: prizeOf,
  need: needOf,
  letter,
});

/**
 * Fourteen prizes and the great one, as many as the ring has places. The great one weighs 0.3
 * against 133 for the others together, so mostly the filled moon brings it. Ten draws cost 540
 * instead of 600.
 */
const moon = lottery(fairyLottery, {
  name: 'fairies',
  runs: MOON,
  describe: 'fairy_moon',
  detail: 'fairy_moon_full',
  backbanner: 'moon',
  fill: 60,
  great: 8,
  prices: [`${TID_JADE_ID},60`, `${TID_JADE_ID},540`],
  prizes: [
    { goods: `${Known.IMM_43},3`, weight: 12 },
    { goods: `${TID_GOODS_2},15`, weight: 14 },
    { goods: `${ENCHANT_STONE},1`, weight: 8 },
    { goods: `${Known.IMM_47},3`, weight: 12 },
    { goods: `${TID_GOLD_ID},15000`, weight: 12 },
    { goods: `${TID_STAR_1},1`, weight: 4 },
    { goods: `${Known.IMM_41},2`, weight: 10 },
    { goods: `${TID_GOODS_1},8`, weight: 12 },
    { goods: `${EUQIP_EVO},1`, weight: 3 },
    { goods: `${Known.IMM_45},2`, weight: 10 },
    { goods: `${Known.JI_STORE},4`, weight: 10 },
    { goods: `${Known.TID_FASHION_ID},4`, weight: 10 },
    { goods: `${Known.TID_TALISMAN_SOUL},1`, weight: 6 },
    { goods: `${Known.TID_MOUNT},4`, weight: 10 },
    { goods: '390304601,1', weight: 0.3, great: true },
  ],
  // Stock and win go out under the same message with different fields, and the client tells them
  // apart by which are there.
  tellLeft: (player, _book, greatAward) => player.send(Fairy.practiceFairyBig, { greatAward }),
  won: (player, book, places) =>
    player.send(Fairy.practiceFairyBig, {
      bagList: places.map((place) => bagOf(player, book, place).id),
      luck: book.state(player).act.p1 ?? 0,
    }),
  drawn: gazers.earn,
});

// The gate between two worlds

const POINTS = Known.TIPS_GOODS_102401601;

/**
 * Has no `fill`, so the great prize comes by weight alone, 0.6 against 126 for the rest. Its
 * thirteen prizes match the places of the gate's ring.
 */
const gate = lottery(parallelLottery, {
  name: 'worlds',
  runs: { days: 5, every: 7, first: 2, shown: 1 },
  p3: 5,
  sort: 2,
  describe: 'parallel_gate',
  detail: 'parallel_gate_rules',
  backbanner: 'mirror',
  great: 5,
  prices: [`${POINTS},30`, `${POINTS},280`],
  prizes: [
    { goods: `${TID_GOODS_2},10`, weight: 14 },
    { goods: `${Known.IMM_43},1`, weight: 12 },
    { goods: `${TID_GOLD_ID},8000`, weight: 14 },
    { goods: `${Known.ZHU_STORE},5`, weight: 12 },
    { goods: `${ENCHANT_STONE},1`, weight: 4 },
    { goods: `${TID_GOODS_1},4`, weight: 12 },
    { goods: `${TID_GOODS_2},12`, weight: 12 },
    { goods: `${Known.IMM_47},1`, weight: 12 },
    { goods: `${Known.TID_HORN_ID},2`, weight: 10 },
    { goods: `${Known.TID_FASHION_ID},2`, weight: 10 },
    { goods: `${Known.TID_GOODS_19},1`, weight: 4 },
    { goods: `${Known.TID_MOUNT},2`, weight: 10 },
    { goods: `${EUQIP_EVO},5`, weight: 0.6, great: true },
  ],
  // The client looks the count up under the activity's id and the id of the great prize's bag. The
  // 12 is that bag's place and moves with the length of the list.
  tellLeft: (player, book, left) =>
    player.send(Funny.goldBeanCode, {
      type: GREAT_LEFT,
      [`remainCount_${book.id}`]: { [bagOf(player, book, 12).id]: left },
    }),
  // Sends the goods themselves, the first amount of each won bag.
  won: (player, book, places) =>
    player.send(Funny.parallelWon, {
      bagList: places.map((place) => amountsOf(book.bags(player)[place].goods)[0]),
    }),
});

const stalls = [moon, gate];

/**
 * The ranking is settled first, without asking whether a lottery is shown. The stocks are told for
 * those lotteries that the player can see.
 */
function begin(player: Player): void {
  gazers.settle(player);
  for (const { book, tell } of stalls) if (book.isShown(player)) tell(player);
}

export default defineWorld({
  activities: [rankBook, ...stalls.map(({ book }) => book)],
  newDay: begin,
  login: { counters: begin },
  rankings: { [RankType.FAIRY_JADE_POOL]: gazers.ranking },
  requests: {
    [Outgoing.FunnyMsgProxy.sendPracticeFairy]: (player, times, bag) => {
      // Ten means ten draws, and any other number means one.
      const count = whole(times) === 10 ? 10 : 1;
      // The bag's id tells which of the two lotteries is meant.
      const found = ActivityBook.of(
        stalls.map(({ book }) => book),
        whole(bag),
      );
      const stall = stalls.find(({ book }) => book === found?.book);
      // An unknown bag finds no stall and gets the same notice as a lottery that is not running.
      // `drawn` waits for a successful draw, so a failed one earns nothing in the ranking.
      if (!stall?.book.isRunning(player)) player.notice('s4');
      else if (stall.draws.draw(player, count)) stall.drawn?.(player, count);
    },
  },
});
