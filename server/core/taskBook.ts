import { Incoming } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import type { TaskTemp } from '#core/tables/templates';
import type { TaskKind } from '#core/tasks/kinds';
import { slice } from '../defineWorld.ts';
import type { Player } from '../Player.ts';
import { give } from './bag.ts';
import { templates } from './templates.ts';

declare module '#server/defineWorld' {
  interface WorldFeature {
    /** What follows a claimed task: its kind's next one, or more than the reward of its template. */
    claimed?: Partial<Record<TaskKind, (player: Player, task: TaskTemp) => void>>;
  }
}

interface Held {
  kind: TaskKind;
  pro: number;
  isComp: 0 | 1;
}

const book = slice('tasks', () => ({ held: {} as Record<number, Held> }));

export function taskTemplate(tid: number): TaskTemp | undefined {
  return templates.tasktemp?.[tid];
}

/** The ids of the player's tasks of a kind, rising. */
export function tasksOf(player: Player, kind: TaskKind): number[] {
  const { held } = book(player);
  return Object.keys(held)
    .map(Number)
    .filter((tid) => held[tid].kind === kind);
}

/** Gives the player tasks, or begins them anew, and tells the client of them; `others` have changed besides. */
export function offerTasks(
  player: Player,
  kind: TaskKind,
  tids: readonly number[],
  others: readonly number[] = [],
): void {
  const known = tids.filter(taskTemplate);
  for (const tid of known) book(player).held[tid] = { kind, pro: 0, isComp: 0 };
  tellTasks(player, [...others, ...known]);
}

/** The player has moved on. The client forgets no task: only the main one gives way to the next. */
export function forgetTasks(player: Player, tids: readonly number[]): void {
  for (const tid of tids) delete book(player).held[tid];
}

/** Tells the client how tasks stand; all of them, as a log-in does. */
export function tellTasks(player: Player, tids = Object.keys(book(player).held).map(Number)): void {
  const { held } = book(player);
  const message: Partial<Record<TaskKind, object | object[]>> = {};
  for (const tid of tids) {
    const { kind, pro, isComp } = held[tid];
    const record = { tid, pro, isComp };
    if (kind === 'main') message.main = record;
    else message[kind] = [...((message[kind] as object[]) ?? []), record];
  }
  if (tids.length) player.send(Incoming.TaskMsgProxy.message4, message);
}

/** Counts a deed for every open task that asks for one of these kinds. */
export function countDeed(player: Player, kinds: readonly number[], count: number): void {
  advance(player, (task) => kinds.includes(task.type), count);
}

/** Counts what the client alone has seen, for one task. */
export function advanceTask(player: Player, tid: number, count: number): void {
  advance(player, (task) => task.tid === tid, count);
}

/** Pays a finished task out, once. Answers nothing when there is nothing to claim. */
export function claimTask(player: Player, tid: number): boolean {
  const task = taskTemplate(tid);
  const record = book(player).held[tid];
  if (!task || !record || record.isComp) return false;
  if (record.pro < task.maxValue) {
    player.notice('task_unfinished');
    return false;
  }
  record.isComp = 1;
  give(player, [
    { tid: StaticData.TID_GOLD_ID, count: task.gold ?? 0 },
    { tid: StaticData.TID_POINT_ID, count: task.point ?? 0 },
  ]);
  const follow = player.game.contributions('claimed').flatMap((kinds) => kinds[record.kind] ?? []);
  for (const next of follow) next(player, task);
  if (!follow.length) tellTasks(player, [tid]);
  return true;
}

function advance(player: Player, asks: (task: TaskTemp) => boolean, count: number): void {
  const { held } = book(player);
  const changed = Object.keys(held)
    .map(Number)
    .filter((tid) => {
      const task = taskTemplate(tid);
      return task && asks(task) && held[tid].pro < task.maxValue;
    });
  for (const tid of changed) {
    held[tid].pro = Math.min(held[tid].pro + count, taskTemplate(tid)?.maxValue ?? 0);
  }
  tellTasks(player, changed);
}
