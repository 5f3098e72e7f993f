/*
 * Runs the willow on the server. A claim on `book` either keeps a wish or draws; `drawBook` picks
 * places among `prizes`, notes them in the state and sends what was won. Only a draw that succeeds
 * counts for `steps` and for the `race`. All four books share `runs`, so ribbons, rewards and
 * ranks come and go with the willow. Place 0 is the wish throughout: in the bags, the prizes and
 * the rule for a sure win.
 */
import { amountsOf } from '#core/goods/enough';
import { Incoming } from '#core/tables/messages';
import { StaticData as Known } from '#core/tables/StaticData';
import { type ActivityBook, activityBook } from '#server/core/activityBook';
import { bossFinds } from '#server/core/bossFinds';
import { contest, placeBags } from '#server/core/contest';
import { drawBook, type Prize } from '#server/core/drawBook';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { record, whole } from '#server/values';
import { Op, willow, willowPacks, willowRank, willowSteps, YOKA_RANK } from './activities.ts';
import { letter } from './notices.ts';
import { others, RIBBON, wishes } from './sample.ts';

const TICKET = RIBBON.tid;
const runs = { days: 5, every: 14, first: 3, shown: 1 };
/**
 * These are the counts behind the two buttons of the page; `claim` refuses others.
 */
const COUNTS = [1, 10];
const PLACES = 20;
/** One of so many draws brings the wish, and that many at the latest. */
const RARE = 40;
const SURE = 60;
/**
 * The other weights add up to 102, so the wish gets 102 / 39, about 2.62. Of the whole, about
 * 104.62, that is one in 40, and it stays so when the others change.
 */
const SHARE = others.reduce((sum, [, weight]) => sum + weight, 0) / (RARE - 1);

const wishOf = (player: Player) => {
  const wish = book.state(player).act.p3;
  // Without a valid wish the first one stands in, so there is a prize at place 0 in any case.
  return wishes.find(({ tid }) => tid === wish) ?? wishes[0];
};

const prizes = (player: Player): Prize[] => [
  { goods: wishOf(player), weight: SHARE, great: true },
  ...others.map(([goods, weight]) => ({ goods, weight })),
];

/** `act`: p1 draws, p2 draws since the last wish came true, p3 the wish. */
const book: ActivityBook = activityBook(willow, {
  name: 'willow',
  runs,
  sort: 1,
  describe: 'yoka_entry',
  backname: 'yoka_title',
  detail: 'yoka_rules',
  backbanner: 'lantern',
  p1: TICKET,
  p4: wishes.map(({ tid }) => tid).join(),
  bags: [wishes[0], ...others.map(([goods]) => goods)].map((goods, place) => ({
    goods,
    // Of each wish so much.
    ...(!place && { conditions: wishes.map(({ count }) => ({ value: count })) }),
    cost: `${TICKET},1`,
    times: Number.POSITIVE_INFINITY,
  })),
  // A wish must be on the list, and a draw needs an allowed count and a wish made before. What
  // fails these tests ends in a notice. `draws`, `steps` and `race` are declared further down,
  // which works because this runs only later.
  claim: ({ player, options }) => {
    const { op, count, itemId } = record(options ?? {});
    const times = whole(count ?? 0);
    if (!book.isRunning(player)) player.notice('s4');
    else if (op === Op.WISH && wishes.some(({ tid }) => tid === itemId))
      book.change(player, ({ act }) => {
        act.p3 = whole(itemId);
      });
    else if (op !== Op.DRAW || !COUNTS.includes(times) || !book.state(player).act.p3) player.notice('yoka8');
    else if (draws.draw(player, times)) {
      steps.earn(player, times);
      race.earn(player, times);
    }
  },
});

const draws = drawBook({
  name: 'willow',
  prizes,
  price: (_player, count) => `${TICKET},${count}`,
  // Gives place 0 once this draw would reach `SURE`: after 59 misses a single draw is sure, after
  // 50 a draw of ten. Below that chance decides alone.
  sure: (player, count) => ((book.state(player).act.p2 ?? 0) + count >= SURE ? 0 : undefined),
  taken: (player, places) =>
    book.change(player, ({ act }) => {
      act.p1 = (act.p1 ?? 0) + places.length;
      // One wish among ten draws sets the count back to 0, even if misses came after it.
      act.p2 = places.includes(0) ? 0 : (act.p2 ?? 0) + places.length;
    }),
  won: (player, places) => {
    const all = prizes(player);
    // Prizes are sent in the order of their places, each as its first amount.
    const won = places.map((place) => amountsOf(all[place].goods)[0]);
    player.send(Incoming.LuckyEggsMsgProxy.yokaLucky, won);
  },
});

const { TID_STAR_1, ENCHANT_STONE, EUQIP_EVO, TID_GOODS_2, TID_JADE_ID } = Known;

const gifts: readonly (readonly [need: number, goods: string])[] = [
  [1, `${TICKET},1`],
  [10, `${TICKET},2|${TID_GOODS_2},20`],
  [30, `${TICKET},4|${ENCHANT_STONE},5`],
  [80, `${TICKET},8|${TID_STAR_1},3`],
  [200, `${TICKET},15|${EUQIP_EVO},10`],
];

const steps = activityBook(willowSteps, {
  name: 'willowSteps',
  runs,
  describe: 'yoka_steps',
  bags: gifts.map(([need, goods]) => ({ need, goods, conditions: [{ value: need, p1: need }] })),
});

/**
 * Place 1 gets 600 and 4, place 3 gets 480 and 2, place 10 gets 60 and 1. From place 11 on both
 * stay at their lowest, as the falling terms would reach 0 and less.
 */
const prizeOf = (place: number) =>
  `${TID_JADE_ID},${place > 10 ? 60 : 660 - 60 * place}|${TID_STAR_1},${place > 3 ? 1 : 5 - place}`;
/**
 * The first place asks for 200 draws, the last for 10.
 */
const needOf = (place: number) => 10 * (PLACES + 1 - place);

const rankBook = activityBook(willowRank, {
  name: 'willowRank',
  runs,
  sort: 2,
  describe: 'yoka_rank',
  backbanner: 'laurels-trophy',
  bags: placeBags(PLACES, prizeOf, needOf),
});

const race = contest({
  name: 'willow',
  book: rankBook,
  places: PLACES,
  prize: prizeOf,
  need: needOf,
  letter,
});

const packs = activityBook(willowPacks, {
  name: 'willowPacks',
  runs,
  sort: 3,
  describe: 'yoka_packs',
  backbanner: 'purse',
  bags: [
    { goods: `${TICKET},12|${TID_GOODS_2},30`, p4: 'yoka_few' as const, price: 6, worth: 3, times: 5 },
    { goods: `${TICKET},65|${TID_STAR_1},3`, p4: 'yoka_many' as const, price: 30, worth: 4, times: 5 },
    { goods: `${TICKET},220|${TID_STAR_1},12`, p4: 'yoka_all' as const, price: 98, worth: 5, times: 3 },
  ].map(({ worth, ...pack }) => ({ ...pack, conditions: [{ value: pack.price, p2: worth }] })),
});

/** Of so many bosses one wears a ribbon. */
const BOSSES = 3;

/**
 * Ranks are settled on a new day and at login as well, both through the same `race.settle`.
 */
export default defineWorld({
  activities: [book, rankBook, packs, steps],
  newDay: race.settle,
  login: { counters: race.settle },
  rankings: { [YOKA_RANK]: race.ranking },
  deeds: bossFinds({
    name: 'willowRibbons',
    every: BOSSES,
    goods: `${TICKET},1`,
    // Asked anew for the player each time, so bosses bring ribbons only while the willow runs, not
    // on the extra day it is shown.
    isOn: (player) => book.isRunning(player),
  }),
});
