import { Incoming, Outgoing } from '#core/tables/messages';
import { RankType } from '#core/tables/RankType';
import type { TaskTemp } from '#core/tables/templates';
import { Measure } from '#core/tasks/deeds';
import { DAY_SECONDS, dayStart } from '#core/time/dayStart';
import { activityBook } from '#server/core/activityBook';
import { payBack } from '#server/core/bag';
import { contest } from '#server/core/contest';
import { Deed, deed } from '#server/core/deed';
import { journey } from '#server/core/journey';
import { sendMail } from '#server/core/mailBook';
import { rewardBook } from '#server/core/rewardBook';
import { claimTask, keptTasks, offerTasks, taskTemplate, tellTasks } from '#server/core/taskBook';
import { templates } from '#server/core/templates';
import { defineWorld, mirror } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { BadRequest, whole } from '#server/values';
import {
  AchievementVo,
  Claim,
  claimableRewards,
  getAchievementExp,
  lastHonourGrade,
  placeKey,
  type Reward,
  rewardKey,
  rewardTexts,
} from './AchievementVo.ts';
import { advancedTrack } from './activity.ts';
import { letter } from './sample/letters.ts';
import { achievementTasks } from './sample/tasks.ts';

/** The series take turns. */
const SERIES = 2;
const SERIES_DAYS = 30;
/** The grade of players at the end of the road, and of how many grades the rewards wait for them. */
const FURTHEST = 30;
const WAITING = 2;
/** In currency units. */
const ADVANCED_PRICE = 30;
/** So many places bring a prize, and the grade of the best made-up player at the end of a series. */
const PLACES = 50;
const BEST = 16;

const achievements = mirror(
  'achievement',
  Incoming.AchievementMsgProxy.achievementInfo,
  () => new AchievementVo(),
);

const rewards = rewardBook<Reward>({
  claimable: (player) => claimableRewards(achievements(player)),
  goods: (player, { grade, line }) => rewardTexts(achievements(player), grade)[line],
  claimed: (player, taken) => {
    const marks = Object.fromEntries(taken.map((reward) => [rewardKey(reward), 1]));
    achievements.change(player, { as: { ...achievements(player).as, ...marks } });
  },
  refusal: 'achievement7',
});

const track = activityBook(advancedTrack, {
  runs: { days: SERIES_DAYS, every: SERIES_DAYS },
  p1: ADVANCED_PRICE,
  bags: [{ price: ADVANCED_PRICE }],
  taken: ({ player }) => {
    if (achievements(player).sa) payBack(player, ADVANCED_PRICE);
    else achievements.change(player, { sa: 1 });
  },
});

/** Who gathers the most points in a series. */
const race = contest({
  name: 'achievement',
  book: track,
  rivals: ({ strength }, share) => getAchievementExp(BEST * Math.sqrt(share) * strength),
  places: PLACES,
  settled: (player, run) => {
    const { place } = race.ranking(player, run);
    const goods = templates.previewtemp?.[placeKey(seriesAt(player, run.start), place)];
    const { title, text } = letter;
    if (place) sendMail(player, { title: String(title), text: String(text), params: [place], goods });
  },
});

export default defineWorld({
  requests: {
    [Outgoing.AchievementMsgProxy.sendReward]: (player, op, grade, line) => {
      const asked = rewardKey({ grade: whole(grade), line: whole(line) });
      rewards.claim(player, (reward) => op === Claim.ALL || rewardKey(reward) === asked);
    },
  },

  login: {
    counters: race.settle,
    tasks: (player) => {
      beginSeries(player);
      takePart(player);
      achievements.tell(player);
    },
  },

  activities: [track],

  lapses: {
    achievements: {
      name: 'achievement_title',
      until: (player) => achievements.seen(player).et - 1,
      claim: finishSeries,
    },
  },
  newDay: (player) => {
    race.settle(player);
    if (beginSeries(player)) achievements.tell(player);
  },

  claimed: {
    achievement: (player, task) => {
      if (!isOpen(player, task)) throw new BadRequest('only the advanced track has this task');
      const { tid, p2 } = task;
      tellTasks(player, [tid]);
      earn(player, Number(p2));
    },
  },

  measures: { [Measure.ACHIEVEMENT]: (player) => achievements(player).g },
  rankings: { [RankType.achievement_rank]: (player) => race.ranking(player) },

  /** The rewards of the last grades wait to be taken. */
  grown: (player) => {
    beginSeries(player);
    earn(player, getAchievementExp(Math.round(FURTHEST * Math.sqrt(journey(player)))));
    const own = achievements(player);
    const taken = claimableRewards(own).filter(({ grade }) => grade <= own.g - WAITING);
    for (const reward of taken) own.as[rewardKey(reward)] = 1;
  },

  starts: {
    /** `achievement:42` */
    achievement: (player, grade) => {
      beginSeries(player);
      earn(player, getAchievementExp(whole(Number(grade))));
    },
    /** `advanced:1`: the advanced track is bought. */
    advanced: (player, bought) => {
      beginSeries(player);
      achievements.change(player, { sa: whole(Number(bought), 0, 1) });
    },
  },
});

/** Some tasks are for the advanced track. */
const isOpen = (player: Player, task: TaskTemp | undefined): boolean =>
  !Number(task?.p1) || !!achievements(player).sa;

/** Hands out all that a series has left. What was done leads to further grades first, as if it had been claimed. */
function finishSeries(player: Player): void {
  for (const tid of keptTasks(player, 'achievement'))
    if (isOpen(player, taskTemplate(tid))) claimTask(player, tid);
  rewards.settle(player);
}

/** Starts the next series once the last one is over. */
function beginSeries(player: Player): boolean {
  const own = achievements(player);
  if (own.et > player.game.clock.second()) return false;
  const past = Math.floor((player.day - 1) / SERIES_DAYS);
  const et = dayStart(player.opened) + (past + 1) * SERIES_DAYS * DAY_SECONDS;
  Object.assign(own, new AchievementVo(), { sc: seriesAt(player, et - 1), et });
  offerTasks(
    player,
    'achievement',
    achievementTasks.map(({ tid }) => Number(tid)),
  );
  return true;
}

/** The number of the series that runs at that second. */
function seriesAt({ opened }: Player, second: number): number {
  const past = Math.floor((second - dayStart(opened)) / (SERIES_DAYS * DAY_SECONDS));
  return (past % SERIES) + 1;
}

/** What is paid for a series after its end no longer counts for its ranking, nor for that of the next one. */
function takePart(player: Player): void {
  const own = achievements(player);
  const points = scoreOf(own) - race.score(player);
  if (points > 0 && own.et > player.game.clock.second()) race.earn(player, points);
}

function earn(player: Player, points: number): void {
  const own = achievements(player);
  const score = scoreOf(own) + points;
  let g = own.g;
  while (g < lastHonourGrade() && score >= getAchievementExp(g + 1)) g++;
  achievements.change(player, { g, cgp: score - getAchievementExp(g) });
  takePart(player);
  deed(player, Deed.RISE);
}

function scoreOf({ g, cgp }: AchievementVo): number {
  return getAchievementExp(g) + cgp;
}
