/*
 * Shows one goal day in a popup and keeps its ranking fresh. A draw keeps the day, fills in what
 * is known of it at once and then asks for the ranking; the first places appear when
 * GOAL_SINGLE_INFO tells of an answer. Task updates redraw only the task. The shortcuts to the
 * packs and the gifts are settled once, when the window is set up.
 */
import { words } from '#activities/words';
import { App } from '#core/App';
import { goodsList } from '#core/data/goodsList';
import { TemplateManager } from '#core/data/TemplateManager';
import { GObj } from '#core/GObj';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { keepNew } from '#core/ranks/askRank';
import { ConfigConst } from '#core/tables/ConfigConst';
import { EffectData } from '#core/tables/EffectData';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import type { TaskVO } from '#core/tasks/TaskVO';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, type DisplayObject, Events, type Label, type List } from '#engine';
import { TopToolsBar } from '#hud/top/TopToolsBar';
import { PopUI } from '#widgets/base/PopUI';
import { closeAsOver } from '#widgets/dialogs/closeAsOver';
import { showPart } from '#widgets/dialogs/showPart';
import type { AppellIcon } from '#widgets/figure/AppellIcon';
import { askDay } from './askDay.ts';
import type { GoalDayInfo } from './GoalDayInfo.ts';
import { GoalPopupFrame } from './GoalPopupFrame.ts';
import { GoalRankFrame } from './GoalRankFrame.ts';

/**
 * The list has this many rows even when fewer places are taken.
 */
const FIRST_PLACES = 4;
/** The tab of the goals with the gifts. */
const BAG_TAB = 2;
/** What the first of a day wins, by the goal's type above this. */
const PRIZES = 100;

/** The goal of one day: its task, what the first place wins, and who is ahead. */
export class GoalCompetitionFrame extends PopUI {
  declare titleLab: Label;
  declare titleCard: DisplayObject;
  declare titleIcon: AppellIcon;
  declare appellLab: Label;
  declare descLab: Label;
  declare awardList: List;
  declare myRankLab: Label;
  declare myValueLab: Label;
  declare rankList: List;
  declare rankBtn: Button;
  declare upgradeBtn: Button;
  declare bagBtn: Button;
  declare jumpBtn: Button;
  private day: GoalDayInfo | null = null;
  /**
   * Holds the one task that counts now, or nothing. The list is bound to it once, so later changes
   * go through its contents.
   */
  private readonly tasks = new ArrayCollection<TaskVO>();

  override initView(): void {
    this.awardList.dataProvider = this.tasks;
    this.showShortcut(this.jumpBtn, TopToolsBar.instance.checkPacks());
    this.showShortcut(this.bagBtn, App.goal.checkGoalBagOpenState());
  }

  override initEvent(): void {
    // The day is read at the tap and not when the listener is added, as no day may have been drawn
    // by then.
    this.rankBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(UIConst.GOAL, GoalRankFrame, this.day),
    );
    this.upgradeBtn.addEventListener(Events.TOUCH_TAP, this.__upgradeHandler, this);
    this.jumpBtn.addEventListener(Events.TOUCH_TAP, this.__jumpHandler, this);
    this.bagBtn.addEventListener(Events.TOUCH_TAP, this.__bagHandler, this);
    this.listen(GEvent.GOAL_SINGLE_INFO, this.__rankingHandler);
    this.listen(GEvent.TASK_GOAL_UPDATE, this.updateTask);
    // Reads the day anew at each call, and asks for nothing while no day is drawn.
    keepNew(this, () => this.day && askDay(this.day));
    // The list of days is empty as soon as the goals are shut, not only when the server has sent
    // none, so this also ends a window that was left open too long.
    this.listen(GEvent.GOAL_MAIN_INFO, () => closeAsOver(this, () => !App.goal.days.length));
  }

  /**
   * The day has to be kept before updateTask, which reads it from the field. The request comes
   * last, so the window already shows what it knows while the answer is on its way.
   */
  protected override draw(record?: unknown): void {
    const day = record as GoalDayInfo;
    this.day = day;
    this.titleLab.text = Language.getString(`goal_rank_title_${day.type}`);
    this.descLab.textFlow = Language.getFlow('goal15', words(day.desc));
    this.showTitle(day.type);
    this.updateOwn(day);
    this.updateTask();
    askDay(day);
  }

  private showTitle(type: number): void {
    // The key is built from the type: type 3 gives "103_0_1". Of the goods behind it the second
    // one is the title. With fewer than two goods the card is hidden, and icon and label are left
    // alone.
    const [, title] = goodsList(TemplateManager.getPreviewByKey(`${PRIZES + type}_0_1`));
    const id = Number(title?.templateInfo?.p1);
    const about = App.config.getDataByName(ConfigConst.DAYGOAL_JUEBAN) as Record<string, { desc: string }>;
    showPart(this.titleCard, !!title);
    if (!title) return;
    this.titleIcon.setData(id, 1);
    this.appellLab.text = words(about?.[id]?.desc);
  }

  private updateOwn({ rank, arg }: GoalDayInfo): void {
    // A rank of 0 means no place, so the text takes over where the number would stand.
    this.myRankLab.text = Language.getString('goal16', rank || Language.getString('public042'));
    this.myValueLab.text = Language.getString('goal13', arg);
  }

  private updateTask(): void {
    // Without a day or without a task for its type the list is emptied, so no task of an earlier
    // day stays in it.
    const task = this.day && App.goal.taskOf(this.day.type);
    this.tasks.replaceAll(task ? [task] : []);
  }

  private __rankingHandler(): void {
    const { day } = this;
    if (!day) return;
    this.updateOwn(day);
    // Each row gets the whole day and finds its entry by its own index, so the same object stands
    // here four times. An answer changes the day's contents and not the object, which is why the
    // list is given a new collection.
    this.rankList.dataProvider = new ArrayCollection(Array.from({ length: FIRST_PLACES }, () => day));
  }

  /** A way to what is sold or given in these days, with a light on it. */
  private showShortcut(button: Button, isOpen: boolean): void {
    showPart(button, isOpen);
    if (!isOpen) return;
    // Each call adds another light to the button, so call this once for a button, as initView
    // does.
    const light = button.addChild(App.uiEffFactory.getUIEffect(EffectData.GOAL_GIFT_EFFECT));
    light.horizontalCenter = light.verticalCenter = 0;
  }

  private __upgradeHandler(): void {
    if (this.day) App.ui.pop(UIConst.GOAL, 'GoalPopupFrame', new GoalPopupFrame(this.day.type));
  }

  private __jumpHandler(): void {
    // This window goes first, so that it doesn't stay beside the one that opens next.
    GObj.disposeObject(this);
    SwitchHelps.openVipView();
  }

  private __bagHandler(): void {
    GObj.disposeObject(this);
    // If the goals are open already, they are only handed the tab; otherwise they are opened on
    // it.
    const open = App.ui.getUIById(UIConst.GOAL);
    if (open) open.preData(BAG_TAB);
    else App.ui.openMain(UIConst.GOAL, BAG_TAB);
  }
}
