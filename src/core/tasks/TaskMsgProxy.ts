/*
 * Passes task news from the server to the task manager and sends the player's task requests the
 * other way. The handlers are bound to their messages in `addEvent`; what they store goes into
 * `App.task`, not into the proxy. Where a handler both stores something and dispatches an event,
 * it stores first, so listeners read the new values. Some news is not stored at all and only opens
 * a popup.
 */
import { App } from '../App.ts';
import { DispatcherManager } from '../events/DispatcherManager.ts';
import { request } from '../net/request.ts';
import { stateMessages } from '../net/stateMessages.ts';
import type { RankedPlayer, RankVO } from '../ranks/records.ts';
import { UIManager } from '../screens/UIManager.ts';
import { GEvent } from '../tables/GEvent.ts';
import { Incoming, Outgoing } from '../tables/messages.ts';
import { TASK_KINDS, type TaskKind } from './kinds.ts';
import type { TaskRecord } from './TaskVO.ts';

const { TaskMsgProxy: In } = Incoming;
const { TaskMsgProxy: Out } = Outgoing;

const PLACES = 20;
/** Kinds of news about gold beans. */
const ADVENTURE = 1;
const RED_BAG = 2;
const RED_BAG_WON = 3;
/** How the red bag's popup opens. */
const SEALED = 1;
const WON = 3;

/** The records that changed: one of the main task, lists of all other kinds. */
export type TaskMessage = { main?: TaskRecord } & Partial<Record<Exclude<TaskKind, 'main'>, TaskRecord[]>>;

type ChapterRank = { my?: string } & Record<number, (RankedPlayer & { chapter: number }) | undefined>;
type Goods = { tid: number; count: number }[];

declare module '#core/net/bodies' {
  interface Bodies {
    [In.taskChapterRankUpdate]: ChapterRank;
    [In.message4]: TaskMessage;
    [In.message1110]: Partial<RankVO> & { chapter: number };
    [In.taskGoldbeanUpdate]: { op: number; adventureTask?: number; items?: Goods };
    [In.taskJumpGood]: Record<number, Goods>;
  }
}

/**
 * `record` is a function, so `App.task` is looked up when it is called and not while this class is
 * being defined.
 */
export class TaskMsgProxy extends stateMessages({
  [In.taskMapUpdate]: { record: () => App.task, fields: { status: {} }, event: GEvent.TASK_MAP_UPDATE },
}) {
  protected override addEvent(): void {
    super.addEvent();
    this.hear(In.message4, this.__taskUpdateHandler);
    this.hear(In.taskChapterRankUpdate, this.__taskChapterRankUpdateHandler);
    this.hear(In.message1110, this.__oneRankHandler);
    this.hear(In.taskGoldbeanUpdate, this.__taskGoldbeanUpdateHandler);
    this.hear(In.taskJumpGood, this.__taskJumpGoodHandler);
  }

  // Requests

  /** Claims a finished task. */
  static taskComplete(tid: number): void {
    App.socket.sendArgs(Out.taskComplete, null, tid);
  }

  /** Claims a finished holiday task by its template's `type`. */
  static holidyTaskComplete(type: number): void {
    App.socket.sendArgs(Out.holidyTaskComplete, null, type);
  }

  static getRankList(key: string): void {
    App.socket.sendArgs(Out.getRankList, null, key, null, 'main');
  }

  /** Takes the reward of a chapter box by its progress value. */
  static readonly sendChapter = request<[value: number]>(Out.sendChapter);

  /**
   * `TaskHelp.report` calls this once for each open task that matches a deed.
   */
  static sendNewTaskOver(tid: number): void {
    App.socket.sendArgs(Out.sendNewTaskOver, 0, tid);
  }

  static sendTaskJumpLv(chapters: number): void {
    App.socket.sendArgs(Out.sendTaskJumpLv, 0, chapters);
  }

  static sendTaskRollingLv(): void {
    App.socket.sendArgs(Out.sendTaskRollingLv, 0);
  }

  // News

  /** All records come first: the realm's main task is chosen among them. */
  private __taskUpdateHandler(body: TaskMessage): void {
    // Follows the order of the table, not that of the message. A kind that is absent is left out,
    // but an empty list counts as told and still raises its event.
    const told = TASK_KINDS.filter(({ key }) => body[key]);
    for (const { key } of told) {
      // `main` brings a single record and the other kinds bring lists; wrapping and flattening
      // gives a list either way.
      for (const record of [body[key]].flat() as TaskRecord[]) App.task.update(key, record);
    }
    // Stands before the kinds' events, so that their listeners already find the chosen task in
    // `taskTurnVo`.
    if (body.turnup) App.task.validateTurnMainTask();
    // Kinds that share an event raise it once: `cpAchievement` and `cpAchievementEve` together
    // give one `TASK_COUPLE_UPDATE`. Kinds without an event become '' and are skipped below.
    for (const event of new Set(told.map((kind) => ('event' in kind ? kind.event : '')))) {
      if (event) DispatcherManager.dispatch(event);
    }
  }

  private __taskChapterRankUpdateHandler(body: ChapterRank): void {
    const { rankInfo } = App.task;
    // Without `my` in the message the earlier place stays.
    if (body.my) App.task.myrank = body.my;
    // Emptied in place, because the manager's array is readonly and whoever holds it should see
    // the new ranking.
    rankInfo.length = 0;
    for (let place = 1; place <= PLACES; place++) {
      const told = body[place];
      // Gaps close up: with places 1 and 3 told, the list has two entries, so an index doesn't
      // give the place.
      if (!told) continue;
      const { chapter: level, ...player } = told;
      rankInfo.push({ ...player, level });
    }
    DispatcherManager.dispatch(GEvent.TASK_CHAPTER_RANK_UPDATE);
  }

  private __oneRankHandler(body: Partial<RankVO> & { chapter: number }): void {
    // The chapter is also handed over as `score`, replacing a score that the body may bring; the
    // body itself stays unchanged.
    this.oto({ ...body, score: body.chapter }, App.task.oneRankVo);
  }

  private __taskGoldbeanUpdateHandler(body: { op: number; adventureTask?: number; items?: Goods }): void {
    if (body.op === ADVENTURE) App.task.adventureTask = body.adventureTask ?? 0;
    if (body.op === RED_BAG) showRedBag(SEALED);
    // The `else` belongs to this check alone: a sealed bag opens its popup and raises the event
    // too, a won one only opens the popup.
    if (body.op === RED_BAG_WON) showRedBag(WON, body.items);
    else DispatcherManager.dispatch(GEvent.TASK_GOLDBEAN_UPDATE, 1);
  }

  /** What the chapters that were jumped over have brought, by chapter. */
  private __taskJumpGoodHandler(body: Record<number, Goods>): void {
    UIManager.instance.popupByName(null, 'TaskGoPopUi', body);
  }
}

function showRedBag(mode: number, goods?: Goods): void {
  UIManager.instance.popupByName(null, 'GoldBeanRedPopUi', mode, goods);
}
