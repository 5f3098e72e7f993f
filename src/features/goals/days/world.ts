import { rankPlayers } from '#core/ranks/world';
import { seededRandom } from '#core/seededRandom';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { GoalType } from '#core/tasks/goalTypes';
import type { GoalDay } from '#core/tasks/sample/goals';
import { DAY_SECONDS, dayStart } from '#core/time/dayStart';
import { activityBook } from '#server/core/activityBook';
import { give, held, pay } from '#server/core/bag';
import { deed } from '#server/core/deed';
import type { MadeUpPlayer } from '#server/core/madeUpPlayers';
import { sendMail } from '#server/core/mailBook';
import { claimKept, forgetTasks, measuresOf, offerTasks, tasksOf, tellTasks } from '#server/core/taskBook';
import { templates } from '#server/core/templates';
import { defineWorld, slice } from '#server/defineWorld';
import type { GameServer } from '#server/GameServer';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { goalBag } from './activity.ts';
import type { GoalDayInfo } from './GoalDayInfo.ts';
import { LAST_WARE, Letter, levelGoal, powerGoal, prizeKey } from './sample.ts';

const { GoalMsgProxy: Tell } = Incoming;

/** The switch with the hours of the goals. */
const GOALS = 51;
const DAYS = 7;
const PLACES = 20;
/** The reward of a goal was claimed. */
const KEPT = 20_055;
/** What the best have at the beginning of a day, of what they have at its end. */
const HEAD_START = 0.4;

type Result = Pick<GoalDayInfo, 'rank' | 'arg' | 'data'>;
type Goal = GoalDay & { type: number };

const week = slice('goals', () => ({
  /** The last day that the player has seen. */
  today: 0,
  /** How the days have ended for the player. */
  results: {} as Record<number, Result>,
}));

/** Who was ahead at the end of each day, for those who weren't there, by its goal and midnight. */
const ended = slice('goalDays', () => ({ places: {} as Record<string, Result['data']> }));

/** The last second of the week. */
const endOf = ({ opened }: Player) => dayStart(opened) + DAYS * DAY_SECONDS - 1;

export default defineWorld({
  goalDays: { [GoalType.LEVEL]: levelGoal, [GoalType.POWER]: powerGoal },

  requests: {
    [Outgoing.GoalMsgProxy.sendGoalRequest]: (player, op, day) => {
      const index = whole(day, 1, DAYS);
      const { rank, arg, data } = resultOf(player, index);
      if (op === 2) player.send(Tell.goalDay, { index, rank, arg, data });
      else player.send(Tell.goalRanking, { index, rank, arg, data, fnick: data?.[0]?.nick });
    },
  },

  login: {
    switches: (player) => {
      const start = dayStart(player.opened);
      player.send(Incoming.CommonMsgProxy.switch, { [GOALS]: { grade: 0, start, end: endOf(player) } });
    },
    tasks: begin,
  },

  // What waits counts for the gifts, too.
  lapses: { goals: { name: 'goals_entry', until: endOf, claim: (player) => claimKept(player, 'goal') } },
  midnight: (player) => {
    const { today, results } = week(player);
    const goal = goalsOf(player.game)[today - 1];
    if (!goal) return;
    results[today] = standingsOf(player, goal, today);
    ended(player.realm).places[endOfDay(player, goal, today)] ??= results[today].data;
    if (results[today].rank === 1) {
      const goods = templates.previewtemp?.[prizeKey(goal.type)];
      sendMail(player, { title: String(Letter.PRIZE), text: String(Letter.PRIZE_TEXT), goods });
    }
  },
  newDay: (player) => {
    begin(player);
    exchangeSeals(player);
  },

  claimed: {
    goal: (player, { tid, p3 }) => {
      tellTasks(player, [tid]);
      give(player, templates.previewtemp?.[String(p3)], { show: true });
      deed(player, KEPT);
    },
  },

  activities: [
    activityBook(goalBag, {
      name: 'goal_gifts',
      runs: { days: DAYS },
      describe: 'goals_gift',
      backbanner: 'present',
      counts: [KEPT],
      bags: [
        { need: 5, p4: 'goals_gift_five', goods: `${StaticData.TID_JADE_ID},50|500100002,2` },
        { need: 15, p4: 'goals_gift_fifteen', goods: `${StaticData.TID_JADE_ID},150|500100003,2` },
        { price: 6, p1: 6, p4: 'goals_gift_first', goods: `${StaticData.TID_GOODS_18},100|500100004,1` },
        { price: 30, p1: 30, p4: 'goals_gift_second', goods: `${StaticData.TID_GOODS_18},500|500100003,3` },
      ],
    }),
  ],
});

/** The goals of the week in their order. Without a feature the later days move up. */
function goalsOf(game: GameServer): Goal[] {
  return game
    .contributions('goalDays')
    .flatMap((goals) => Object.entries(goals))
    .map(([type, goal]) => ({ type: Number(type), ...goal }))
    .sort((a, b) => a.day - b.day)
    .slice(0, DAYS);
}

/** Each day brings its tasks, and the last one takes them with it. */
function begin(player: Player): void {
  const own = week(player);
  const { day } = player;
  if (own.today !== day) {
    own.today = day;
    const held = tasksOf(player, 'goal');
    const due = goalsOf(player.game)
      .slice(0, day)
      .flatMap(({ tasks }) => tasks.map(({ tid }) => Number(tid)))
      .filter((tid) => !held.includes(tid));
    if (day <= DAYS) offerTasks(player, 'goal', due);
    else forgetTasks(player, held);
  }
  if (day <= DAYS + 1) tell(player);
}

/** Nothing takes them any more once the treasury has closed. Some come even later, by mail. */
function exchangeSeals(player: Player): void {
  const seals = { tid: StaticData.TID_GOODS_18, count: held(player, StaticData.TID_GOODS_18) };
  if (player.day <= StaticData.GOAL_SHOP_DAY_NUM || !seals.count || !pay(player, seals)) return;
  const goods = { tid: LAST_WARE.tid, count: Math.ceil(seals.count / LAST_WARE.price) };
  sendMail(player, { title: String(Letter.SEALS), text: String(Letter.SEALS_TEXT), goods });
}

function tell(player: Player): void {
  const data = goalsOf(player.game).map(({ type }, index) => {
    const dno = index + 1;
    const { rank, arg, data: places } = resultOf(player, dno);
    return { dno, type, desc: `goals_desc_${type}`, rank, arg, fnick: places?.[0]?.nick ?? '--' };
  });
  player.send(Tell.goalDays, { index: player.day, crs: 1, data });
}

/** How a day stands, or has ended; nothing of days to come. */
function resultOf(player: Player, dno: number): Result {
  const goal = goalsOf(player.game)[dno - 1];
  const known = week(player).results[dno];
  if (known) return known;
  if (!goal || dno > player.day) return { rank: 0, arg: 0, data: [] };
  const data = ended.seen(player.realm).places[endOfDay(player, goal, dno)];
  return data ? { rank: 0, arg: 0, data: data as Result['data'] } : standingsOf(player, goal, dno);
}

const beginningOf = ({ opened }: Player, dno: number) => dayStart(opened) + (dno - 1) * DAY_SECONDS;
const endOfDay = (player: Player, { type }: Goal, dno: number) => `${type}_${beginningOf(player, dno + 1)}`;

/**
 * Everybody who was there on a day has a place in it, nobody else: who leads must be able to win. Made-up players come
 * closer to what the last task asks for until midnight.
 */
function standingsOf(player: Player, { type, measure, tasks }: Goal, dno: number): Result {
  const most = Number(tasks.at(-1)?.maxValue);
  const day = beginningOf(player, dno);
  const passed = Math.min((player.game.clock.second() - day) / DAY_SECONDS, 1);
  const share = HEAD_START + (1 - HEAD_START) * passed;
  const countOf = measuresOf(player)[measure];
  const scoreOf = ({ id, strength }: MadeUpPlayer) =>
    Math.ceil(most * share * strength ** 2 * (1 - seededRandom(id * DAYS + type).index(30) / 100));
  const { list, place, score } = rankPlayers(
    player,
    `goal_${type}_${day}`,
    (one) => (one.record.day === day ? (countOf?.(one) ?? 0) : 0),
    scoreOf,
  );
  const data = Array.from({ length: PLACES }, (_, index) => {
    const entry = list.find(({ rank }) => rank === index + 1);
    return entry ? { nick: entry.name, fid: 0, fap: entry.score } : null;
  });
  return { rank: score ? place : 0, arg: score, data };
}
