import { App } from '#core/App';
import { contributions } from '#core/contributions';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import { standing } from '#core/gates/standing';
import { errorNull } from '#core/globals';
import {
  giveWayToBoss,
  holdRoad,
  isPlayerCalm,
  isRoadFree,
  isRoadOpen,
  isUninvited,
} from '#core/player/onFreeRoad';
import { instanceOf } from '#core/services';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { KsEvent } from '#core/tables/KsEvent';
import { StaticData } from '#core/tables/StaticData';
import { Deed, Measure } from '#core/tasks/deeds';
import { DateUtil } from '#core/text/DateUtil';
import { type DisplayObject, now } from '#engine';
import { TaskBar } from '#hud/task/TaskBar';
import { SceneType } from '#scene/SceneType';
import { Alert } from '#widgets/dialogs/Alert';
import { isShowTime } from './arrow/isShowTime.ts';
import { NoviceArrowManager } from './arrow/NoviceArrowManager.ts';
import { frontScreen } from './frontScreen.ts';
import { NewPlotPopUi } from './NewPlotPopUi.ts';
import type { NoviceNodeBase } from './NoviceNodeBase.ts';
import { canBeDone, presentFulfilment } from './tasks/fulfilment.ts';

type GuideClass = new () => NoviceNodeBase;
type GuideIds = Extract<keyof typeof GuideConst, `ID_${string}`>;

declare module '#core/contributions' {
  interface Feature {
    /** Lessons of the tutorial, by the name that `GuideConst` has for their id or for a list of ids. */
    guides?: Partial<Record<GuideIds, GuideClass>>;
  }
}

/** So many heartbeats a lesson goes on undisturbed. Then it begins anew as soon as its arrow is out of sight. */
const PATIENCE = 2;
/**
 * So many heartbeats the player has a task to himself before a hand leads to where it is fulfilled; twice as many after
 * each hand that has changed nothing.
 */
const OWN_TIME = 8;
/** The same for a task that lacks goods or grades. The next foes may bring them, the road does. */
const LACKS = 4 * OWN_TIME;
/** So often a lesson comes back at once. Afterwards it leaves as much time. */
const AT_ONCE = 2;
/** Heartbeats after which whoever is done on a screen is shown the way out. */
const LOOKS_AROUND = 3;
/** So often it comes at once where the screen is open. */
const MOST_HANDS = 3;
/** So many heartbeats a screen may take to open. */
const OPENS = 3;
/** Milliseconds until whoever is too weak for the road is shown again what makes him stronger, and if he has followed. */
const [GROWS, GROWS_ON] = [180_000, 5000];
/** Tasks of these kinds are fulfilled along the road. */
const ROAD: readonly number[] = [Deed.STAGE, Deed.BOSS, Deed.KILL, Deed.CHAPTER_BOSS, Measure.CHAPTERS];
/** What leads to the realm's task where it has no lesson of its own. */
const LED: readonly number[] = [GuideConst.ID_TU_TASKS_GET_REWARD, GuideConst.ID_AUTO_TASK];
/** Callbacks that start a lesson in turn when theirs gives way. More are not heard, or they might never end. */
const MOST_IN_TURN = 10;

const freshTurn = (state: string) => ({ state, beats: 0, hands: 0, isSeen: false, led: 0, unseen: 0 });

const wayOf = (screen: DisplayObject | undefined) => `${App.task.taskTurnVo.tid} ${screen?.constructor.name}`;

/** Runs the lessons of the tutorial, one at a time. `App.guide` */
export class GuideManager {
  private readonly _classDic = new Map<number, GuideClass>();
  private _currNovice: NoviceNodeBase | null = null;
  private _callFun: (() => void) | null = null;
  private _thisObj: unknown = null;
  private detectTimes = 0;
  /** The lesson that the last heartbeat saw. It stays when that one has ended. */
  private currNoviceingTid = 0;
  /**
   * The realm's task as it stands: for how many heartbeats nothing has pointed at it, how many hands have led to it in
   * vain, and whether one was seen. The heartbeats that led to the last hand count again if it was taken away, and how many
   * in a row nobody has seen.
   */
  private turn = freshTurn('');
  /**
   * By task the screens that a hand has led through, and whether it has shown the way out. Whoever comes back to one by
   * himself does so on purpose.
   */
  private readonly waysOut = new Map<string, boolean>();
  /** Heartbeats in which what opens was opened by a tap that the hand has shown. */
  private follows = 0;
  /** Heartbeats for which the player has been done there. */
  private idle = 0;
  /** The day on which a lesson was shown that comes once a day. */
  private readonly shownOn = new Map<number, number>();
  /** When a hand shows again what makes a player stronger who is too weak for the road. */
  private growsAt = 0;

  static get instance(): GuideManager {
    return instanceOf(GuideManager);
  }

  init(): void {
    this._classDic.clear();
    for (const guides of contributions('guides')) {
      for (const name of Object.keys(guides) as GuideIds[]) {
        for (const id of [GuideConst[name]].flat())
          this.addNoviceClass(Number(id), guides[name] as GuideClass);
      }
    }
    this.initEvent();
  }

  private initEvent(): void {
    DispatcherManager.addListener(GEvent.COMPLETE_TASK, this.__taskCompleteHandler, this);
    DispatcherManager.addListener(GEvent.GET_NEW_TASK, this.__taskCompleteHandler, this);
    DispatcherManager.addListener(GEvent.TASK_TURNUP_UPDATE, this.__taskUpdateHandler, this);
    DispatcherManager.addListener(GEvent.SCENE_SWITCH, this.__sceneSwitchHandler, this);
    DispatcherManager.addListener(KsEvent.HEARTBEAT, this.__reGuideHandler, this);
  }

  get currNovice(): NoviceNodeBase | null {
    return this._currNovice;
  }

  get isNoviceing(): boolean {
    return this._currNovice !== null;
  }

  /** The player sees an arrow now. A lesson may also wait for its moment, or go on without one. */
  get isPointing(): boolean {
    const { arrowView } = NoviceArrowManager.instance;
    return this.isNoviceing && !!arrowView?.stage && arrowView.visible && !isShowTime();
  }

  /** Whoever has seen this hand before goes on looking at the fight: it comes without its shade. */
  get isRepeating(): boolean {
    return this.turn.hands > 0 && !App.ui.existUI;
  }

  addNoviceClass(id: number, type: GuideClass): void {
    if (this._classDic.has(id)) errorNull(`存在相同任务id指引,tid:${id}`);
    this._classDic.set(id, type);
  }

  /**
   * Starts a lesson in place of the running one. The callback runs once the lesson ends or gives way to another; it
   * never does when no lesson starts: in the review build, under an unknown id, or while a new plot waits to be read.
   */
  do(id: number, callback?: () => void, receiver?: unknown): void {
    const type = this._classDic.get(id);
    if (StaticData.BANSHU || !type || this.waitsForPlot()) return;
    for (let turn = 0; this._currNovice; turn++) {
      const ended = this.release();
      if (turn < MOST_IN_TURN) ended();
    }
    this._callFun = callback ?? null;
    this._thisObj = receiver;
    const guide = GObj.create(type);
    this._currNovice = guide;
    guide.tid = id;
    guide.addEventListener(GEvent.NOVICE_NODE_COMPLETE, this.__completeHandler, this);
    guide.start();
    DispatcherManager.dispatch(GEvent.GUIDE_START);
  }

  /** A screen's report to the running lesson, and its answer. */
  execute(type: string, ...values: unknown[]): unknown {
    return this._currNovice?.execute(type, ...values) ?? null;
  }

  /** Ends the running lesson without a word. Answers the callback of whoever started it. */
  private release(): () => void {
    const { _currNovice: guide, _callFun: callback, _thisObj: receiver } = this;
    this._currNovice = this._callFun = this._thisObj = null;
    guide?.removeEventListener(GEvent.NOVICE_NODE_COMPLETE, this.__completeHandler, this);
    guide?.dispose();
    return () => callback?.call(receiver);
  }

  private __completeHandler(): void {
    this.release()();
    DispatcherManager.dispatch(GEvent.GUIDE_END);
  }

  private __taskCompleteHandler(id: number): void {
    // The story goes on at once, as the answer to the tap that has claimed a reward.
    if (id < 0 && !isPlayerCalm() && this.waitsForPlot(isRoadOpen())) return;
    // What a task takes comes with the one before, and may still be on its way.
    if (id > 0 || (id && canBeDone())) this.do(id);
  }

  /** The player has done what the task asks for without its lesson. Within a screen that still leads the way out. */
  private __taskUpdateHandler(): void {
    const { tid, taskOver } = App.task.taskTurnVo;
    if (taskOver && this._currNovice?.tid === -tid && !App.ui.existUI) this._currNovice.dispose();
  }

  /** What a lesson shows on one map may have no place on the next. It comes back where it has. */
  private __sceneSwitchHandler(): void {
    if (!this._currNovice) return;
    const { arrowView } = NoviceArrowManager.instance;
    if (arrowView?.target) this.excuse(this._currNovice);
    NoviceArrowManager.instance.dispose();
  }

  /** The player hasn't turned away from a hand that the automatic run takes along: it comes back with the road. */
  private excuse({ tid }: NoviceNodeBase): void {
    const { turn } = this;
    turn.isSeen = false;
    if (LED.includes(tid)) this.takeBack();
  }

  private takeBack(): void {
    const { turn } = this;
    if (turn.led) Object.assign(turn, { beats: turn.led, led: 0, hands: turn.hands - 1 });
  }

  /** Some tasks open a new part of the story. No lesson runs before the player has read of it. */
  private waitsForPlot(isTime = isRoadFree() && isPlayerCalm()): boolean {
    const { tid, taskOver } = App.task.taskTurnVo;
    const { ID_NEW_PLOT_ARRAY: tasks, ID_NEW_PLOT_DICT: states } = GuideConst;
    if (taskOver || !tasks.includes(tid) || NewPlotPopUi.hasRead(tid)) return false;
    // Nobody reads in a fight; the next heartbeat asks again.
    if (!states[tid] && isTime) {
      states[tid] = 1;
      const popup = App.ui.popup(null, NewPlotPopUi);
      holdRoad(popup);
      giveWayToBoss(popup, () => NewPlotPopUi.forget(tid));
    }
    return true;
  }

  // Lessons that come back

  private __reGuideHandler(): void {
    this.watch();
    if (this.leadToFulfilment() || this.leadOn() || this.leadOut() || this.isPlayerBusy) return;
    if (this._currNovice && !this.hasLostArrow(this._currNovice)) return;
    if (App.scene.sceneType === SceneType.FIRST_RUN) return;
    const task = App.task.getTurnupTaskById(App.task.taskTurnVo.tid);
    if (!task?.hasTemplate) return;
    if (!task.taskOver) {
      // Another map has taken the hand away; it comes back in its time. Until then others may lead.
      const { tid = 0 } = this._currNovice ?? {};
      if (LED.includes(tid) || this.comesTomorrow(tid)) this._currNovice?.dispose();
      if (this.mayComeBack(-task.tid)) this.do(-task.tid);
    }
    // A fight that finishes a task is told of first; the reward waits on the road.
    else if (App.scene.sceneType === SceneType.CHAPTER_BOSS) return;
    else if (GuideConst.ID_TU_TASKS_GET_REWARD_ARRAY.includes(task.tid)) {
      this.do(GuideConst.ID_TU_TASKS_GET_REWARD);
    }
  }

  private watch(): void {
    const { tid, pro } = App.task.taskTurnVo;
    const state = `${tid} ${pro}`;
    if (state !== this.turn.state) this.turn = freshTurn(state);
    const { turn } = this;
    const screen = frontScreen();
    if (this.follows-- > 0 && screen?.closeBtn) this.noteWay(screen);
    if (this.isPointing) {
      Object.assign(turn, { isSeen: true, unseen: 0 });
      this.noteShown();
      return;
    }
    // Something may have covered it until its time was up.
    if (turn.led && !turn.isSeen && !this._currNovice && turn.unseen < AT_ONCE) {
      turn.unseen++;
      this.takeBack();
    }
    if (this.isOnRoad) turn.beats++;
  }

  /** A hand of its own for the realm's task. */
  private lead(id: number): void {
    const { turn } = this;
    const led = Math.max(turn.beats, OWN_TIME * 2 ** turn.hands);
    Object.assign(turn, { led, beats: 0, hands: turn.hands + 1, isSeen: false });
    this.do(id);
  }

  private get isOnRoad(): boolean {
    return App.scene.sceneType === SceneType.CHAPTER && !this.isPlayerBusy;
  }

  /** Whoever turns away from a lesson sees it again, ever more seldom; one that ends at a choice comes tomorrow. */
  private mayComeBack(id: number): boolean {
    const { turn } = this;
    if (!this._classDic.has(id) || !canBeDone()) return false;
    if (this.comesTomorrow(id)) return false;
    if (turn.isSeen) Object.assign(turn, { isSeen: false, beats: 0, hands: turn.hands + 1 });
    return turn.hands <= AT_ONCE || turn.beats >= OWN_TIME * 2 ** (turn.hands - AT_ONCE - 1);
  }

  private comesTomorrow(id: number): boolean {
    return GuideConst.NOT_REPEAT_TASK.includes(id) && this.shownOn.get(id) === DateUtil.getDayNumber();
  }

  /** Leads to what only the player can do, at once when its screen is open. Answers whether a hand begins to do so. */
  private leadToFulfilment(): boolean {
    const { turn } = this;
    // A lesson may wait for something that has no place beside this task.
    const isTaught = this.isPointing || this._currNovice?.tid === GuideConst.ID_TU_TASKS_GET_REWARD;
    const fulfilment = isTaught ? undefined : presentFulfilment();
    if (!fulfilment || App.layer.topLayer.isCovered) return false;
    const mayComeAtOnce = !this._currNovice && turn.hands < MOST_HANDS;
    const isThere = mayComeAtOnce && App.ui.hasUI(fulfilment.screen);
    const isDue = this.isOnRoad && turn.beats >= OWN_TIME * 2 ** turn.hands;
    if (!isThere && (!isDue || this._classDic.has(-App.task.taskTurnVo.tid))) return false;
    this.lead(GuideConst.ID_TU_TASKS_GET_REWARD);
    return true;
  }

  /**
   * What the road brings waits while the character stands still: a hand shows the switch that has it run, and what makes
   * him stronger once the road is too hard for him.
   */
  private leadOn(): boolean {
    const { turn } = this;
    const { taskOver, taskTemplate } = App.task.taskTurnVo;
    const { autoTaskBtn, autoTaskSelected, growsBy } = TaskBar.instance;
    if (growsBy) return this.leadToGrow();
    const isRoad = ROAD.includes(taskTemplate.type);
    const ownTime = isRoad ? OWN_TIME : LACKS;
    const isDue = this.isOnRoad && !this._currNovice && turn.beats >= ownTime * 2 ** turn.hands;
    if (!isDue || taskOver || !(isRoad || !canBeDone())) return false;
    if (autoTaskSelected || !autoTaskBtn?.isVisible) return false;
    // The way there clears itself; the master waits for a challenge.
    const isClosed = standing.chapter() < StaticData.TASK_AUTO_ID;
    if (isClosed && App.task.taskVo.taskTemplate.type !== Deed.CHAPTER_BOSS) return false;
    this.lead(GuideConst.ID_AUTO_TASK);
    return true;
  }

  /** As long as power lacks: soon again for whoever follows, and now and then for everybody else. */
  private leadToGrow(): boolean {
    const isDue = this.isOnRoad && !this._currNovice && this.turn.beats >= OWN_TIME && now() >= this.growsAt;
    if (isDue) this.do(GuideConst.ID_AUTO_TASK);
    return isDue;
  }

  /** The player has followed the hand to something, which may lie on a screen. */
  noteFollowed(target: DisplayObject): void {
    this.turn.led = this.idle = 0;
    const screen = frontScreen();
    // Whoever is led in once more is shown the way out once more.
    if (target !== screen?.closeBtn)
      for (const [way, isShown] of this.waysOut) if (isShown) this.waysOut.delete(way);
    if (screen?.contains(target)) this.noteWay(screen);
    this.follows = App.task.taskTurnVo.taskOver ? 0 : OPENS;
    this.noteShown();
    if (this._currNovice?.tid === GuideConst.ID_AUTO_TASK) this.growsAt = now() + GROWS_ON;
  }

  private noteShown(): void {
    const [tid, today] = [this._currNovice?.tid, DateUtil.getDayNumber()];
    if (tid) this.shownOn.set(tid, today);
    if (tid === GuideConst.ID_AUTO_TASK) this.growsAt = now() + GROWS;
  }

  private noteWay(screen: DisplayObject): void {
    // Whoever reads a question answers it, and what has come by itself is no way.
    if (screen instanceof Alert || isUninvited(screen)) return;
    const way = wayOf(screen);
    if (!this.waysOut.has(way)) this.waysOut.set(way, false);
  }

  /** Whoever is done on a screen that a hand has led through is shown the way out: what comes next waits on the road. */
  private leadOut(): boolean {
    const way = wayOf(frontScreen());
    if (this.waysOut.get(way) !== false || this.isPointing) this.idle = 0;
    else if (++this.idle >= this.patience) {
      this.waysOut.set(way, true);
      this.do(GuideConst.ID_TU_TASKS_GET_REWARD);
      return true;
    }
    return false;
  }

  /** What the player did last may still be on show, and what is left he may be about to do. */
  private get patience(): number {
    if (canBeDone() || TaskBar.instance.growsBy) return 2 * OWN_TIME;
    return this._currNovice ? OWN_TIME : LOOKS_AROUND;
  }

  /** Whoever answers what is open, or hears a story, is taught later. */
  private get isPlayerBusy(): boolean {
    return App.ui.existUI || App.layer.topLayer.isCovered || !!App.story.storyInfo.currNameId;
  }

  /** A lesson that has been going on for a while, and whose arrow nobody can see. */
  private hasLostArrow({ tid }: NoviceNodeBase): boolean {
    const { arrowView } = NoviceArrowManager.instance;
    const isSame = tid === this.currNoviceingTid;
    // A fight with a boss hides it, or has a moment for it; so does the great skill's picture.
    const isSeen = (arrowView?.stage && arrowView.visible) || isShowTime() || App.announcements.isFighting;
    if (isSame && this.detectTimes >= PATIENCE && !isSeen) {
      this.detectTimes = 0;
      return true;
    }
    if (isSame) this.detectTimes++;
    this.currNoviceingTid = tid;
    return false;
  }
}
