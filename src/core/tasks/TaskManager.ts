import { TemplateManager } from '../data/TemplateManager.ts';
import { DispatcherManager } from '../events/DispatcherManager.ts';
import { standing } from '../gates/standing.ts';
import { neighbour } from '../neighbours.ts';
import { ObjectUtil } from '../ObjectUtil.ts';
import type { RankedPlayer, RankVO } from '../ranks/records.ts';
import { instanceOf } from '../services.ts';
import { ConfigConst } from '../tables/ConfigConst.ts';
import { GEvent } from '../tables/GEvent.ts';
import type { TaskTemp } from '../tables/templates.ts';
import { chapterBands, chapterLimit, FIRST_CHAPTERS, rollLimit, rollSteps } from './chapterLimit.ts';
import { TASK_KINDS, type TaskDict, type TaskKind, TaskShelves } from './kinds.ts';
import { taskOrders } from './order.ts';
import { type TaskRecord, TaskVO } from './TaskVO.ts';

/** Task types of the realm: the main line, trials, battles and deeds. */
const REALM_LISTS = {
  5: 'testTaskList',
  6: 'trialTaskList',
  7: 'battleTaskList',
  8: 'deedTaskList',
} as const;
const REALM_MAIN = 5;
/** Any category of the manual. */
const ANY = 0;

const godScript = neighbour('godScript', { taskRedDict: {} as Record<number, boolean> });

/** The most chapters that a roll brings. */
const LONGEST_LEAP = 6;

/** The tasks that the server has told of, by kind, and the two that lead on: the main task and the realm's. */
export class TaskManager extends TaskShelves {
  /** The main task. The record stays the same; a new task shows by its `tid`. */
  readonly taskVo = new TaskVO();
  /** The present task of the realm's main line, in one record, too. Its `tid` is 0 before the first. */
  readonly taskTurnVo = new TaskVO();

  // Realm tasks by their task type
  readonly testTaskList: TaskVO[] = [];
  readonly trialTaskList: TaskVO[] = [];
  readonly battleTaskList: TaskVO[] = [];
  readonly deedTaskList: TaskVO[] = [];
  /** Tasks of the manual by category. */
  readonly manualCTaskDict: Record<number, TaskDict> = {};

  // The ranking by chapters, and the player's own place
  readonly rankInfo: (RankedPlayer & { level: number })[] = [];
  myrank = '';
  readonly oneRankVo: Partial<RankVO> = {};

  /** The state of the map of chapters. */
  status = 0;
  adventureTask = 0;

  // The chapter roll, as its panel has left it
  isRolling = 0;
  rollTimes = 0;
  /** Above 0 while a result waits to be shown. */
  rollChapter = 0;
  rollTimeOutId = 0;

  readonly taskCompareFun = taskOrders.taskCompareFun;
  readonly taskCompareFun2 = taskOrders.taskCompareFun2;
  readonly taskCompareFun3 = taskOrders.taskCompareFun3;
  readonly taskCompareFun4 = taskOrders.taskCompareFun4;
  readonly taskCompareFun6 = taskOrders.taskCompareFun6;
  readonly taskCompareFun7 = taskOrders.taskCompareFun7;
  readonly taskCompareFun8 = taskOrders.taskCompareFun8;
  readonly taskCompareFunById = taskOrders.taskCompareFunById;

  static get instance(): TaskManager {
    return instanceOf(TaskManager);
  }

  /** Takes what the server tells of one task. */
  update(kind: TaskKind, record: TaskRecord): void {
    if (kind === 'main') this.updateMainTask(record);
    else if (kind === 'turnup') this.updateTurnupTask(record);
    else if (kind === 'manual') this.updateManualTask(record);
    else this.keep(kind, record);
  }

  updateTurnupTask(record: TaskRecord): void {
    const task = this.turnupTaskDict[record.tid];
    if (task) {
      takeFields(record, task);
      if (this.taskTurnVo.tid === record.tid) takeFields(record, this.taskTurnVo);
      return;
    }
    const added = this.keep('turnup', record);
    const list = REALM_LISTS[added.taskTemplate.taskType as keyof typeof REALM_LISTS];
    if (list) this[list].push(added);
  }

  updateManualTask(record: TaskRecord): void {
    const task = this.keep('manual', record);
    if (!task.hasTemplate) return;
    const category = Number(task.taskTemplate.p1) || 0;
    this.manualCTaskDict[category] ??= {};
    this.manualCTaskDict[category][task.tid] = task;
    const dots = godScript.taskRedDict;
    dots[category] ??= false;
    if (isClaimable(task)) dots[category] = dots[ANY] = true;
  }

  /** Chooses the present task of the realm's main line. Nothing is said unless it is another one. */
  validateTurnMainTask(): void {
    const [next] = Object.values(this.turnupTaskDict).filter(isOpenMainTask).sort(this.taskCompareFun4);
    const current = this.taskTurnVo;
    if (!next || next.tid === current.tid) return;
    DispatcherManager.dispatch(GEvent.COMPLETE_TASK, current.tid);
    Object.assign(current, next);
    DispatcherManager.dispatch(GEvent.GET_NEW_TASK, -next.tid);
  }

  /** All tasks but the main one. */
  get allTasks(): TaskVO[] {
    return TASK_KINDS.flatMap((row) => ('dict' in row ? Object.values(this[row.dict]) : []));
  }

  getTurnupTaskById(id: number): TaskVO | undefined {
    return this.turnupTaskDict[id];
  }

  /** Whether a couple can claim the task: by both, or by what they have done together. */
  checkCpAchTask({ isComp, both, pro, proAnother, taskTemplate, hasTemplate }: TaskVO): boolean {
    if (isComp || !hasTemplate) return false;
    const reached = both === 1 ? Math.min(pro, proAnother) : pro + proAnother;
    return reached >= taskTemplate.maxValue;
  }

  // Chapters

  /** The chapter of the main task; 0 while there is none. */
  get mainChapter(): number {
    return Number.parseInt(this.taskVo.taskTemplate.step ?? '', 10) || 0;
  }

  /** The stretch of chapters that the main task lies in, counted from 1. */
  getCurrChapter(): number {
    const bands = chapterBands();
    if (!this.mainChapter || !bands.length) return 0;
    const index = bands.findIndex(([chapter]) => chapter >= this.mainChapter);
    return (index < 0 ? bands.length : index) + 1;
  }

  /** The last chapter of that stretch. */
  getCurrChapterMax(): number {
    const bands = chapterBands();
    if (!this.mainChapter || !bands.length) return 0;
    return bands[Math.min(this.getCurrChapter(), bands.length) - 1][0];
  }

  /** The last chapter that the player's power admits. */
  get currChapterMax(): number {
    return chapterLimit(standing.power()).chapter;
  }

  // Rolling through chapters, which VIP grades extend

  get isOpenChapterBeat(): boolean {
    return TemplateManager.getConfigValue(ConfigConst.beat_chapter_vip) !== '';
  }

  /** How far the player's VIP grade lets the rolls go. */
  get currVipMax(): number {
    return rollLimit(standing.vip());
  }

  /** Whoever has grown past his chapter may leap ahead: all that one roll can bring lies well within his power. */
  get mayLeap(): boolean {
    if (this.rollTimes) return false;
    const last = Math.min(this.currChapterMax, this.currVipMax);
    return standing.chapter() > FIRST_CHAPTERS && last - standing.chapter() > LONGEST_LEAP;
  }

  /** The VIP grade that leads further. */
  get currChapterNeedVip(): number {
    const steps = rollSteps();
    return (steps.find(({ vip }) => vip > standing.vip()) ?? steps.at(-1))?.vip ?? 0;
  }

  private updateMainTask(record: TaskRecord): void {
    if (record.tid !== this.taskVo.tid) Object.assign(this.taskVo, new TaskVO());
    takeFields(record, this.taskVo);
  }

  /** Stores a task or changes the one that is there. */
  private keep(kind: Exclude<TaskKind, 'main'>, record: TaskRecord): TaskVO {
    const row = TASK_KINDS.find(({ key }) => key === kind) as Exclude<
      (typeof TASK_KINDS)[number],
      { key: 'main' }
    >;
    const dict = this[row.dict];
    const known = dict[record.tid];
    const task = known ?? new TaskVO();
    takeFields(record, task);
    if (known) return task;
    dict[task.tid] = task;
    if ('list' in row) this[row.list].push(task);
    return task;
  }
}

function takeFields(record: TaskRecord, task: TaskVO): void {
  ObjectUtil.oto(record, task);
  task.taskTemplate = TemplateManager.getTaskTempsById(record.tid) ?? new TaskVO().taskTemplate;
}

const isClaimable = (task: TaskVO) => task.taskOver && !task.isComp;

function isOpenMainTask({ isComp, taskTemplate }: TaskVO): boolean {
  const { taskType, needMinLevel = 0 }: TaskTemp = taskTemplate;
  return taskType === REALM_MAIN && !isComp && needMinLevel <= standing.realm();
}
