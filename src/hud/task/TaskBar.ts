import { App } from '#core/App';
import { standing } from '#core/gates/standing';
import { msgTip } from '#core/globals';
import { neighbour } from '#core/neighbours';
import { instanceOf } from '#core/services';
import { EffectData } from '#core/tables/EffectData';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { chapterBands, chapterLimit, isPastRoad } from '#core/tasks/chapterLimit';
import { type ChapterStage, stageOf } from '#core/tasks/chapterStage';
import { Deed } from '#core/tasks/deeds';
import { TaskHelp } from '#core/tasks/TaskHelp';
import { TaskMsgProxy } from '#core/tasks/TaskMsgProxy';
import { Language } from '#core/text/Language';
import type { TextKey } from '#core/text/TextTable';
import { later } from '#core/time/later';
import { type Button, Events, type Group, type Label, localStore, now, type ToggleButton } from '#engine';
import { isRed } from '#redpoint/anyRed';
import { showDot } from '#widgets/base/dots';
import type { MeanEffect } from '#widgets/base/MeanEffect';
import { shrinkToFit } from '#widgets/base/shrinkToFit';
import { Alert } from '#widgets/dialogs/Alert';
import { showPart } from '#widgets/dialogs/showPart';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import { SMALLEST_NAME } from '#widgets/look/index';
import { BarView } from '../base/BarView.ts';
import { isThere } from '../base/doors.ts';
import { placesToGrow, type WayToGrow } from '../base/growing.ts';
import { arrangeAboveDock } from './aboveDock.ts';
import type { ExorcismTip } from './ExorcismTip.ts';
import './ExorcismTip.ts';
import { LOOK_AGAIN, MainTaskRun } from './MainTaskRun.ts';
import { TurnUpToolsBar } from './TurnUpToolsBar.ts';
import { toMainBoss } from './toMainBoss.ts';

const NORMAL = 0xe6ebd5;
const BEYOND = 0xff0000;
/** How far the light of a free way reaches beyond the button. */
const HALO = 1.45;
/** Between the two buttons; and what the plate of the way takes beside its word. */
const TEXT_ROOM = 208;
const WAY_ROOM = 28;
/** Whose automatic run is on, so that it goes on after the page was opened anew. */
const RUNNING = 'automaticTasks';
/** So many chapters before automatic tasks open, their switch appears and tells of them. */
const AHEAD = 2;

/** After so many heartbeats whoever is too weak is told anew what can be raised: anything he finds may change it. */
const ASK_AGAIN = 5;
/** Milliseconds for which it holds what a way has brought last: meanwhile goods for something else may have come. */
const REMEMBERED = 600_000;
/** More than any way brings: nobody knows what waits there. */
const UNKNOWN = Number.MAX_SAFE_INTEGER;
/** Which ways to grow stronger the player is shown. */
const TOO_WEAK = 1;

/** The chapter from which free sweeps and meetings with the fairy wait behind the round button. */
const VISITS_FROM = 10;
const sweeps = neighbour('raid', { hasFree: false });
const fairy = neighbour('askFairy', { isDue: false });
const goods = neighbour('goods', { onekeySmeltingEquip: (): void => {} });

/** What to do next on the road of chapters. A tap leads there; what is finished claims itself. */
export class TaskBar extends BarView {
  declare backGroup: Group;
  declare levelTxt: Label;
  declare nameTxt: Label;
  declare taskTxt: Label;
  declare wayTxt: Label;
  declare wayGroup: Group;
  /** A light for each stage that lies behind the player, and a dark one for each of the chapter. */
  declare proGroup: Group;
  declare restGroup: Group;
  declare autoTaskBtn: ToggleButton;
  declare potBtn: Button & { effGroup: Group };
  declare exorcismGroup: ExorcismTip;
  /** For a player who is too weak to go on: where he can raise something now. */
  growsBy: WayToGrow | undefined;
  /** The player is strong enough for the chapter. */
  private isCanAuto = false;
  private beats = 0;
  /** Knows what an automatic run is, and need not be asked again. */
  private hasAgreed = false;
  private isAuto = false;
  /** The run was on when something took the player elsewhere. It goes on once he is back on the road. */
  private isResting = false;
  private stopWaiting = () => {};
  private chapterMc: MeanEffect | null = null;
  private readonly run = new MainTaskRun(this);
  /** How much power each way has brought last, and until when that holds. */
  private readonly walked = new Map<WayToGrow, { gain: number; until: number }>();

  static get instance(): TaskBar {
    return instanceOf(TaskBar);
  }

  /** An automatic run goes from boss to boss. Whoever takes the player elsewhere switches it off for that time. */
  get autoTaskSelected(): boolean {
    return this.isAuto;
  }

  set autoTaskSelected(isAuto: boolean) {
    this.isResting = !isAuto && (this.isAuto || this.isResting);
    this.isAuto = isAuto;
    if (!this.initFinish) return;
    this.autoTaskBtn.selected = isAuto;
    this.showGoal();
    this.showLeap();
  }

  get autoTaskState(): boolean {
    return this.isAuto;
  }

  set autoTaskState(isAuto: boolean) {
    this.autoTaskSelected = isAuto;
  }

  /** For good: the player wants it, or it doesn't get on without him. */
  stopAuto(): void {
    localStore.remove(RUNNING);
    this.autoTaskSelected = false;
    this.isResting = false;
  }

  /** The panel of the realm's task, while it shows one. */
  get turnTaskBar(): TurnUpToolsBar | null {
    const panel = TurnUpToolsBar.instance;
    return panel.turnVo ? panel : null;
  }

  // Hooks

  override initSkin(): void {
    if (!this._initSkin) Object.assign(this, { horizontalCenter: -88, bottom: 206 });
    super.initSkin();
  }

  override initView(): void {
    this.autoTaskBtn.autoToggle = false;
    showPart(this.potBtn, App.uiset.isRegistered(UIConst.TASK));
  }

  override initEvent(): void {
    this.backGroup.addEventListener(Events.TOUCH_TAP, this.__taskClickHandler, this);
    this.autoTaskBtn.addEventListener(Events.TOUCH_TAP, this.__changeAutoTaskHandler, this);
    this.potBtn.addEventListener(Events.TOUCH_TAP, this.__potBtnClickHandler, this);
    this.listen(GEvent.TASK_MAIN_UPDATE, this.__taskUpdateHandler);
    this.listen([GEvent.TASK_TURNUP_UPDATE, GEvent.FCUL_CHANGE], this.showGoal);
    this.listen(GEvent.CHAPTER_CHANGE, this.isDisplayAutoBtn);
    this.listen(GEvent.SCENE_SWITCH, this.arrive);
    this.listen([GEvent.RAID_INFO_UPDATE, GEvent.ASK_FAIRY_INFO, GEvent.TOTAL_FIGHT_CHANGE], this.showLeap);
    this.listen(GEvent.INDULGE_UPDATE, this.__checkIndulge);
    this.listen(KsEvent.HEARTBEAT, this.__heartbeatHandler);
    this.listen([GEvent.TOTAL_FIGHT_CHANGE, GEvent.CONFIG_TEMP_UPDATE], () => {
      if (!this.isCanAuto) this.__taskUpdateHandler();
    });
  }

  override initData(): void {
    this.autoTaskBtn.selected = this.isAuto;
    this.isDisplayAutoBtn();
    this.__taskUpdateHandler();
    if (localStore.get(RUNNING) !== String(App.playerVo.uid)) return;
    this.hasAgreed = this.isResting = true;
    this.arrive();
  }

  override show(): void {
    super.show();
    arrangeAboveDock();
  }

  override hide(): void {
    super.hide();
    arrangeAboveDock();
  }

  /** Where a map has a way out, that stands in its place. */
  override enterMap(mapId: number, bars?: unknown): void {
    super.enterMap(mapId, bars);
    if (App.scene.scene?.mapData?.exit) this.hide();
  }

  // The task

  /** Before the player's power and the limits are known, nobody can tell what may be played. */
  __taskUpdateHandler(): void {
    const { taskVo } = App.task;
    if (!standing.power() || !chapterBands().length || taskVo.tid <= 0) return;
    this.showLeap();
    this.isCanAuto = standing.chapter() <= chapterLimit(standing.power()).chapter;
    this.levelTxt.textColor = this.isCanAuto || isPastRoad(standing.chapter()) ? NORMAL : BEYOND;
    this.updateChapterInfo();
    this.showGoal();
    if (this.isCanAuto) this.run.update();
  }

  private __heartbeatHandler(): void {
    if (this.stage && !this.isCanAuto && ++this.beats % ASK_AGAIN === 0) this.showGoal();
  }

  private showLeap(): void {
    const mayVisit = standing.chapter() >= VISITS_FROM && (sweeps.hasFree || fairy.isDue);
    showDot(this.potBtn, App.task.mayLeap || mayVisit);
  }

  private updateChapterInfo(): void {
    const stage = stageOf(App.task.taskVo.taskTemplate.step);
    if (!stage) return;
    this.levelTxt.text = Language.getString('39', stage.chapter);
    this.nameTxt.text = stage.name;
    shrinkToFit(this.nameTxt, TEXT_ROOM - this.levelTxt.textWidth - 6);
    showFirst(this.proGroup, stage.done);
    showFirst(this.restGroup, stage.total);
    this.showChapterEffect(stage);
  }

  /** The way to the boss is free. */
  private showChapterEffect({ done, total }: ChapterStage): void {
    if (done < total) {
      this.chapterMc?.stop();
      this.chapterMc?.removeFromParent();
      return;
    }
    this.chapterMc ??= this.createChapterEffect();
    this.potBtn.effGroup.addChildAt(this.chapterMc, Math.min(1, this.potBtn.effGroup.numChildren));
    this.chapterMc.play();
  }

  private createChapterEffect(): MeanEffect {
    const effect = App.uiEffFactory.getUIEffect(EffectData.CHAPTER);
    Object.assign(effect, { horizontalCenter: 0, verticalCenter: 0 });
    effect.setComputeHandler(() => {
      effect.scaleX = effect.scaleY = (HALO * this.potBtn.width) / effect.width;
    });
    return effect;
  }

  /** What to do, and what a tap does about it. Stages are cleared on the way, without one. */
  private showGoal(): void {
    this.growsBy = this.isCanAuto || isPastRoad(standing.chapter()) ? undefined : this.wayOver();
    const way = this.way();
    this.wayTxt.text = way ? Language.getString(way) : '';
    showPart(this.wayGroup, this.wayTxt.text !== '');
    this.taskTxt.text = App.task.taskVo.tid > 0 ? this.goal() : '';
    const room = TEXT_ROOM - (this.wayGroup.visible ? this.wayTxt.textWidth + WAY_ROOM : 0);
    // The line above names the chapter.
    shrinkToFit(this.taskTxt, room, SMALLEST_NAME);
  }

  /**
   * Whoever isn't strong enough for the chapter is led to what can be raised now, if anything can: where he hasn't been
   * lately, or else where it brings most. What is lit on a way that has brought nothing makes nobody stronger.
   */
  private wayOver(): WayToGrow | undefined {
    return placesToGrow
      .filter((way) => this.gainOf(way) > 0 && isThere(way) && isRed(way.dot))
      .sort((a, b) => this.gainOf(b) - this.gainOf(a))[0];
  }

  private gainOf(way: WayToGrow): number {
    const { gain, until } = this.walked.get(way) ?? { gain: 0, until: 0 };
    return now() < until ? gain : UNKNOWN;
  }

  /** The player has been led through a way. */
  noteGain(way: WayToGrow, gain: number): void {
    this.walked.set(way, { gain, until: now() + REMEMBERED });
    this.showGoal();
  }

  /** The word at the edge of the task, by its key. */
  private way(): TextKey | null {
    if (isPastRoad(standing.chapter()) && !this.isCanAuto) return null;
    if (!this.isCanAuto) return this.growsBy?.label ?? 'goal1';
    const { taskOver, taskTemplate } = App.task.taskVo;
    // With room in the bag it claims itself at once, and the word would only flash up.
    if (taskOver) return App.player.isBagFull(false, StaticData.CHECK_BAG_SIZE) ? '104' : null;
    // Where the task of the realm says it, once is enough.
    const isSaid = this.isAuto || TurnUpToolsBar.instance.leadsToBoss;
    return taskTemplate.type === Deed.CHAPTER_BOSS && !isSaid ? 'task43' : null;
  }

  private goal(): string {
    const { pro, taskTemplate } = App.task.taskVo;
    const { title, maxValue } = taskTemplate;
    if (isPastRoad(standing.chapter())) return Language.getString('task58');
    if (!this.isCanAuto)
      return Language.getString('task57', Math.trunc(chapterLimit(standing.power()).power));
    return maxValue > 1 ? `${title} ${Language.getString('public022', pro, maxValue)}` : title;
  }

  __taskClickHandler(): void {
    const { tid, taskOver, taskTemplate } = App.task.taskVo;
    if (tid <= 0) return;
    if (isPastRoad(standing.chapter())) {
      App.ui.openMain(UIConst.TASK);
      return;
    }
    if (!this.isCanAuto) {
      const way = this.wayOver();
      if (way) App.ui.openMain(way.open);
      else App.ui.popupByName(null, 'BossSuppressPopui', TOO_WEAK);
      return;
    }
    const isChallenge = !taskOver && this.isAuto && taskTemplate.type === Deed.CHAPTER_BOSS;
    if (this.isAuto && (taskOver || isChallenge) && App.player.isBagFull(false)) goods.onekeySmeltingEquip();
    if (taskOver) withBagRoom(1, () => TaskMsgProxy.taskComplete(tid));
    else if (isChallenge) toMainBoss();
    else TaskHelp.skip(taskTemplate.p4);
  }

  __potBtnClickHandler(): void {
    App.ui.openMain(UIConst.TASK);
  }

  // The automatic run

  /** The run rests until the player has closed his screens: nobody can roll while it is on. */
  restWhileOpen(): void {
    if (!this.isAuto) return;
    this.autoTaskSelected = false;
    this.stopWaiting = later(this, LOOK_AGAIN, () => this.resume());
  }

  private arrive(): void {
    // The screen that the player came from may open first.
    if (this.isResting) this.stopWaiting = later(this, LOOK_AGAIN, () => this.resume());
    else this.run.arrive();
  }

  /** Goes on with a run that has rested, as soon as the player is on the road and has closed his screens. */
  private resume(): void {
    this.stopWaiting();
    if (!this.isResting || !App.player.isShowMap()) return;
    if (App.ui.existUI) this.stopWaiting = later(this, LOOK_AGAIN, () => this.resume());
    else {
      this.autoTaskSelected = true;
      this.run.arrive();
    }
  }

  private isDisplayAutoBtn(): void {
    showPart(this.autoTaskBtn, standing.chapter() >= StaticData.TASK_AUTO_ID - AHEAD);
  }

  __changeAutoTaskHandler(): void {
    const last = chapterBands().at(-1)?.[0] ?? 0;
    if (App.task.rollChapter > 0) msgTip(Language.getString('kelb_task_12'));
    else if (this.isAuto) this.stopAuto();
    else if (App.task.mainChapter > last) msgTip(Language.getString('kelb_task_4'));
    else if (standing.chapter() < StaticData.TASK_AUTO_ID)
      msgTip(Language.getString('public070', StaticData.TASK_AUTO_ID));
    else if (this.hasAgreed) this.getSlected();
    else {
      Alert.show2({
        title: Language.getString('task_auto_title'),
        text: `${Language.getString('423')}\n${Language.getString('task_auto_means')}`,
        confirmCall: this.getSlected,
        thisObj: this,
      });
    }
  }

  private getSlected(): void {
    this.hasAgreed = true;
    localStore.set(RUNNING, String(App.playerVo.uid));
    this.autoTaskSelected = true;
    this.__taskUpdateHandler();
  }

  /** Nothing runs by itself while the player may earn nothing. */
  private __checkIndulge(): void {
    if (!this.isAuto) return;
    this.isAuto = false;
    App.indulge.checkIncome(() => {
      this.isAuto = true;
    });
    this.autoTaskSelected = this.isAuto;
  }
}

function showFirst(lights: Group, count: number): void {
  for (const [place, light] of lights.children.entries()) light.visible = place < count;
}
