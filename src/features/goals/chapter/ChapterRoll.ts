import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { standing } from '#core/gates/standing';
import { msgTip } from '#core/globals';
import { neighbour } from '#core/neighbours';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { Incoming } from '#core/tables/messages';
import { chapterBands, chapterLimit, FIRST_CHAPTERS } from '#core/tasks/chapterLimit';
import { TaskMsgProxy } from '#core/tasks/TaskMsgProxy';
import { Language } from '#core/text/Language';
import { clock } from '#engine';

/** The map that the road of chapters runs on. */
const ROAD = 1;
const LAST_CHAPTER = 950;
const BETWEEN_ROLLS = 1000;
/** After this time without a word from the server the panel is free again. */
const PATIENCE = 10_000;

const taskBar = neighbour('taskBar', { autoTaskSelected: false as boolean });

/** What a chapter has brought. */
export interface Jump {
  /** The chapter, or the first and the last of many. */
  lv: string;
  goods: { tid: number; count: number }[];
}

/** What the rolls before have brought, while their run goes on. */
export const unseen: Jump[] = [];

/** What a roll looks like. */
export interface RollPicture {
  /** Shows a roll, and calls back when its number is wanted. */
  play(wanted: () => void): void;
  /** Shows the number that was drawn, then raises `TASK_ANIME_OVER`. */
  show(chapters: number): void;
  /** The run is over, or waits for its next roll. */
  rest(): void;
}

/**
 * A run of chapter rolls. Each asks the server for a number, shows it, and takes it; then the next one follows. Its
 * values stand in the task state, where other screens look for them. A refusal or a lost connection ends the run.
 */
export class ChapterRoll {
  private patience = 0;

  constructor(private readonly picture: RollPicture) {
    DispatcherManager.addListener(GEvent.CHAPTER_ROLL, this.run, this);
    DispatcherManager.addListener(GEvent.TASK_ANIME_OVER, this.take, this);
    DispatcherManager.addListener(GEvent.TASK_JUMP_UPDATE, this.answered, this);
    DispatcherManager.addListener(KsEvent.GAME_RECONNECTION, this.stop, this);
    App.socket.addEventListener(Incoming.CommonMsgProxy.serverAlert, this.refused, this);
  }

  /** The player wants to roll: how often, asks the next screen. */
  ask(): void {
    if (!App.task.isRolling && App.scene.sceneType !== ROAD) msgTip(Language.getString('kelb_task_9'));
    const refusal = this.whyNotAsk();
    if (refusal) msgTip(refusal);
    else App.ui.popupByName(null, 'ChapterRollFrame');
  }

  stop(): void {
    const { task } = App;
    clock.clearTimeout(task.rollTimeOutId);
    clock.clearTimeout(this.patience);
    task.rollTimes = task.isRolling = task.rollChapter = task.rollTimeOutId = 0;
    this.picture.rest();
    // No further roll shows it.
    if (unseen.length) void App.ui.popupByName(null, 'TaskGoPopUi', {});
  }

  dispose(): void {
    this.stop();
    DispatcherManager.removeListener(GEvent.CHAPTER_ROLL, this.run, this);
    DispatcherManager.removeListener(GEvent.TASK_ANIME_OVER, this.take, this);
    DispatcherManager.removeListener(GEvent.TASK_JUMP_UPDATE, this.answered, this);
    DispatcherManager.removeListener(KsEvent.GAME_RECONNECTION, this.stop, this);
    App.socket.removeEventListener(Incoming.CommonMsgProxy.serverAlert, this.refused, this);
  }

  private run(): void {
    const { task } = App;
    clock.clearTimeout(task.rollTimeOutId);
    const refusal = task.rollTimes > 0 && this.whyNotRoll();
    if (refusal) msgTip(refusal);
    if (task.isRolling) return;
    if (refusal || task.rollTimes <= 0) {
      this.stop();
      return;
    }
    task.isRolling = 1;
    this.picture.play(() => {
      TaskMsgProxy.sendTaskRollingLv();
      this.patience = clock.setTimeout(() => this.stop(), PATIENCE);
    });
  }

  /** The number has been seen. */
  private take(): void {
    if (App.task.rollChapter > 0) TaskMsgProxy.sendTaskJumpLv(App.task.rollChapter);
  }

  private answered(): void {
    if (App.task.rollChapter > 0) this.picture.show(App.task.rollChapter);
    else if (App.task.isRolling) this.taken();
  }

  private taken(): void {
    const { task } = App;
    clock.clearTimeout(this.patience);
    task.rollTimes = Math.max(0, task.rollTimes - 1);
    task.isRolling = 0;
    this.picture.rest();
    if (!task.rollTimes) return;
    task.rollTimeOutId = clock.setTimeout(
      () => DispatcherManager.dispatch(GEvent.CHAPTER_ROLL),
      BETWEEN_ROLLS,
    );
  }

  private refused(): void {
    if (App.task.isRolling) this.stop();
  }

  private whyNotAsk(): string {
    const { task, playerVo } = App;
    if (task.isRolling) return Language.getString('moncamp16');
    if (playerVo.chapter <= FIRST_CHAPTERS)
      return Language.getString('chapter_roll_from', FIRST_CHAPTERS + 1);
    if (taskBar.autoTaskSelected) return Language.getString('kelb_task_11');
    const end = whyNoFurther();
    if (end) return end;
    if (task.currVipMax <= playerVo.chapter)
      return Language.getString('kelb_task_2', task.currChapterNeedVip);
    return task.rollTimes > 0 ? Language.getString('kelb_task_7') : '';
  }

  private whyNotRoll(): string {
    const { task, playerVo } = App;
    if (task.isRolling) return Language.getString('moncamp16');
    const end = whyNoFurther();
    if (end) return end;
    return task.currVipMax <= playerVo.chapter ? Language.getString('kelb_task_5', task.currVipMax) : '';
  }
}

/** No chapters ahead, or not the power for them. */
function whyNoFurther(): string {
  const { task, playerVo } = App;
  const last = chapterBands().at(-1)?.[0] || LAST_CHAPTER;
  if (playerVo.chapter >= last) return Language.getString('kelb_task_4');
  return task.currChapterMax < playerVo.chapter ? Language.getString('kelb_task_3', powerNeeded()) : '';
}

/** The power that leads beyond the present stretch of chapters. */
export const powerNeeded = () => Math.trunc(chapterLimit(standing.power()).power);
