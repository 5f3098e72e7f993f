/*
 * Runs the eggs on the server, as two activities over the same days: one in which songs buy draws,
 * and one whose bags are the rewards for growth. Both work on the state of `egg`, where `act`
 * holds the score, the claimed rewards, the last grade and, in p4, whether the first songs were
 * given. A draw raises the score and feeds the race, and `tellEgg` then sends the result to the
 * client. `won` depends on `taken` having stored the grade before.
 */
import { amountsOf } from '#core/goods/enough';
import { hasBit, withBits } from '#core/hasBit';
import { Incoming } from '#core/tables/messages';
import { RankType } from '#core/tables/RankType';
import { StaticData } from '#core/tables/StaticData';
import { type ActivityBook, activityBook } from '#server/core/activityBook';
import { give } from '#server/core/bag';
import { bossFinds } from '#server/core/bossFinds';
import { contest } from '#server/core/contest';
import { drawBook } from '#server/core/drawBook';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { cradle, cradleRewards, gradeOf } from './activities.ts';
import { letter } from './notices.ts';
import { fallsOut, rewards, SCORE, SONG } from './sample.ts';

const { luckyEggsUpdate } = Incoming.LuckyEggsMsgProxy;

const runs = { days: 3, every: 12, first: 4 };
const OVER = 's4';
const UNREACHED = 'funny2';
const UNREACHABLE = Number.MAX_SAFE_INTEGER;
const NEWS = 7;

/** `act`: p1 score, p2 claimed rewards, p3 the grade at the last draw. */
const egg: ActivityBook = activityBook(cradle, {
  name: 'luckyEggs',
  runs,
  describe: 'hatch_title',
  detail: 'hatch_rules',
  backbanner: 'egg',
  bags: [{ need: UNREACHABLE }],
  // Lists the goods of rewards that were reached but not claimed. With score 300 and p2 = 2 these
  // are the rewards for 20 and 300, as bit 1 marks the one for 100 as taken.
  owes: (player) => rewards.flatMap(({ goods }, place) => (isDue(player, place) ? amountsOf(goods) : [])),
  claim: ({ player, count }) => {
    if (!egg.isRunning(player)) player.notice(OVER);
    else draws.draw(player, count === 10 ? 10 : 1);
  },
});

/**
 * `place` counts from 0 and must exist in `rewards`, so callers with a number from outside check
 * that first.
 */
const isDue = (player: Player, place: number) =>
  scoreOf(player) >= rewards[place].need && !hasBit(egg.state(player).act.p2 ?? 0, place);
const scoreOf = (player: Player) => egg.state(player).act.p1 ?? 0;

const growth = activityBook(cradleRewards, {
  name: 'luckyEggRewards',
  runs,
  describe: 'hatch_growth',
  bags: rewards.map(({ need, goods }) => ({ goods, need: UNREACHABLE, conditions: [{ value: need }] })),
  // All of them are claimed by the first bag, and told apart by their numbers.
  claim: ({ player, count }) => {
    // `count` is the number of the reward, from 1. A number such as 0 or 6 finds no reward and
    // ends in the notice before `isDue` could read a missing entry.
    const reward = rewards[count - 1];
    const claimed = egg.state(player).act.p2 ?? 0;
    if (!reward || !isDue(player, count - 1)) player.notice(UNREACHED);
    else {
      // The bit is what makes a second claim fail in `isDue`. Claiming number 2 when p2 is 1 sets
      // bit 1 and leaves p2 = 3.
      egg.change(player, ({ act }) => {
        act.p2 = withBits(claimed, [count - 1]);
      });
      give(player, reward.goods, { show: true });
      tellEgg(player);
    }
  },
});

const race = contest({
  name: 'luckyEggs',
  book: egg,
  places: 30,
  letter,
  // Each place asks for the same 50 points, which are five draws. `race.earn` therefore has to be
  // fed with points, not with draws.
  need: () => 5 * SCORE,
  prize: (place) =>
    // By then nobody rocks the cradle any more.
    `${StaticData.TID_JADE_ID},${place > 10 ? 60 : 660 - 60 * place}|${StaticData.ENCHANT_STONE},${place > 10 ? 2 : 22 - 2 * place}`,
});

const draws = drawBook({
  name: 'luckyEggs',
  // The prizes depend on the score before the draw, so an egg that has grown offers larger counts.
  prizes: (player) => fallsOut(gradeOf(scoreOf(player)).grade),
  price: (_player, count) => `${SONG},${count}`,
  taken: (player, { length }) => {
    // The grade is stored before the score grows. From score 0, ten draws leave p3 = 1 and p1 =
    // 100; the other way round p3 would name a grade whose prizes were not drawn from.
    egg.change(player, ({ act }) => {
      act.p3 = gradeOf(act.p1 ?? 0).grade;
      act.p1 = (act.p1 ?? 0) + SCORE * length;
    });
    race.earn(player, SCORE * length);
  },
  won: (player, places) => {
    // Places are turned into goods with the grade that `taken` stored, because the score has moved
    // on by now.
    const prizes = fallsOut(Number(egg.state(player).act.p3) || 1);
    tellEgg(player, { awardList: places.map((place) => amountsOf(prizes[place].goods)[0]) });
  },
});

/**
 * `news` is spread last, so it can add fields such as `awardList` or replace one of the usual
 * ones.
 */
function tellEgg(player: Player, news: object = {}): void {
  player.send(luckyEggsUpdate, {
    egg_total_score: scoreOf(player),
    egg_status: egg.state(player).act.p2 ?? 0,
    redis_egg_roll: draws
      .wins(player)
      .slice(0, NEWS)
      .map(({ name, tid }) => ({ name, gid: tid })),
    ...news,
  });
}

/** On the first day somebody hums the song to each player. */
function begin(player: Player): void {
  // Settling comes before the check, so it also happens on days when the eggs no longer run.
  race.settle(player);
  if (!egg.isRunning(player)) return;
  // `begin` is called at login and on a new day; p4 keeps the two songs from being given again.
  if (!egg.state(player).act.p4) {
    egg.change(player, ({ act }) => {
      act.p4 = 1;
    });
    give(player, `${SONG},2`);
  }
  tellEgg(player);
}

export default defineWorld({
  activities: [egg, growth],
  newDay: begin,
  login: { counters: begin },
  rankings: { [RankType.LUCKY_EGGS_RANK]: race.board },
  deeds: bossFinds({
    name: 'cradleSongs',
    every: 1,
    goods: `${SONG},1`,
    isOn: (player) => egg.isRunning(player),
  }),
});
