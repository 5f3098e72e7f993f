/*
 * Runs the server's side of the pyramid: draws, rewards for luck, a ranking, packs of coins and
 * coins from bosses. A draw comes in as a claim on the pyramid's book; once it is paid for, it
 * raises the player's luck and counts towards both the rewards and the ranking. All four books
 * share the same runs, so they open and close together.
 */
import { Incoming } from '#core/tables/messages';
import { StaticData as Known } from '#core/tables/StaticData';
import { activityBook } from '#server/core/activityBook';
import { bossFinds } from '#server/core/bossFinds';
import { contest, placeBags } from '#server/core/contest';
import { drawBook, type Prize, type Win, withLuck } from '#server/core/drawBook';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { LUCK_RANK, luckPacks, luckRank, luckSteps, pyramid } from './activities.ts';
import { letter } from './notices.ts';

const { TID_GOODS_1, TID_GOODS_2, TID_STAR_1, ENCHANT_STONE, EUQIP_EVO, TID_GOLD_ID, TID_JADE_ID } = Known;

/** What the lion takes. */
const COIN = 318601601;
/**
 * The first run starts on day 10, lasts 4 days and comes again every 14.
 */
const runs = { days: 4, every: 14, first: 10, shown: 1 };
/**
 * The same counts as on the view's three buttons.
 */
const COUNTS = [1, 10, 50];
/**
 * Sets the number of bags, the places of the contest and the needs of the ranking alike.
 */
const PLACES = 20;

/** From the top of the pyramid to its foot. The higher, the rarer. */
const prizes: Prize[] = [
  { goods: `${TID_STAR_1},10`, weight: 1, great: true },
  { goods: `${EUQIP_EVO},8`, weight: 2, great: true },
  { goods: `${TID_JADE_ID},500`, weight: 3, great: true },
  { goods: `${ENCHANT_STONE},4`, weight: 8 },
  { goods: `${Known.IMM_43},3`, weight: 12 },
  { goods: `${Known.IMM_47},3`, weight: 12 },
  { goods: `${TID_GOODS_2},20`, weight: 18 },
  { goods: `${TID_GOODS_1},10`, weight: 16 },
  { goods: `${TID_GOLD_ID},18000`, weight: 16 },
  { goods: `${Known.TID_MOUNT},5`, weight: 12 },
];

/**
 * The bags keep the order of the prizes, so a drawn level is also the index of a bag and a place
 * on the board.
 */
const book = activityBook(pyramid, {
  name: 'godluck',
  runs,
  sort: 1,
  describe: 'godluck_title',
  detail: 'godluck_rules',
  backbanner: 'gold-stack',
  p1: COIN,
  bags: prizes.map(({ goods }) => ({ goods, cost: `${COIN},1`, times: Number.POSITIVE_INFINITY })),
  // draws, steps and race are declared further down. They are read only when a claim runs, after
  // the module has loaded.
  claim: ({ player, place, count }) => {
    // Draws are claimed at place 0 alone, whatever is won. Another place, a count such as 5, or a
    // claim outside the run gets a notice and costs nothing.
    if (place !== 0 || !COUNTS.includes(count) || !book.isRunning(player)) player.notice('s4');
    else if (draws.draw(player, count)) {
      book.change(player, ({ act }) => {
        // Luck grows by the count and only after a draw that went through. With 40, ten more draws
        // make 50.
        act.p1 = (act.p1 ?? 0) + count;
      });
      // Rewards and ranking must be told the same count as the luck, or they would drift apart
      // from what the player sees.
      steps.earn(player, count);
      race.earn(player, count);
    }
  },
});

const draws = drawBook({
  name: 'godluck',
  // The weights in the list add up to 100, so the top prize stands at 1 in 100 before luck is
  // taken into account.
  prizes: (player) => withLuck(prizes, book.state(player).act.p1 ?? 0),
  price: (_player, count) => `${COIN},${count}`,
  won: (player, levels) => player.send(Incoming.FunnyMsgProxy.godLuckWon, { levels }),
});

/**
 * The lowest need is 1, so the first draw already brings a coin back.
 */
const steps = activityBook(luckSteps, {
  name: 'godluck_steps',
  runs,
  describe: 'godluck_steps',
  bags: [
    { need: 1, goods: `${COIN},1` },
    { need: 10, goods: `${COIN},2|${TID_GOODS_2},20` },
    { need: 50, goods: `${COIN},5|${ENCHANT_STONE},5` },
    { need: 100, goods: `${COIN},10|${TID_STAR_1},3` },
    { need: 300, goods: `${COIN},20|${EUQIP_EVO},10` },
  ],
});

/**
 * Place 1 gets 600 and 4, place 3 gets 480 and 2, and place 4 gets 420 and 1. The first amount
 * falls to 60 at place 10 and stays there; without the two limits it would reach zero and the
 * second would go below it.
 */
const prizeOf = (place: number) =>
  `${TID_JADE_ID},${place > 10 ? 60 : 660 - 60 * place}|${TID_STAR_1},${place > 3 ? 1 : 5 - place}`;
/** The draws that a place asks for. */
const needOf = (place: number) => 10 * (PLACES + 1 - place);

/**
 * Place 1 asks for 200 draws and place 20 for 10.
 */
const rankBook = activityBook(luckRank, {
  name: 'godluck_rank',
  runs,
  sort: 2,
  describe: 'godluck_rank',
  backbanner: 'laurels-trophy',
  bags: placeBags(PLACES, prizeOf, needOf),
});

/**
 * Takes the same prizes and needs as the book above, so that what is shown and what is awarded
 * agree.
 */
const race = contest({
  name: 'godluck',
  book: rankBook,
  places: PLACES,
  prize: prizeOf,
  need: needOf,
  letter,
});

/**
 * Price and worth go into the first condition, where luckPacks looks for them: the second pack
 * gets a value of 6 and a p1 of 3. The first pack has no price, which makes its value 0.
 */
const packs = activityBook(luckPacks, {
  name: 'godluck_packs',
  runs,
  sort: 3,
  describe: 'godluck_packs',
  backbanner: 'purse',
  bags: [
    { goods: `${COIN},2`, p4: 'godluck_daily' as const },
    { goods: `${COIN},12|${TID_GOODS_2},30`, p4: 'godluck_few' as const, price: 6, worth: 3, times: 5 },
    { goods: `${COIN},65|${TID_STAR_1},3`, p4: 'godluck_many' as const, price: 30, worth: 4, times: 5 },
  ].map(({ worth, ...pack }) => ({ ...pack, conditions: [{ value: pack.price ?? 0, p1: worth }] })),
});

/** Of so many bosses one has a coin in his mouth. */
const BOSSES = 3;

/** Names may have the sign that parts a record. */
const recordOf = ({ name, tid, count }: Win) => [name.replaceAll('_', ' '), tid, count].join('_');

/**
 * Writes the wins into the player's own record, where the view finds them as p5.
 */
function tellRecords(player: Player): void {
  book.change(player, ({ act }) => {
    act.p5 = draws.wins(player).map(recordOf);
  });
}

/**
 * The view asks for its records by the name god_luck_data, and the board for its ranking by
 * LUCK_RANK. Settling hangs on both the new day and the login.
 */
export default defineWorld({
  activities: [book, steps, rankBook, packs],
  newDay: race.settle,
  login: { counters: race.settle },
  screenData: { god_luck_data: tellRecords },
  rankings: { [LUCK_RANK]: race.ranking },
  deeds: bossFinds({
    name: 'lionCoins',
    every: BOSSES,
    goods: `${COIN},1`,
    // Bosses bring coins only while the pyramid can take them.
    isOn: (player) => book.isRunning(player),
  }),
});
