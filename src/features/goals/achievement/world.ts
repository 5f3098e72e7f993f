import { Incoming, Outgoing } from '#core/tables/messages';
import { RankType } from '#core/tables/RankType';
import { Measure } from '#core/tasks/deeds';
import { DAY_SECONDS, dayStart } from '#core/time/dayStart';
import { give } from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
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
import { achievementTasks } from './sample/tasks.ts';

/** The series take turns. */
const SERIES = 2;
const SERIES_DAYS = 30;

const achievements = mirror(
  'achievement',
  Incoming.AchievementMsgProxy.achievementInfo,
  () => new AchievementVo(),
);

export default defineWorld({
  requests: {
    [Outgoing.AchievementMsgProxy.sendReward]: (player, op, grade, line) => {
      const asked = rewardKey({ grade: whole(grade), line: whole(line) });
      const rewards = claimableRewards(achievements(player)).filter(
        (reward) => op === Claim.ALL || rewardKey(reward) === asked,
      );
      pay(player, rewards);
      // Whoever asks waits for an answer.
      if (!rewards.length) player.notice('achievement7');
    },
  },

  login: {
    tasks: (player) => {
      beginSeries(player);
      achievements.tell(player);
    },
  },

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
  pay(player, claimableRewards(own));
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

function pay(player: Player, rewards: readonly Reward[]): void {
  if (!rewards.length) return;
  const own = achievements(player);
  const claimed = Object.fromEntries(rewards.map((reward) => [rewardKey(reward), 1]));
  const goods = rewards.map(({ grade, line }) => rewardTexts(own, grade)[line]).join('|');
  achievements.change(player, { as: { ...own.as, ...claimed } });
  give(player, goods, { show: true });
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
