/*
 * Runs the server side of a draw event in two stages, with a shop beside it. A claim at place 0
 * spends balls on common prizes until `act.p2` equals BALLS; the next claim draws from the hoard
 * instead and sets `act.p2` to DRAGON. Both draws go through `step`, which also gives a scale and
 * adds to the ranking. The book names the draws, and the draws name the ranking, before those
 * constants are set. That works because they do so inside callbacks that run after the module has
 * loaded.
 */
import { amountsOf, type Cost } from '#core/goods/enough';
import { Incoming } from '#core/tables/messages';
import { StaticData as Known } from '#core/tables/StaticData';
import { activityBook } from '#server/core/activityBook';
import { held } from '#server/core/bag';
import { bossFinds } from '#server/core/bossFinds';
import { contest, placeBags } from '#server/core/contest';
import { drawBook, type Prize } from '#server/core/drawBook';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { BALLS, DRAGON, DRAGON_RANK, dragonShop, hoardDragon, missingBalls } from './activities.ts';
import { letter } from './notices.ts';

const { TID_GOODS_1, TID_GOODS_2, TID_STAR_1, ENCHANT_STONE, EUQIP_EVO, TID_GOLD_ID, TID_JADE_ID } = Known;
const BALL = Known.TID_GOODS_DRAGON;
const SCALE = Known.TID_GOODS_SHOP;

/**
 * The shop spreads these same values and adds one day, so a change here moves both: 4 days for the
 * draws, 5 for the shop.
 */
const runs = { days: 4, every: 14, first: 9 };

/**
 * Draws report a prize by its index in this list. The weights add up to 80, so the first entry
 * holds 16 parts of 80.
 */
const common: Prize[] = [
  { goods: `${TID_GOODS_2},12`, weight: 16 },
  { goods: `${TID_GOLD_ID},10000`, weight: 14 },
  { goods: `${TID_GOODS_1},6`, weight: 14 },
  { goods: `${Known.IMM_41},1`, weight: 12 },
  { goods: `${Known.TID_MOUNT},3`, weight: 10 },
  { goods: `${ENCHANT_STONE},1`, weight: 8 },
  { goods: `${TID_JADE_ID},20`, weight: 6 },
];
/**
 * The weights add up to 32, of which the three great prizes hold 14.
 */
const hoard: Prize[] = [
  { goods: `${TID_STAR_1},6`, weight: 4, great: true },
  { goods: `${EUQIP_EVO},5`, weight: 4, great: true },
  { goods: `${TID_JADE_ID},300`, weight: 6, great: true },
  { goods: `${ENCHANT_STONE},12`, weight: 8 },
  { goods: `${Known.IMM_43},15`, weight: 10 },
];

/**
 * Turns "tid,count" into "tid_count" and joins with commas, which leaves the bar free to part the
 * two lists in `p4`.
 */
const listed = (prizes: readonly Prize[]) =>
  prizes.flatMap(({ goods }) => amountsOf(goods).map(({ tid, count }) => `${tid}_${count}`)).join();

const PLACES = 20;
/** The balls that a place asks for. */
const needOf = (place: number) => 4 * (PLACES + 1 - place);
/**
 * Place 1 brings 600 jade and 50 scales, place 10 brings 60 and 5, and from place 11 on the
 * amounts stay at 60 and 5.
 */
const prizeOf = (place: number): Cost =>
  `${TID_JADE_ID},${place > 10 ? 60 : 660 - 60 * place}|${SCALE},${place > 10 ? 5 : 55 - 5 * place}`;

/** `act.p2` are the balls that are lit. */
const book = activityBook(hoardDragon, {
  name: 'dragon',
  runs,
  describe: 'dragon_title',
  detail: 'dragon_rules',
  p4: `${listed(common)}|${listed(hoard)}`,
  // Lit balls wait for the next run. Whoever has had the dragon begins anew.
  keeps: ({ p2 }) => ({ p2: p2 === DRAGON ? 0 : p2 }),
  bags: [{ cost: `${BALL},1`, times: Number.POSITIVE_INFINITY }, ...placeBags(PLACES, prizeOf, needOf)],
  // Place 0 is the draw itself; other places are refused here, as is a claim outside the run. The
  // count is cut to what is asked, missing and held: asking for 10 with 3 missing and 5 held draws
  // 3. It does not fall below 1, so a player without balls still reaches `balls.draw` with a count
  // of 1.
  claim: ({ player, place, count }) => {
    if (place !== 0 || !book.isRunning(player)) player.notice('public035');
    else if (litOf(player) === BALLS) dragon.draw(player);
    else balls.draw(player, Math.max(1, Math.min(count, missingBalls(litOf(player)), held(player, BALL))));
  },
});

/**
 * Counts a state without `p2` as no ball lit.
 */
const litOf = (player: Player) => book.state(player).act.p2 ?? 0;

/** Both are paid for with balls, told in the same way and counted in the same ranking. */
const step = (name: string, prizes: readonly Prize[], lit: (before: number, count: number) => number) =>
  drawBook({
    name,
    prizes: () => prizes,
    price: (_player, count) => `${BALL},${count}`,
    gift: () => `${SCALE},1`,
    taken: (player, places) => {
      // `lit` gets the old value and the number of draws, and its result replaces `p2`. The
      // ranking counts the draws themselves, so it keeps growing when `p2` starts over.
      book.change(player, ({ act }) => {
        act.p2 = lit(act.p2 ?? 0, places.length);
      });
      race.earn(player, places.length);
    },
    won: (player, places) => {
      // Places are indexes into `prizes`, so this must be the same list that the draw book was
      // given.
      const results = places.flatMap((place) => amountsOf(prizes[place].goods));
      player.send(Incoming.FunnyMsgProxy.dragonInfo, { num: litOf(player), results });
    },
  });

/**
 * After the dragon the marker counts as zero: 3 draws then leave 3 balls lit, not DRAGON + 3.
 */
const balls = step('dragonBalls', common, (before, count) => (before === DRAGON ? 0 : before) + count);
const dragon = step('dragon', hoard, () => DRAGON);

const race = contest({
  name: 'dragon',
  book,
  places: PLACES,
  prize: prizeOf,
  need: needOf,
  letter,
});

/**
 * Runs at login and on each new day. The message carries no `results`, so it tells the lit balls
 * without any prizes.
 */
function begin(player: Player): void {
  race.settle(player);
  if (book.isShown(player)) player.send(Incoming.FunnyMsgProxy.dragonInfo, { num: litOf(player) });
}

/** It is open a day longer: the prizes of the ranking bring scales, too. */
const shop = activityBook(dragonShop, {
  name: 'dragon_shop',
  runs: { ...runs, days: runs.days + 1 },
  describe: 'dragon_title',
  backbanner: 'dragon-orb',
  bags: [
    { goods: `${TID_STAR_1},1`, cost: `${SCALE},10`, times: 5 },
    { goods: `${EUQIP_EVO},1`, cost: `${SCALE},12`, times: 5 },
    { goods: `${ENCHANT_STONE},2`, cost: `${SCALE},5`, times: 10 },
    { goods: `${Known.IMM_43},2`, cost: `${SCALE},4`, times: 20 },
    { goods: `${Known.TID_FASHION_ID},4`, cost: `${SCALE},4`, times: 20 },
    { goods: `${TID_GOODS_2},20`, cost: `${SCALE},3`, times: 20 },
  ],
});

export default defineWorld({
  activities: [book, shop],
  newDay: begin,
  login: { counters: begin },
  rankings: { [DRAGON_RANK]: race.ranking },
  deeds: bossFinds({
    name: 'dragonBalls',
    every: 2,
    goods: `${BALL},1`,
    // Tied to the run of the draws, not to the shop, which stays open a day longer.
    isOn: (player) => book.isRunning(player),
  }),
});
