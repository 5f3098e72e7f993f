import { Incoming, Outgoing } from '#core/tables/messages';
import { RankType } from '#core/tables/RankType';
import { Measure } from '#core/tasks/deeds';
import { DAY_SECONDS, dayStart } from '#core/time/dayStart';
import { activityBook } from '#server/core/activityBook';
import { Deed, deed } from '#server/core/deed';
import { journey } from '#server/core/journey';
import { rewardBook } from '#server/core/rewardBook';
import { offerTasks, tellTasks } from '#server/core/taskBook';
import { defineWorld, mirror } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import {
  AchievementVo,
  Claim,
  claimableRewards,
  getAchievementExp,
  lastHonourGrade,
  type Reward,
  rewardKey,
  rewardTexts,
} from './AchievementVo.ts';
import { advancedTrack } from './activity.ts';
import { achievementTasks } from './sample/tasks.ts';

/** The series take turns. */
const SERIES = 2;
const SERIES_DAYS = 30;
/** The grade of players at the end of the road, and of how many grades the rewards wait for them. */
const FURTHEST = 30;
const WAITING = 2;
/** In currency units. */
const ADVANCED_PRICE = 30;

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

export default defineWorld({
  requests: {
    [Outgoing.AchievementMsgProxy.sendReward]: (player, op, grade, line) => {
      const asked = rewardKey({ grade: whole(grade), line: whole(line) });
      rewards.claim(player, (reward) => op === Claim.ALL || rewardKey(reward) === asked);
    },
  },

  login: {
    tasks: (player) => {
      beginSeries(player);
      achievements.tell(player);
    },
  },

  activities: [
    activityBook(advancedTrack, {
      runs: { days: SERIES_DAYS, every: SERIES_DAYS },
      p1: ADVANCED_PRICE,
      bags: [{ price: ADVANCED_PRICE }],
      taken: ({ player }) => achievements.change(player, { sa: 1 }),
    }),
  ],

  newDay: (player) => {
    if (beginSeries(player)) achievements.tell(player);
  },

  claimed: {
    achievement: (player, { tid, p2 }) => {
      tellTasks(player, [tid]);
      earn(player, Number(p2));
    },
  },

  measures: { [Measure.ACHIEVEMENT]: (player) => achievements(player).g },
  ranks: { [RankType.achievement_rank]: (player) => scoreOf(achievements(player)) },
  rivals: {
    [RankType.achievement_rank]: (strength, day) => getAchievementExp((10 + Math.sqrt(day)) * strength),
  },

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

/** Starts the next series once the last one is over, and hands out what was left of that. */
function beginSeries(player: Player): boolean {
  const own = achievements(player);
  if (own.et > player.game.clock.second()) return false;
  rewards.settle(player);
  const past = Math.floor((player.day - 1) / SERIES_DAYS);
  const et = dayStart(player.opened) + (past + 1) * SERIES_DAYS * DAY_SECONDS;
  Object.assign(own, new AchievementVo(), { sc: (past % SERIES) + 1, et });
  offerTasks(
    player,
    'achievement',
    achievementTasks.map(({ tid }) => Number(tid)),
  );
  return true;
}

function earn(player: Player, points: number): void {
  const own = achievements(player);
  const score = scoreOf(own) + points;
  let g = own.g;
  while (g < lastHonourGrade() && score >= getAchievementExp(g + 1)) g++;
  achievements.change(player, { g, cgp: score - getAchievementExp(g) });
  deed(player, Deed.RISE);
}

function scoreOf({ g, cgp }: AchievementVo): number {
  return getAchievementExp(g) + cgp;
}
