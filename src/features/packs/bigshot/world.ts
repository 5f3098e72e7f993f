/*
 * Runs the server side of the big shots: goods of the day, a daily row of rewards and two
 * rankings, one over a week and one over a month. Goods used up, money recharged and growth are
 * all turned into points, and these pass through `score`, which credits the rewards and then both
 * rankings. The books tell the client what is running, while the contests keep the places. Both
 * rankings are settled at login and at the start of a new day.
 */
import { MasterType } from '#core/tables/MasterType';
import { RankType } from '#core/tables/RankType';
import { StaticData as Known } from '#core/tables/StaticData';
import { activityBook } from '#server/core/activityBook';
import { contest, placeBags } from '#server/core/contest';
import { Deed } from '#server/core/deed';
import { journey } from '#server/core/journey';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { GOODS } from '../../companions/core/sample/companions.ts';
import { exchange, month, treasure, week } from './activities.ts';
import { letters } from './notices.ts';
import { CHARGE_POINTS } from './points.ts';

const { TID_JADE_ID, TID_GOODS_1, TID_GOODS_2, TID_STAR_1, ENCHANT_STONE, EUQIP_EVO } = Known;
const { IMM_41, IMM_43, IMM_45, IMM_47 } = Known;

/** The cannon stands on the market from this day on. */
const FIRST = 9;
const WEEK = 7;
/**
 * Exactly four weeks, so that every fourth weekly ranking ends together with the monthly one: days
 * 9 to 36 hold the weeks from 9, 16, 23 and 30.
 */
const MONTH = 28;
const HOUR = 3600;
const TITLE = 'bigshot_entry';

/** What counts on each day of a week: goods that are used up day after day, the points for each piece, and a picture. */
const TREASURES = [
  [TID_GOODS_2, 2, 'stone-block'],
  [IMM_43, 10, 'tea'],
  [TID_GOODS_1, 2, 'notebook'],
  [GOODS[MasterType.FIRE].food, 10, 'campfire'],
  [IMM_45, 10, 'feather'],
  [IMM_41, 10, 'lotus-flower'],
  [IMM_47, 10, 'honey-jar'],
] as const;

/**
 * Seven goods that each return after `WEEK` days fill every day once: index 0 has days 9, 16 and
 * 23, index 6 has days 15 and 22. A list of another length would leave days empty or put two goods
 * on one day.
 */
const items = TREASURES.map(([p1, p2, backbanner], day) =>
  activityBook(treasure, {
    name: `bigshot_day_${day + 1}`,
    place: day,
    p1,
    p2,
    backbanner,
    describe: 'bigshot_now',
    backname: 'bigshot_today',
    runs: { days: 1, every: WEEK, first: FIRST + day, ahead: 1 },
    bags: [],
  }),
);

const rewards = activityBook(exchange, {
  name: 'bigshot_rewards',
  describe: 'bigshot_score',
  backname: TITLE,
  backbanner: 'firework',
  runs: { days: 1, every: 1, first: FIRST },
  // Before the first points there is no `p1` in the record, and the client gets 0 instead.
  own: (_player, { act }) => ({ p1: act.p1 ?? 0 }),
  bags: [
    { need: 40, goods: `${TID_GOODS_2},10|${TID_GOODS_1},5` },
    { need: 120, goods: `${TID_JADE_ID},20|${IMM_43},2` },
    { need: 300, goods: `${TID_JADE_ID},40|${ENCHANT_STONE},2` },
    { need: 800, goods: `${TID_JADE_ID},80|500100003,1` },
    { need: 2000, goods: `${TID_JADE_ID},150|${TID_STAR_1},3` },
  ],
});

/** What a place brings. */
const prize = (worth: number) => (place: number) => {
  // The first three places lose 4 each, the others 1 each, down to a floor of 2. With a `worth` of
  // 1, place 1 has 20 shares, place 3 has 12, place 4 has 11 and place 10 has 5. Place 1 thus
  // brings 200 jade, 5 stars and 5 of the third good, which places after 3 do not get.
  const share = worth * Math.max(2, 24 - (place < 4 ? 4 * place : 9 + place));
  return `${TID_JADE_ID},${10 * share}|${TID_STAR_1},${Math.ceil(share / 4)}${place > 3 ? '' : `|${EUQIP_EVO},${worth * (7 - 2 * place)}`}`;
};

/**
 * A ranking with a record whose bags are its places, each of which asks for a `step` more than the one behind it. What
 * comes in the last hour is not counted there.
 */
function race(
  row: typeof week,
  days: number,
  {
    places,
    step,
    worth,
    letter,
  }: { places: number; step: number; worth: number; letter: typeof letters.week },
) {
  // Book, contest and calendar run are all tied together by this name, so it has to be the same in
  // each of them.
  const name = `bigshot_${days === WEEK ? 'week' : 'month'}` as const;
  const prizeOf = prize(worth);
  // The last place asks for one `step` and the first for `places` steps: 450 and 4500 in the week,
  // 800 and 16000 in the month.
  const needOf = (place: number) => step * (places + 1 - place);
  const book = activityBook(row, {
    name,
    describe: name,
    backname: TITLE,
    backbanner: days === WEEK ? 'trophy' : 'crown',
    runs: { days, every: days, first: FIRST },
    bags: placeBags(places, prizeOf, needOf),
  });
  // Stricter than the book's own check: with exactly 3600 seconds left the contest already counts
  // as closed, though the book still runs and stays visible.
  const isRunning = (player: Player) => {
    const { end } = player.game.calendar.run(name, player.opened);
    return book.isRunning(player) && end - player.game.clock.second() > HOUR;
  };
  // The contest gets the same `prizeOf` and `needOf` as the bags above, so that what the client
  // shows for a place is what the place asks for and brings.
  const ranking = contest({
    name,
    places,
    letter,
    prize: prizeOf,
    need: needOf,
    book: { name, options: book.options, isRunning },
  });
  return { book, ranking };
}

const weekly = race(week, WEEK, { places: 10, step: 450, worth: 1, letter: letters.week });
const monthly = race(month, MONTH, { places: 20, step: 800, worth: 2, letter: letters.month });
const races = [weekly.ranking, monthly.ranking];

/**
 * The rewards' run decides for the rankings as well: while it is not running, no points reach them
 * either. Amounts that come to 0 stop here.
 */
function score(player: Player, points: number): void {
  if (!points || !rewards.isRunning(player)) return;
  rewards.earn(player, points);
  for (const ranking of races) ranking.earn(player, points);
}

function settle(player: Player): void {
  for (const ranking of races) ranking.settle(player);
}

export default defineWorld({
  activities: [...items, rewards, weekly.book, monthly.book],
  login: { counters: settle },
  newDay: settle,
  rankings: {
    [RankType.MASTER_WEEK_RANK]: weekly.ranking.ranking,
    [RankType.MASTER_MONTH_RANK]: monthly.ranking.ranking,
  },
  // The index in `TREASURES` is also the index in `items`, so a good counts only on its own day: 5
  // pieces of the tea are 50 points on the tea's day and nothing on the six others.
  spent: (player, amounts) => {
    for (const { tid, count } of amounts) {
      const day = TREASURES.findIndex(([one]) => one === tid);
      if (day >= 0 && items[day].isRunning(player)) score(player, count * TREASURES[day][1]);
    }
  },
  // Recharging counts on each day of the run, whatever the good of the day is: 30 units of money
  // make 300 points.
  deeds: (player, kind, count) => {
    if (kind === Deed.CHARGE) score(player, count * CHARGE_POINTS);
  },
  grown: (player) => score(player, Math.round(300 * journey(player))),
});
