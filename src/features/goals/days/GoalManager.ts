import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { standing } from '#core/gates/standing';
import { isopen } from '#core/gates/switches';
import { neighbour } from '#core/neighbours';
import { instanceOf } from '#core/services';
import { ConfigConst } from '#core/tables/ConfigConst';
import { StaticData } from '#core/tables/StaticData';
import type { SwitchTemp } from '#core/tables/templates';
import type { TaskVO } from '#core/tasks/TaskVO';
import { DateUtil } from '#core/text/DateUtil';
import { WxGameUtil } from '#platform/game/WxGameUtil';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { GoalDayInfo } from './GoalDayInfo.ts';
import { GoalMsgProxy } from './GoalMsgProxy.ts';

/** The switch of the goals. Its record has their hours. */
const GOALS = 51;
/** Another choice of days, by its grade: the last ones from the configuration, or fewer of them. */
const VARIANT = 1047;
const CONFIGURED = 1;
const SHORT = 2;

const activities = neighbour('funny', { findGoalBagFunny: (): FunnyVo | null => null });

/** The first days of a new server: each has one thing that everybody raises. */
export class GoalManager {
  readonly _goalDayInfos: GoalDayInfo[] = [];
  /** The day that the server has now. */
  currDay = 0;
  /** The series that the tasks are taken from. */
  crs = 0;
  /** How many days have come from the configuration. */
  addGoalLen = 0;

  static get instance(): GoalManager {
    return instanceOf(GoalManager);
  }

  get totalDay(): number {
    return this._goalDayInfos.length;
  }

  getGoalDayInfoByDay(index: number): GoalDayInfo | null {
    return this._goalDayInfos[index] ?? null;
  }

  addGoalDayInfoByDay(index: number, record: GoalDayInfo): void {
    if (index >= 0) this._goalDayInfos[index] = record;
  }

  private get _switchInfo(): SwitchTemp | undefined {
    return TemplateManager.getSwitchObjById(GOALS);
  }

  get startTime(): number {
    return this._switchInfo?.start ?? 0;
  }

  get endTime(): number {
    return this._switchInfo?.end ?? 0;
  }

  /** The tasks for a goal, in the order in which they came. */
  getTaskByTypes(type: number): TaskVO[] {
    return App.task.goalTaskList.filter(
      ({ taskTemplate: { p1, p2 } }) => Number(p1) === type && Number(p2) === this.crs,
    );
  }

  /** The task of a goal that counts now: the first one that isn't claimed, or else the last one. */
  taskOf(type: number): TaskVO | undefined {
    const tasks = this.getTaskByTypes(type).sort(App.task.taskCompareFunById);
    return tasks.find(({ isComp }) => !isComp) ?? tasks.at(-1);
  }

  /** Whether the player has kept a goal and its reward waits. */
  isKept(type: number): boolean {
    const task = this.taskOf(type);
    return !!task?.taskOver && !task.isComp;
  }

  /** Something waits behind the way to the goals. */
  hasRewards(): boolean {
    return (
      this.days.some(({ type }) => this.isKept(type)) ||
      RedPointUtils.godsTreasuryRedPoint() ||
      this.isBagClaimable()
    );
  }

  /** The days that have come, while there are goals. */
  get days(): GoalDayInfo[] {
    return this.isOpen ? this._goalDayInfos.filter(({ dno }) => dno <= DateUtil.getDayNumber2()) : [];
  }

  isBagClaimable(): boolean {
    const [first] = (this.checkGoalBagOpenState() && activities.findGoalBagFunny()?.bagList) || [];
    return first?.status === BagStatus.CLAIMABLE;
  }

  checkGoalOpenState(day: number): boolean {
    return this.isOpen && day === this.currDay;
  }

  checkIsTodayByGoalType(type: number): boolean {
    return this.isOpen && this.getTodayGoalInfo()?.type === type;
  }

  getTodayGoalInfo(): GoalDayInfo | null {
    return this.getGoalDayInfoByDay(DateUtil.getDayNumber2() - 1);
  }

  checkGoalBagOpenState(): boolean {
    if (WxGameUtil.isHideInIOS()) return false;
    const bag = activities.findGoalBagFunny();
    const now = App.clock.serverSecond;
    return !!bag && bag.startTime <= now && now < bag.endTime;
  }

  /** Days of the configuration follow those of the server, or replace them. */
  getConfigRank(): void {
    if (!isopen(VARIANT) || this.variant !== CONFIGURED) return;
    const dateTypes = App.config.getDataByName(ConfigConst.DAYGOAL_JUEBAN_TYPE) ?? {};
    const days = App.config.getDataByName(ConfigConst.DAYGOAL_JUEBAN_DESC) as Record<string, GoalDayInfo>;
    this.addGoalLen = 0;
    for (const day of Object.values(days ?? {})) {
      const dateType = dateTypes[day.type];
      this.addGoalDayInfoByDay(day.dno - 1, Object.assign(new GoalDayInfo(), day, { dateType }));
      GoalMsgProxy.sendGoalRequest(3, day.dno, dateType);
      this.addGoalLen++;
    }
  }

  /** What the keys of configuration values end in. */
  getConfigValue(): string {
    return this.variant === SHORT ? '_B' : '';
  }

  private get variant(): number | undefined {
    return TemplateManager.getSwitchObjById(VARIANT)?.grade;
  }

  private get isOpen(): boolean {
    return (
      standing.chapter() >= StaticData.GOAL_TOPBTN_CH &&
      DateUtil.getDayNumber2() <= StaticData.GOAL_RANK_DAY_NUM &&
      isopen(GOALS)
    );
  }
}
