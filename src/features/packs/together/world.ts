/*
 * Defines the server side of a feast that is paid for in common: a table of free dishes, a market
 * that sells for jade, and baskets with a fixed price. What players bring goes into the contest
 * `guests`, whose scores added up by `totalOf` open the dishes of both table and market. A charge
 * feeds the contest and both books at once, and they are asked again after a delay. The table, the
 * contest and `totalOf` refer to each other, which works because the references inside functions
 * are followed when these are called, not while the module loads.
 */
import { amountsOf } from '#core/goods/enough';
import { StaticData as Known } from '#core/tables/StaticData';
import { type ActivityBook, activityBook, type BagOffer, type Claim } from '#server/core/activityBook';
import { pay } from '#server/core/bag';
import { contest } from '#server/core/contest';
import { Deed } from '#server/core/deed';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { activePackage, groupBuying, togetherGift } from './activities.ts';

const { TID_JADE_ID, TID_GOLD_ID, TID_GOODS_1, TID_GOODS_2, TID_STAR_1, ENCHANT_STONE, EUQIP_EVO } = Known;
const { IMM_43, IMM_47 } = Known;

/**
 * Shared by table, market and baskets, so the three come and go together.
 */
const runs = { days: 5, every: 21, first: 7 };
/**
 * A need beyond any real count: what opens a dish is the common sum, which `claim` compares with
 * the `value` in its conditions.
 */
const NEVER = { need: Number.MAX_SAFE_INTEGER };
/** Milliseconds until what somebody has brought stands in everybody's sum. */
const SUMMED = 6000;
const TAKEN = 'public127';
const ENDED = 's4';

/** What the best of the neighbours has brought when the feast ends. */
const MOST = 800;

/** From how much on it is there, what it looks like, what it gives, and the jade that it costs. */
type Dish = readonly [opensAt: number, name: string, picture: string, goods: string, jade?: number];

/**
 * Turns the short rows into offers. The threshold and the jade price both go into `conditions`,
 * where `termsOf` finds them; a row without a price gets 0, which `claim` takes as free.
 */
const bags = (dishes: readonly Dish[]): BagOffer[] =>
  dishes.map(([value, name, p1, goods, p2 = 0]) => ({
    ...NEVER,
    p1,
    goods,
    p4: `together_${name as 'tea'}`,
    conditions: [{ value, p2 }],
  }));

/**
 * An offer without conditions counts as open from 0 on and free.
 */
const termsOf = ({ conditions: [terms] = [] }: BagOffer) => terms ?? { value: 0 };

/**
 * The order of the tests matters: payment is tried last, so a claim refused because it was taken,
 * the run is over or the sum is too low never reaches `pay`. The cabbage of the market opens at
 * 300 for 60 jade: a sum of 299 ends in 'funny2', while 300 goes on to the payment. `book.take`
 * runs after everything else has passed.
 */
function claim({ player, bag, place }: Claim, book: ActivityBook): void {
  const { value, p2: count = 0 } = termsOf(bag);
  if (book.state(player).taken[place]) player.notice(TAKEN);
  else if (!book.isRunning(player)) player.notice(ENDED);
  else if (totalOf(player) < value) player.notice('funny2');
  else if (count && !pay(player, { tid: TID_JADE_ID, count })) player.notice('moneyType6');
  else book.take({ player, bag, place, count: 1 });
}

/**
 * Here `p1` carries the common sum, not what the player alone has brought.
 */
const own = (player: Player) => ({ p1: totalOf(player) });
const backname = 'together_title' as const;
const joint = { runs, claim, own, backname };

const table: ActivityBook = activityBook(togetherGift, {
  name: 'together',
  describe: 'together_table',
  backbanner: 'dumplings',
  ...joint,
  bags: bags([
    [300, 'tea', 'tea', `${TID_GOODS_2},15`],
    [1200, 'dumplings', 'dumplings', `${TID_GOLD_ID},20000`],
    [2400, 'peach', 'peach', `${IMM_43},4`],
    [3800, 'honey', 'honey-jar', `${IMM_47},5`],
    [5400, 'mooncake', 'mooncake', `${TID_JADE_ID},80`],
    [7200, 'wine', 'wine-jar', `${TID_STAR_1},3`],
  ]),
  // The dishes that were served in the run and not taken. With a sum of 2500 and the tea taken,
  // dumplings (1200) and peach (2400) are owed, the honey (3800) is not.
  owes: (player) => {
    // The sum is taken for the run of this state, since goods can still be owed when that run is
    // over.
    const run = table.state(player);
    const isLeft = (dish: BagOffer, place: number) =>
      !run.taken[place] && termsOf(dish).value <= totalOf(player, run);
    return table
      .bags(player)
      .filter(isLeft)
      .flatMap(({ goods }) => amountsOf(goods));
  },
});

/**
 * Opens at the same sums as the table, but its goods cost jade, and it has no `owes`.
 */
const market = activityBook(groupBuying, {
  name: 'together_market',
  describe: 'together_market',
  backbanner: 'abacus',
  ...joint,
  bags: bags([
    [300, 'cabbage', 'scrap-cabbage', `${TID_GOODS_2},40`, 60],
    [1200, 'fish', 'scrap-fish-bucket', `${TID_GOODS_1},30`, 90],
    [2400, 'pumpkin', 'scrap-pumpkin', `${ENCHANT_STONE},5`, 120],
    [3800, 'pot', 'scrap-cooking-pot', '500100003,2', 180],
    [5400, 'duck', 'scrap-duck', `${TID_STAR_1},6`, 240],
    [7200, 'rabbit', 'scrap-rabbit', `${EUQIP_EVO},6`, 280],
  ]),
});

const guests = contest({
  name: 'together',
  book: table,
  // With `strength` 0.5 and `share` 0.5 a rival stands at 800 * 0.5 * 0.5 = 200.
  rivals: ({ strength }, share) => MOST * strength * share,
  places: 50,
});

/** What all have brought together, in the run that is on or in another one. */
function totalOf(player: Player, run?: { start: number; end: number }): number {
  // An empty ranking gives 0, so dishes with a threshold stay shut.
  return guests.ranking(player, run).list.reduce((sum, { score }) => sum + score, 0);
}

const cost = (count: number) => ({ tid: TID_JADE_ID, count });

export default defineWorld({
  activities: [
    table,
    market,
    activityBook(activePackage, {
      name: 'together_baskets',
      runs,
      backname,
      describe: 'together_baskets',
      detail: 'together_baskets_desc',
      backbanner: 'gift',
      bags: [
        {
          goods: `${TID_GOODS_2},25|${TID_GOODS_1},15`,
          cost: cost(80),
          times: 3,
          p4: 'together_basket_tools',
          p1: 'hammer',
        },
        {
          goods: `${IMM_43},6|${IMM_47},6`,
          cost: cost(150),
          times: 2,
          p4: 'together_basket_friends',
          p1: 'saddle',
        },
        {
          goods: `${TID_STAR_1},4|500100004,1`,
          cost: cost(260),
          times: 1,
          p4: 'together_basket_stars',
          p1: 'loom',
        },
      ],
    }),
  ],
  deeds: (player, kind, count) => {
    if (kind === Deed.CHARGE) {
      // The contest has to earn as well as the two books, because the dishes open by its scores
      // and not by the count in the books.
      for (const feast of [guests, table, market]) feast.earn(player, count);
      player.game.clock.after(SUMMED, () => {
        for (const feast of [table, market]) feast.askAll(player);
      });
    }
    // Meanwhile others have brought something, too.
    if (kind === Deed.CHAPTER_BOSS) table.ask(player);
  },
});
