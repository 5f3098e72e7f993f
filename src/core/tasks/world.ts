import { deed } from '#server/core/deed';
import { lastPowerOf, role } from '#server/core/records';
import {
  advanceTask,
  claimTask,
  countDeed,
  forgetTasks,
  measureTasks,
  offerTasks,
  passTasks,
  tasksOf,
  taskTemplate,
  tellAllTasks,
} from '#server/core/taskBook';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { Outgoing } from '../tables/messages.ts';
import type { TaskTemp } from '../tables/templates.ts';
import { isPastRoad } from './chapterLimit.ts';
import { Deed, Measure } from './deeds.ts';
import { OPENING_TASK } from './opening.ts';
import { firstTaskOf } from './sample/chapters.ts';
import type { GoalDay } from './sample/goals.ts';
import { FIRST_REALM_TASK, realmTaskAt } from './sample/realm.ts';

declare module '#server/defineWorld' {
  interface WorldFeature {
    /** What players of a new server raise in its first days, by the type of the goal: `goalDay(…)`. */
    goalDays?: Record<number, GoalDay>;
  }
}

const { TaskMsgProxy: Ask } = Outgoing;

/**
 * Deeds with few tries a day that a task of the realm's line asks for once. They count even if they were done before the
 * task came: a player without tries left would have to wait for tomorrow.
 */
const ONCE: readonly number[] = [Deed.STORES, Deed.TALE, Deed.PROVOKE];
const done = slice('deedsOnce', () => ({ kinds: [] as number[] }));

const chapterOf = (task: TaskTemp | undefined) => Number.parseInt(task?.step ?? '', 10) || 0;

export default defineWorld({
  requests: {
    [Ask.taskComplete]: (player, _, tid) => {
      if (whole(tid) !== OPENING_TASK) claimTask(player, whole(tid));
      // The client may report the end of the opening twice. Only the first report begins the road.
      else if (isOpening(player)) begin(player);
    },
    [Ask.sendNewTaskOver]: (player, _, tid) => {
      const task = taskTemplate(whole(tid));
      if (task?.type === Deed.BIG_SKILL) advanceTask(player, task.tid, 1);
    },
  },

  login: {
    tasks: (player) => {
      const [main] = tasksOf(player, 'main');
      if (!main && !player.record.introduced) offerTasks(player, 'main', [OPENING_TASK]);
      // A role may start further on.
      else if (!isOpening(player) && chapterOf(taskTemplate(main)) !== role(player).chapter)
        beginChapter(player);
      if (!isOpening(player) && !tasksOf(player, 'turnup').some((tid) => tid >= FIRST_REALM_TASK))
        offerTasks(player, 'turnup', [FIRST_REALM_TASK]);
      passMasters(player);
      tellAllTasks(player);
    },
  },

  grown: (player) => {
    const next = realmTaskAt(role(player).chapter);
    const past = Array.from({ length: next - FIRST_REALM_TASK }, (_, index) => FIRST_REALM_TASK + index);
    passTasks(player, 'turnup', past);
    offerTasks(player, 'turnup', [next]);
    passMasters(player);
  },

  deeds: (player, kind, count) => {
    if (ONCE.includes(kind) && !done.seen(player).kinds.includes(kind)) done(player).kinds.push(kind);
    if (kind === Deed.RISE) measureTasks(player);
    else countDeed(player, kind === Deed.CHAPTER_BOSS ? [kind, Deed.BOSS] : [kind], count);
  },

  measures: {
    [Measure.LEVEL]: (player) => role(player).grade,
    [Measure.CHAPTERS]: (player) => role(player).chapter - 1,
    [Measure.POWER]: lastPowerOf,
    [Measure.DAYS]: (player) => role(player).days,
  },

  claimed: {
    main: (player, task) => {
      if (task.type !== Deed.CHAPTER_BOSS) return continueWith(player, task.tid + 1);
      enterChapter(player, role(player).chapter + 1);
      deed(player, Deed.RISE);
    },
    turnup: (player, { tid }) => {
      let next = tid + 1;
      while (!taskTemplate(next) && next - tid < 3) next++;
      offerTasks(player, 'turnup', [next], [tid]);
      if (done.seen(player).kinds.includes(taskTemplate(next)?.type ?? 0)) advanceTask(player, next, 1);
      passMasters(player);
    },
  },
});

/** Whoever has come past the last chapter has beaten all masters that there are: no task waits for more of them. */
function passMasters(player: Player): void {
  if (!isPastRoad(role(player).chapter)) return;
  const task = taskTemplate(tasksOf(player, 'turnup').at(-1) ?? 0);
  if (task?.type === Deed.CHAPTER_BOSS) advanceTask(player, task.tid, task.maxValue);
}

/** The story of the beginning is not over. Nothing else is asked of the player before. */
function isOpening(player: Player): boolean {
  return tasksOf(player, 'main')[0] === OPENING_TASK;
}

function begin(player: Player): void {
  beginChapter(player);
  offerTasks(player, 'turnup', [FIRST_REALM_TASK]);
}

export function enterChapter(player: Player, chapter: number): void {
  role.change(player, { chapter });
  beginChapter(player);
  passMasters(player);
}

function beginChapter(player: Player): void {
  continueWith(player, firstTaskOf(role(player).chapter));
}

function continueWith(player: Player, tid: number): void {
  forgetTasks(player, tasksOf(player, 'main'));
  offerTasks(player, 'main', [tid]);
}
