/*
 * Shows the days of the goals as a list, with today's goal as the scene, both read from App.goal.
 * The first fill and the later events run through the same updateView. Taps on a day and on the
 * goal button meet in open, which turns away days still to come, while the ranking button goes
 * straight to the ranking of today.
 */
import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots } from '#widgets/base/dots';
import { setScene } from '#widgets/figure/SceneView';
import { GoalCompetitionFrame } from './GoalCompetitionFrame.ts';
import type { GoalDayInfo } from './GoalDayInfo.ts';
import { GoalRankFrame } from './GoalRankFrame.ts';
import { goalPicture } from './pictures.ts';

/** The road through the week: which goal each day has, who was first, and the way to the goal of today. */
export class GoalView extends BaseUI {
  declare dayList: List;
  declare rankBtn: Button;
  declare goalBtn: Button;
  private readonly days = new ArrayCollection<GoalDayInfo>();

  override initView(): void {
    // Bound once: updateView swaps the contents of this collection, never the collection itself.
    this.dayList.dataProvider = this.days;
  }

  override initEvent(): void {
    this.dayList.addEventListener(Events.ITEM_TAP, () => this.open(this.dayList.selectedItem as GoalDayInfo));
    this.goalBtn.addEventListener(Events.TOUCH_TAP, () => this.open(App.goal.getTodayGoalInfo()));
    this.rankBtn.addEventListener(Events.TOUCH_TAP, () => this.openRanking());
    const events = [GEvent.GOAL_MAIN_INFO, GEvent.GOAL_SINGLE_INFO, GEvent.TASK_GOAL_UPDATE];
    this.listen(events, this.updateView);
    dots(this, {
      on: this.goalBtn,
      // With no goal today the rule asks for type 0.
      rule: () => App.goal.isKept(App.goal.getTodayGoalInfo()?.type ?? 0),
      events,
    });
  }

  override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    // Empty slots are dropped, so a place in the list need not be dno - 1.
    this.days.replaceAll(App.goal._goalDayInfos.filter(Boolean));
    const today = App.goal.getTodayGoalInfo();
    // The list is filled by now; without a goal for today only the scene stays as it was.
    if (!today) return;
    const { dno, type } = today;
    setScene(this, {
      name: Language.getString('goals_day', dno),
      note: Language.getString(`goals_topic_${type}`),
      relic: goalPicture(type),
    });
  }

  private openRanking(): void {
    const today = App.goal.getTodayGoalInfo();
    if (today) App.ui.popup(UIConst.GOAL, GoalRankFrame, today);
  }

  private open(day: GoalDayInfo | null): void {
    if (!day) return;
    // On day 2, day 3 gives only the message, while days 1 and 2 open: past days can still be
    // looked at.
    if (day.dno > DateUtil.getDayNumber2()) msgTip(Language.getString('public082', day.dno));
    else App.ui.popup(UIConst.GOAL, GoalCompetitionFrame, day);
  }
}
