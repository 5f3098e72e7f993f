import { onceFor } from '#core/onceFor';
import { Incoming } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import type { TaskTemp } from '#core/tables/templates';
import type { TaskKind } from '#core/tasks/kinds';
import type { TaskMessage } from '#core/tasks/TaskMsgProxy';
import type { TaskRecord } from '#core/tasks/TaskVO';
import { slice } from '../defineWorld.ts';
import type { GameServer } from '../GameServer.ts';
import type { Player } from '../Player.ts';
import { give } from './bag.ts';
import { templates } from './templates.ts';

declare module '#server/defineWorld' {
  interface WorldFeature {
    /** What follows a claimed task: its kind's next one, or more than the reward of its template. */
    claimed?: Partial<Record<TaskKind, (player: Player, task: TaskTemp) => void>>;
    /** What somebody else has done of tasks that two share. */
    shares?: Partial<Record<TaskKind, (player: Player, task: TaskTemp) => Share>>;
    /** Where a player stands, by the `type` of the tasks that compare it: one of `Measure`. */
    measures?: Record<number, (player: Player) => number>;
  }
}

/** The part of another one in a task: each has to reach its goal, or both together. */
export interface Share {
  both: 0 | 1;
  proAnother: number;
}

interface Held {
  kind: TaskKind;
  pro: number;
  isComp: 0 | 1;
}

const book = slice('tasks', () => ({ held: {} as Record<number, Held> }));
/** Tasks whose reward was claimed: most of them, which deeds needn't look through and store again and again. */
const past = slice('tasksPast', () => ({ held: {} as Record<number, Held> }));

const heldBy = (player: Player, tid: number): Readonly<Held> | undefined =>
  book.seen(player).held[tid] ?? past.seen(player).held[tid];

/** Keeps claimed tasks apart from now on. Older records have them among the others. */
function putAway(player: Player, tids: readonly number[]): void {
  if (!tids.length) return;
  const { held } = book(player);
  for (const tid of tids) {
    past(player).held[tid] = held[tid];
    delete held[tid];
  }
}

export function taskTemplate(tid: number): TaskTemp | undefined {
  return templates.tasktemp?.[tid];
}

/** The ids of the player's tasks of a kind, rising. */
export function tasksOf(player: Player, kind: TaskKind): number[] {
  const found: number[] = [];
  for (const { held } of [past.seen(player), book.seen(player)])
    for (const tid in held) if (held[tid].kind === kind) found.push(Number(tid));
  return found.sort((a, b) => a - b);
}

/** How far a player has come with a task; 0 for one that he doesn't have. */
export const progressOf = (player: Player, tid: number): number => heldBy(player, tid)?.pro ?? 0;

/** Of these the ones whose reward waits. */
export function keptTasks(player: Player, kind: TaskKind): number[] {
  return tasksOf(player, kind).filter((tid) => isFinished(player, tid));
}

function shareOf(player: Player, tid: number): Share | undefined {
  const held = heldBy(player, tid);
  const task = taskTemplate(tid);
  if (!held || !task) return undefined;
  const shares = player.game.contributions('shares').find((kinds) => kinds[held.kind])?.[held.kind];
  return shares?.(player, task);
}

/** Whether the goal is reached, by the player or by the two who share it. */
function isReached(player: Player, tid: number): boolean {
  const pro = progressOf(player, tid);
  const { both, proAnother } = shareOf(player, tid) ?? { both: 0, proAnother: 0 };
  const reached = both ? Math.min(pro, proAnother) : pro + proAnother;
  return reached >= (taskTemplate(tid)?.maxValue ?? Number.POSITIVE_INFINITY);
}

/** Gives the player tasks, or begins them anew, and tells the client of them; `others` have changed besides. */
export function offerTasks(
  player: Player,
  kind: TaskKind,
  tids: readonly number[],
  others: readonly number[] = [],
): void {
  const known = tids.filter(taskTemplate);
  forgetTasks(player, known);
  for (const tid of known) book(player).held[tid] = { kind, pro: 0, isComp: 0 };
  const measured = bringUp(player, standingOf(player));
  tellTasks(player, [...new Set([...others, ...known, ...measured])]);
}

/** Tasks that lie behind a player who starts further on. */
export function passTasks(player: Player, kind: TaskKind, tids: readonly number[]): void {
  forgetTasks(player, tids);
  for (const { tid, maxValue } of tids.map(taskTemplate).filter((task) => task !== undefined))
    past(player).held[tid] = { kind, pro: maxValue, isComp: 1 };
}

/** The player has moved on. The client forgets no task: only the main one gives way to the next. */
export function forgetTasks(player: Player, tids: readonly number[]): void {
  for (const tid of tids)
    for (const part of [book, past]) if (part.seen(player).held[tid]) delete part(player).held[tid];
}

/** Tells the client all tasks, as a log-in does. */
export function tellAllTasks(player: Player): void {
  const { held } = book.seen(player);
  putAway(
    player,
    Object.keys(held)
      .map(Number)
      .filter((tid) => held[tid].isComp),
  );
  const all = [past, book].flatMap((part) => Object.keys(part.seen(player).held).map(Number));
  tellTasks(
    player,
    all.sort((a, b) => a - b),
  );
}

/** Tells the client how tasks stand. */
export function tellTasks(player: Player, tids: readonly number[]): void {
  const message: TaskMessage = {};
  const lists = new Map<Exclude<TaskKind, 'main'>, TaskRecord[]>();
  for (const tid of tids) {
    const { kind, pro, isComp } = heldBy(player, tid)!;
    const record = { tid, pro, isComp, ...shareOf(player, tid) };
    if (kind === 'main') message.main = record;
    else if (lists.has(kind)) lists.get(kind)!.push(record);
    else lists.set(kind, [record]);
  }
  for (const [kind, list] of lists) message[kind] = list;
  if (tids.length) player.send(Incoming.TaskMsgProxy.message4, message);
}

/** Counts a deed for every open task that asks for one of these kinds. */
export function countDeed(player: Player, kinds: readonly number[], count: number): void {
  tellTasks(
    player,
    bringUp(player, (task, pro) => (kinds.includes(task.type) ? pro + count : pro)),
  );
}

/** Counts what the client alone has seen, for one task. */
export function advanceTask(player: Player, tid: number, count: number): void {
  tellTasks(
    player,
    bringUp(player, (task, pro) => (task.tid === tid ? pro + count : pro)),
  );
}

/** Brings the tasks up to date that compare where the player stands. */
export function measureTasks(player: Player): void {
  tellTasks(player, bringUp(player, standingOf(player)));
}

/** Whether a task is finished, and its reward waits. */
export function isFinished(player: Player, tid: number): boolean {
  const record = heldBy(player, tid);
  return !!record && !record.isComp && isReached(player, tid);
}

/** Pays a finished task out, once. Answers nothing when there is nothing to claim. */
export function claimTask(player: Player, tid: number): boolean {
  const task = taskTemplate(tid);
  const record = heldBy(player, tid);
  if (!task || !record || record.isComp) return false;
  if (!isReached(player, tid)) {
    player.notice('task_unfinished');
    return false;
  }
  book(player).held[tid].isComp = 1;
  putAway(player, [tid]);
  give(player, [
    { tid: StaticData.TID_GOLD_ID, count: task.gold ?? 0 },
    { tid: StaticData.TID_POINT_ID, count: task.point ?? 0 },
  ]);
  const follow = player.game.contributions('claimed').flatMap((kinds) => kinds[record.kind] ?? []);
  for (const next of follow) next(player, task);
  if (!follow.length) tellTasks(player, [tid]);
  return true;
}

/** Pays out all finished ones of a kind: what `lapses` does before they begin anew. */
export function claimKept(player: Player, kind: TaskKind): void {
  for (const tid of keptTasks(player, kind)) claimTask(player, tid);
}

type Progress = (task: TaskTemp, pro: number) => number;

/** Moves open tasks on, none beyond its goal, and answers which have moved. What was reached once stays so. */
function bringUp(player: Player, progress: Progress): number[] {
  // Most deeds move none of them, and the list is long.
  const { held } = book.seen(player);
  const moved = Object.keys(held).flatMap((id) => {
    const tid = Number(id);
    const task = taskTemplate(tid);
    const { pro } = held[tid];
    const next = task && pro < task.maxValue ? Math.min(progress(task, pro), task.maxValue) : pro;
    return next > pro ? [{ tid, next }] : [];
  });
  for (const { tid, next } of moved) book(player).held[tid].pro = next;
  return moved.map(({ tid }) => tid);
}

type Measures = Record<number, ((player: Player) => number) | undefined>;
const measures = onceFor(
  (game: GameServer): Readonly<Measures> => Object.assign({}, ...game.contributions('measures')),
);

/** How far players are, by the values of `Measure`. */
export const measuresOf = ({ game }: Player): Readonly<Measures> => measures(game);

/** Each measure is taken once, and only when an open task asks for it. */
function standingOf(player: Player): Progress {
  const measures = measuresOf(player);
  const taken: Record<number, number | undefined> = {};
  return ({ type }, pro) => {
    taken[type] ??= measures[type]?.(player);
    return taken[type] ?? pro;
  };
}
