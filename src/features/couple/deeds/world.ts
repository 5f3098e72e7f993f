import type { TaskTemp } from '#core/tables/templates';
import { give } from '#server/core/bag';
import { isBossDeed } from '#server/core/deed';
import { claimByMail } from '#server/core/mailBook';
import {
  claimKept,
  claimTask,
  forgetTasks,
  measureTasks,
  offerTasks,
  passTasks,
  progressOf,
  type Share,
  tasksOf,
  taskTemplate,
  tellTasks,
} from '#server/core/taskBook';
import { templates } from '#server/core/templates';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { copies } from '../copy/world.ts';
import { marriage, marriedDays, ofPartner, partnerOf } from '../core/sample/couples.ts';
import { gradeOf } from '../ring/world.ts';
import { tokens } from '../tokens/world.ts';
import { BOXES, CoupleMeasure, DAILY, dailyDeeds, deedsOfEach, LASTING, lastingDeeds } from './sample.ts';

const ALL = [...lastingDeeds, ...dailyDeeds];
/** Milliseconds after which a partner hears of what the other has done. */
const TELLS = 2000;

const deeds = slice('coupleDeeds', () => ({
  /** What was rewarded once stays so, whoever the partner is. */
  claimed: [] as number[],
  /** The day (its first second) to which the daily ones belong. */
  day: 0,
}));

function beginDay(player: Player): void {
  deeds(player).day = player.game.clock.today();
  offerTasks(player, 'cpAchievementEve', dailyDeeds);
}

/** Gives a couple what it doesn't have yet. */
function begin(player: Player): void {
  if (!marriage(player).partner) return;
  const { claimed } = deeds(player);
  const [held, today] = [tasksOf(player, 'cpAchievement'), tasksOf(player, 'cpAchievementEve')];
  const fresh = lastingDeeds.filter((tid) => !held.includes(tid));
  passTasks(
    player,
    'cpAchievement',
    fresh.filter((tid) => claimed.includes(tid)),
  );
  offerTasks(
    player,
    'cpAchievement',
    fresh.filter((tid) => !claimed.includes(tid)),
  );
  if (!today.length) beginDay(player);
}

/** A made-up player does his half of what both share, and of all else a little more each day. */
function doneAfter({ tid, type, maxValue }: TaskTemp, strength: number, days: number): number {
  if (type === CoupleMeasure.DAYS) return Math.min(days, maxValue);
  if (dailyDeeds.includes(tid)) return Math.floor(maxValue / 2);
  const share = Math.min(1, ((0.5 + strength) * (days + 1)) / (1 + 3 * lastingDeeds.indexOf(tid)));
  return Math.floor(maxValue * share * (deedsOfEach.has(tid) ? 1 : 0.5));
}

/** Nobody finishes them alone. What a partner did on another day counts for nothing today. */
function shareIn(player: Player, task: TaskTemp): Share {
  const isOfNow = (role: Player) => !dailyDeeds.includes(task.tid) || deeds(role).day === deeds(player).day;
  const proAnother = ofPartner(
    player,
    (role) => (isOfNow(role) ? progressOf(role, task.tid) : 0),
    ({ strength }, days) => doneAfter(task, strength, days),
  );
  if (proAnother === undefined) return { both: 1, proAnother: 0 };
  return { both: deedsOfEach.has(task.tid) ? 1 : 0, proAnother };
}

const waiting = new WeakSet<Player>();

/** Blows fall fast: the partner hears of several at once. */
function tellPartner(player: Player): void {
  const role = player.game.players.get(marriage(player).partner);
  if (!role?.session || waiting.has(role)) return;
  waiting.add(role);
  player.game.clock.after(TELLS, () => {
    waiting.delete(role);
    const held = [...tasksOf(role, 'cpAchievement'), ...tasksOf(role, 'cpAchievementEve')];
    if (role.session) tellTasks(role, held);
  });
}

function reward(player: Player, { tid, taskType, p2 }: TaskTemp): void {
  const box = `${BOXES[taskType as keyof typeof BOXES]}_${p2}`;
  if (lastingDeeds.includes(tid)) deeds(player).claimed.push(tid);
  give(player, templates.previewtemp?.[box], { show: true });
  tellTasks(player, [tid]);
}

const openBox = (kind: number) => (player: Player, id: number) => {
  const tid = ALL.find((one) => taskTemplate(one)?.taskType === kind && Number(taskTemplate(one)?.p2) === id);
  if (tid) claimTask(player, tid);
};

/** The day of the two ends with the first one who begins another: the partner is paid, too, while both halves stand. */
function endDay(player: Player): void {
  const { role } = partnerOf(player) ?? {};
  if (role && role.record.day < player.record.day)
    claimByMail(role, () => claimKept(role, 'cpAchievementEve'));
  claimKept(player, 'cpAchievementEve');
}

export default defineWorld({
  login: { counters: begin },
  lapses: { coupleDeeds: { name: 'couple_deeds', claim: endDay } },
  uncoupling: (player) =>
    claimByMail(player, () => {
      claimKept(player, 'cpAchievement');
      claimKept(player, 'cpAchievementEve');
    }),
  newDay: (player) => {
    if (!marriage(player).partner) return;
    beginDay(player);
    measureTasks(player);
  },
  coupled: (player) => {
    // What two have begun ends with them.
    if (!marriage(player).partner) forgetTasks(player, ALL);
    begin(player);
  },

  shares: { cpAchievement: shareIn, cpAchievementEve: shareIn },
  claimed: { cpAchievement: reward, cpAchievementEve: reward },
  boxes: { [BOXES[LASTING]]: openBox(LASTING), [BOXES[DAILY]]: openBox(DAILY) },

  measures: {
    [CoupleMeasure.DAYS]: (player) => (marriage(player).partner ? marriedDays(player) : 0),
    [CoupleMeasure.RING]: gradeOf,
    [CoupleMeasure.TOKENS]: (player) => tokens(player).level,
    [CoupleMeasure.WAVES]: (player) => copies(player).record,
  },
  deeds: (player, kind) => {
    if (!marriage(player).partner) return;
    if (isBossDeed(kind)) measureTasks(player);
    tellPartner(player);
  },
});
