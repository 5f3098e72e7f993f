/*
 * Describes the kinds of tasks in one table, from which both the types and the storage are
 * derived. The strings in a row are real field names: `TaskShelves` creates fields under them, and
 * `TaskManager`, which extends it, fills them through the same rows. `TaskMsgProxy` walks the
 * table to find the records in a message and the events to raise, so the order of the rows is also
 * the order in which kinds are handled. A new row therefore brings its key, its fields and its
 * event along.
 */
import { GEvent } from '../tables/GEvent.ts';
import type { TaskVO } from './TaskVO.ts';

/**
 * `main` has neither list nor dict, since the manager keeps that task in a single record. `turnup`
 * has only a dict; its tasks are spread over lists by their task type. Each other kind needs its
 * dict, because the manager looks there to tell a known task from a new one.
 */
interface Kind {
  /** Under which the kind's records stand in the server's message. */
  key: string;
  /** The tasks in the order in which they came. */
  list?: string;
  /** The same by id. */
  dict?: string;
  /** Tells that some have changed. */
  event?: string;
}

/** The kinds of tasks, and where the task manager keeps each. */
export const TASK_KINDS = [
  { key: 'main', event: GEvent.TASK_MAIN_UPDATE },
  { key: 'day', list: 'dayTaskList', dict: 'dayTaskDict', event: GEvent.TASK_DAY_UPDATE },
  { key: 'timeLmt', list: 'timeLmtTaskList', dict: 'timeLmtTaskDict' },
  { key: 'branch', list: 'branchTaskList', dict: 'branchTaskDict' },
  { key: 'goal', list: 'goalTaskList', dict: 'goalTaslDict', event: GEvent.TASK_GOAL_UPDATE },
  { key: 'qqpet', list: 'qqpetTaskList', dict: 'qqpetTaskDict' },
  { key: 'turnup', dict: 'turnupTaskDict', event: GEvent.TASK_TURNUP_UPDATE },
  {
    key: 'cpAchievement',
    list: 'cpAchievementList',
    dict: 'cpAchievementDict',
    event: GEvent.TASK_COUPLE_UPDATE,
  },
  {
    key: 'cpAchievementEve',
    list: 'cpAchievementEveList',
    dict: 'cpAchievementEveDict',
    event: GEvent.TASK_COUPLE_UPDATE,
  },
  { key: 'family', list: 'familyTaskList', dict: 'familyTaskDict', event: GEvent.TASK_FAMILY_UPDATE },
  {
    key: 'achievement',
    list: 'achievementTaskList',
    dict: 'achievementTaskDict',
    event: GEvent.TASK_ACHIEVEMENT_UPDATE,
  },
  {
    key: 'turnBrand',
    list: 'turnBrandTaskList',
    dict: 'turnBrandTaskDict',
    event: GEvent.TURNBRAND_TASK_UPDATE,
  },
  { key: 'goback', list: 'gobackTaskList', dict: 'gobackTaskDict', event: GEvent.TASK_GOBACK_UPDATE },
  {
    key: 'monterRecord',
    list: 'monterRecordTaskList',
    dict: 'monterRecordTaskDict',
    event: GEvent.TASK_MONTERRECORD_UPDATE,
  },
  { key: 'holiday', list: 'holidayTaskList', dict: 'holidayTaskDict', event: GEvent.TASK_HOLIDAY_UPDATE },
  { key: 'shareV', list: 'shareVTaskList', dict: 'shareVTaskDict', event: GEvent.TASK_HOLIDAY_UPDATE },
  { key: 'archery', list: 'archeryTaskList', dict: 'archeryTaskDict', event: GEvent.TASK_ARCHERY_UPDATE },
  {
    key: 'godScript',
    list: 'godScriptTaskList',
    dict: 'godScriptTaskDict',
    event: GEvent.TASK_GOD_SCRIPT_UPDATE,
  },
  {
    key: 'immBattle',
    list: 'immBattleTaskList',
    dict: 'immBattleTaskDict',
    event: GEvent.TASK_IMM_BATTLE_UPDATE,
  },
  {
    key: 'godwillCall',
    list: 'godwillCallTaskList',
    dict: 'godwillCallTaskDict',
    event: GEvent.GODWILL_TASK_UPDATE,
  },
  {
    key: 'apprentice',
    list: 'apprenticeTaskList',
    dict: 'apprenticeTaskDict',
    event: GEvent.APPRENTICE_SHIP_TASK_SCORE,
  },
  { key: 'manual', list: 'manualTaskList', dict: 'manualTaskDict', event: GEvent.TASK_MANUAL_UPDATE },
  {
    key: 'fairyland',
    list: 'fairylandTaskList',
    dict: 'fairylandTaskDict',
    event: GEvent.TASK_FAIRYLAND_UPDATE,
  },
  { key: 'goldBean', list: 'goldBeanTaskList', dict: 'goldBeanTaskDict', event: GEvent.TASK_GOLDBEAN_UPDATE },
  {
    key: 'redEnvelope',
    list: 'redEnvelopeTaskList',
    dict: 'redEnvelopeTaskDict',
    event: GEvent.TASK_REDENVELOPE_UPDATE,
  },
] as const satisfies readonly Kind[];

/**
 * Thanks to `as const` the rows keep their literal strings, so the types below are unions of exact
 * names and not plain `string`.
 */
type Row = (typeof TASK_KINDS)[number];
export type TaskKind = Row['key'];
/**
 * `Extract` drops the rows without a list, here `main` and `turnup`, so no such field is promised
 * for them.
 */
type ListName = Extract<Row, { list: string }>['list'];
type DictName = Extract<Row, { dict: string }>['dict'];

/** Ids to tasks. Walked in rising order. */
export type TaskDict = Record<number, TaskVO>;
/**
 * Gives the row `day`, for example, `dayTaskList: TaskVO[]` and `dayTaskDict: TaskDict`. The
 * compiler can't see fields that are assigned under computed names, hence the cast to this type at
 * the end of the class.
 */
type Shelves = Record<ListName, TaskVO[]> & Record<DictName, TaskDict>;

/** An empty list and table for each kind, under their names. */
export const TaskShelves = class {
  /**
   * Runs before the field initialisers of a subclass, so a subclass that initialises a field of
   * the same name would replace the one made here.
   */
  constructor() {
    for (const { list, dict } of TASK_KINDS as readonly Kind[]) {
      // A fresh array for each row and each instance, so that no two kinds share their tasks.
      if (list) Object.assign(this, { [list]: [] });
      if (dict) Object.assign(this, { [dict]: {} });
    }
  }
} as new () => Shelves;
