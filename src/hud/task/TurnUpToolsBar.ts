/*
 * Shows one realm task with its progress and reward, and turns a tap on it into a claim, a boss
 * fight or a jump to the place where it is done. Task events run `__tasksUpdateHandler`, which
 * asks `presentTask`, keeps the answer in `turnVo`, and then redraws the panel and places the
 * buttons. Those buttons are doors that come and go on their own events and call back to
 * `placeButtons`. `besideExit`, set from outside, changes both the placing and the text. The
 * drawing and the tap handler test the same cases in the same order, so text and action must be
 * changed together.
 */
import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { toChars } from '#core/globals';
import { neighbour } from '#core/neighbours';
import { instanceOf } from '#core/services';
import { Color } from '#core/tables/Color';
import { ConfigConst } from '#core/tables/ConfigConst';
import { EffectData } from '#core/tables/EffectData';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Deed } from '#core/tasks/deeds';
import { TaskHelp } from '#core/tasks/TaskHelp';
import { TaskMsgProxy } from '#core/tasks/TaskMsgProxy';
import type { TaskVO } from '#core/tasks/TaskVO';
import { Language } from '#core/text/Language';
import { StageManager } from '#core/time/StageManager';
import {
  type Button,
  type DisplayObject,
  type EngineEvent,
  Events,
  type Group,
  type Image,
  type Label,
  tiles,
} from '#engine';
import { HtmlUtil } from '#widgets/base/HtmlUtil';
import type { MeanEffect } from '#widgets/base/MeanEffect';
import { shrinkToFit } from '#widgets/base/shrinkToFit';
import { showPart } from '#widgets/dialogs/showPart';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import { BarView } from '../base/BarView.ts';
import { type Door, Doors } from '../base/doors.ts';
import { TopToolsBar } from '../top/TopToolsBar.ts';
import { doorOf } from './doors.ts';
import { OCCASIONS } from './occasions.ts';
import { toMainBoss } from './toMainBoss.ts';

const { Q1_S, Q2_S, DQ2_S, Q4_S, Q5_S, Q6_S, Q7_S, Q8_S, Q11_S } = Color;
/** The colours of reward texts by quality. */
const REWARD_COLORS: Partial<Record<number, string>> = {
  1: Q1_S,
  2: Q2_S,
  3: DQ2_S,
  4: Q4_S,
  5: Q5_S,
  6: Q6_S,
  7: Q7_S,
  8: Q8_S,
  10: Q8_S,
  11: Q11_S,
  12: Q7_S,
};

const SPECIAL_REWARDS = 'TURNUP_TASK_AWARD';
const COINS = 'game_json.icon_coins_png';
const POINTS = 'game_json.icon_gold_png';
/**
 * Where the occasional buttons stand: above the panel, beside the column at the left; in its place; or under a column
 * that leaves room for them.
 */
const BUTTONS = { above: { x: 84, y: -64 }, instead: { x: -3, y: -4 } };
/**
 * One tile of the button group; `placeButtons` also divides by its height to learn how many rows
 * fit.
 */
const CELL = { width: 58, height: 64 };
/** The panel stands so far above the lower edge. */
const OVER = 273;
/**
 * Must equal the height of the realm skin, because `placeButtons` subtracts it to find the panel's
 * upper edge.
 */
const REALM_HEIGHT = 58;

/** A task whose platform pops up its collection screen with the reward. */
const COLLECTION_TASK = 14_005;
const EARNINGS = 'OfflineRevenueFrame';

const topBar = neighbour('topToolsBar', { checkCollection: (): boolean => false });

/** The realm's present task: what it asks for and brings. A tap claims it, or leads to where it is done. */
export class TurnUpToolsBar extends BarView {
  /** The task on show. */
  turnVo: TaskVO | null = null;
  /**
   * The names from here to `paradeBtn` match ids in the realm skin. `declare` emits no field of
   * its own, so constructing the bar can't reset a part to undefined.
   */
  declare infoGroup: Group;
  declare titleTxt: Label;
  declare descTxt: Label;
  declare rewardIcon: Image;
  declare rewardTxt: Label;
  declare awardTxt: Label;
  declare btnGroup: Group;
  declare offlineBtn: Button;
  declare godSpiritInviteBtn: Button;
  declare emailBtn: Button;
  declare GMemailBtn: Button;
  declare harmonyBtn: Button;
  declare paradeBtn: Button;
  /**
   * Built when a finished task is first shown, then kept and reused; null until then.
   */
  private taskBarMC: MeanEffect | null = null;
  private _besideExit = false;

  static get instance(): TurnUpToolsBar {
    return instanceOf(TurnUpToolsBar);
  }

  /** Down there, the life of a boss stands where the occasional buttons would be: they wait until the fight is over. */
  set besideExit(besideExit: boolean) {
    // Stored before the check below, so a value that arrives while there is no `btnGroup` still
    // counts when `initData` places the buttons.
    this._besideExit = besideExit;
    if (!this.btnGroup) return;
    this.placeButtons();
    if (this.turnVo) this.showTask(this.turnVo);
  }

  get currTurnVo(): TaskVO | null {
    return this.turnVo;
  }

  /** What lessons point at. */
  get backGroup(): Group {
    return this.infoGroup;
  }

  // Hooks

  override initSkin(): void {
    // Sets the place only while `_initSkin` is unset, so a later call doesn't undo the position
    // that `arrangeAboveDock` has assigned.
    if (!this._initSkin) Object.assign(this, { horizontalCenter: -102, bottom: OVER });
    super.initSkin();
  }

  override initEvent(): void {
    // Lessons tap the bar as a whole.
    this.addEventListener(Events.TOUCH_TAP, this.__infoGroupClickHandler, this);
    // `FCUL_CHANGE` belongs here because `presentTask` compares `fcul` with a limit, so the task
    // can vanish without any task event.
    this.listen(
      [GEvent.TASK_TURNUP_UPDATE, GEvent.TURNUP_GRADE_UPDATE, GEvent.FCUL_CHANGE],
      this.__tasksUpdateHandler,
    );
    this.listen(GEvent.OFF_LINE_UPDATE, this._offchenck);
  }

  override initData(): void {
    // A button that appears or goes changes the count of tiles, hence the callback into
    // `placeButtons`.
    new Doors(this, { offlineBtn: this.earnings(), ...OCCASIONS }, { updated: () => this.placeButtons() });
    this.__tasksUpdateHandler();
    this._offchenck();
  }

  // The task

  __tasksUpdateHandler(): void {
    this.turnVo = presentTask();
    showPart(this.infoGroup, this.turnVo !== null);
    this.placeButtons();
    if (this.turnVo) this.showTask(this.turnVo);
  }

  /**
   * Puts the buttons under the column if at least one row fits there, otherwise in a single row at
   * the panel. With a stage height of 1000 and a task on show, `top` is 1000 - 273 - 58 = 669. If
   * `columnEdge` is 400, `room` is floor(269 / 64) = 4, so six visible buttons need ceil(6 / 4) =
   * 2 columns and 3 rows.
   */
  placeButtons(): void {
    if (!this.btnGroup) return;
    // Without a task the buttons stay even beside the exit; they are held back only when both
    // apply.
    this.btnGroup.visible = !this.turnVo || !this._besideExit;
    const { keepsColumn, columnEdge, columnGroup } = TopToolsBar.instance;
    const count = this.btnGroup.children.filter(({ visible }) => visible).length;
    const top = StageManager.stageHeight - OVER - (this.turnVo ? REALM_HEIGHT : 0);
    // Zero or negative when the column reaches too far down; `isUnder` is then false.
    const room = Math.floor((top - columnEdge) / CELL.height);
    const isUnder = keepsColumn && room > 0 && count > 0;
    // At least one column, since `columns` is a divisor below and `count` may be zero.
    const columns = isUnder ? Math.ceil(count / room) : Math.max(1, count);
    this.btnGroup.layout = tiles({ columns, columnWidth: CELL.width, rowHeight: CELL.height });
    // Inside the column the group is positioned by hand, so the column's own layout has to leave
    // it out.
    this.btnGroup.includeInLayout = !isUnder;
    // The column takes them along as it comes and goes.
    (isUnder ? columnGroup : this).addChild(this.btnGroup);
    // Counts upwards from `top` by the number of rows, so the lowest row ends there however many
    // buttons are visible.
    const y = top - TopToolsBar.TOP - Math.ceil(count / columns) * CELL.height;
    Object.assign(this.btnGroup, isUnder ? { x: 0, y } : this.turnVo ? BUTTONS.above : BUTTONS.instead);
  }

  private showTask({ tid, pro, taskOver, taskTemplate }: TaskVO): void {
    const { title, maxValue } = taskTemplate;
    const color = taskOver ? Color.DQ1_S : Color.DQ5_S;
    HtmlUtil.html2flow(this.titleTxt, Language.getString('turnup012', title, color, pro, maxValue));
    // Keeps the left inset free on the right too: a width of 272 and an x of 11 leave 250 for the
    // title.
    shrinkToFit(this.titleTxt, this.width - 2 * this.titleTxt.x);
    // Undefined for a way that has no label; the general text '103' then stands in for the named
    // door.
    const door = doorOf(taskTemplate.p4);
    const go = door ? Language.getString('task_go_to', Language.getString(door)) : Language.getString('103');
    this.descTxt.text = taskOver
      ? Language.getString('104')
      : this.leadsToBoss
        ? Language.getString('task43')
        : go;
    // Who is in the fight already needs no way to it.
    this.descTxt.visible = !this._besideExit || !this.leadsToBoss;
    this.descTxt.textColor = taskOver ? Color.F : Color.D;
    this.showReward(taskTemplate);
    this.showSpecialReward(tid);
    this.showFinished(taskOver);
  }

  /**
   * `gold` wins if both are set. An amount of 500 gives '×500'; with neither, icon and text are
   * emptied. It has to run before `showSpecialReward`, which may replace what it wrote.
   */
  private showReward({ gold, point }: TaskVO['taskTemplate']): void {
    const amount = gold || point;
    this.rewardIcon.source = amount ? (gold ? COINS : POINTS) : null;
    this.rewardTxt.text = amount ? `×${toChars(amount)}` : '';
    // Clears the special text of the task shown before, because `showSpecialReward` returns early
    // when it finds no row.
    this.awardTxt.text = '';
  }

  /** Rewards that money can't tell: task, text and quality. */
  private showSpecialReward(tid: number): void {
    const rows = parseNotation(TemplateManager.getConfigValue(SPECIAL_REWARDS), 'fields');
    // The last fitting row wins, and rows without exactly three fields are passed over. From
    // '14901,Spirit Sword|14901,Jade Wings,4' task 14901 gets the second row, in the colour of
    // quality 4.
    const row = rows.findLast((fields) => fields.length === 3 && Number(fields[0]) === tid);
    if (!row) return;
    const [, reward, quality] = row;
    this.rewardIcon.source = null;
    this.rewardTxt.text = '';
    const text = Language.getString('turnup010', this.getRewardColor(Number(quality)), reward, 1);
    HtmlUtil.html2flow(this.awardTxt, text);
  }

  getRewardColor(quality: number): string {
    // A quality without an entry, such as 9 or NaN from an unreadable field, gets the first
    // colour.
    return REWARD_COLORS[quality] ?? Q1_S;
  }

  private showFinished(isFinished: boolean): void {
    if (!isFinished) {
      this.taskBarMC?.stop();
      this.taskBarMC?.removeFromParent();
      return;
    }
    this.taskBarMC ??= App.uiEffFactory.getUIEffect(EffectData.TURNUP_TASK1_MC);
    // Index 1 lies just over the background plate, which is the first child in the skin, and under
    // the texts.
    this.infoGroup.addChildAt(this.taskBarMC, 1);
    this.taskBarMC.play();
  }

  __infoGroupClickHandler(tap?: EngineEvent): void {
    // The buttons are children of this bar, so their taps arrive here as well and must not claim
    // the task.
    if (!this.turnVo || this.btnGroup.contains(tap?.target as DisplayObject)) return;
    const { tid, taskOver, taskTemplate } = this.turnVo;
    if (taskOver) this.claim(tid);
    else if (this.leadsToBoss) this.challenge();
    else TaskHelp.skip(taskTemplate.p4);
  }

  private claim(tid: number): void {
    // `checkCollection` runs only when the first two conditions hold. Whatever the outcome, the
    // claim below follows.
    if (tid === COLLECTION_TASK && App.tavrelSDK.isMandatoryPopup() && topBar.checkCollection()) {
      SwitchHelps.openCollection();
    }
    // The message is sent from the callback, so nothing is claimed until `checkIncome` calls it.
    App.indulge.checkIncome(() => TaskMsgProxy.taskComplete(tid));
  }

  /** A tap begins the fight with the boss of the chapter. */
  get leadsToBoss(): boolean {
    // Asks afresh instead of reading `turnVo`, so the answer doesn't depend on the last update
    // event.
    const task = presentTask();
    if (!task || task.taskOver || App.task.taskVo.tid <= 0) return false;
    const isFight = [Deed.CHAPTER_BOSS, Deed.BIG_SKILL].some((type) => type === task.taskTemplate.type);
    // The kind of the task alone isn't enough; its id must also be in the guide's list.
    return isFight && GuideConst.ID_TASK_GOTO_BOSS_SCENE_ARRAY.includes(task.tid);
  }

  private challenge(): void {
    withBagRoom(StaticData.CHECK_BAG_SIZE, () => toMainBoss());
  }

  // What the character earned while the player was away

  private earnings(): Door {
    return {
      label: 'occasion_earnings',
      art: 'bar_json.moon_png',
      // Needs a recorded time as well as the popup, so the button goes once `time` is empty.
      show: () => App.ui.hasPopup(EARNINGS) && !!App.player._offlineRevenueInfo.time,
      open: () => this.showEarnings(),
      dot: () => true,
      events: [GEvent.OFF_LINE_UPDATE],
    };
  }

  /** The earnings show themselves once; until they are received, their button stays. */
  _offchenck(): void {
    const { time, isoffline } = App.player._offlineRevenueInfo;
    // Runs at the start and on each `OFF_LINE_UPDATE`; without earnings, or off a map that
    // `isShowMap` accepts, nothing pops up.
    if (!time || !App.player.isShowMap()) return;
    // With `isoffline` set, the screen is registered with `loginPop` instead of being opened here.
    if (isoffline) App.loginPop.registeFrame(UIConst.TASK, 1);
    else if (App.ui.hasPopup(EARNINGS)) this.showEarnings();
  }

  private showEarnings(): void {
    App.ui.popupByName(null, EARNINGS, App.player._offlineRevenueInfo, 0);
  }
}

/** The realm's task, as long as there is one. */
function presentTask(): TaskVO | null {
  const task = App.task.getTurnupTaskById(App.task.taskTurnVo.tid);
  // A missing, zero or unreadable limit becomes Infinity and hides nothing. With a limit of 20 the
  // task shows at `fcul` 19 and is gone at 20.
  const end = Number(TemplateManager.getConfigValue(ConfigConst.TASK_HIDE)) || Infinity;
  return task && !task.isComp && App.playerVo.fcul < end ? task : null;
}
