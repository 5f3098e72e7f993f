/*
 * Takes in what the server tells of the goal days, writes it into App.goal and then tells the
 * windows. The days have to be known before a ranking can land, because a ranking is merged into a
 * day that is already held. The events carry no data: listeners read the new state from the day or
 * from App.goal, so writing comes before dispatching.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import { GoalDayInfo } from './GoalDayInfo.ts';

const { GoalMsgProxy: In } = Incoming;

interface DaysMessage {
  /** Today. */
  index: number;
  crs?: number;
  /** First day first. */
  data: readonly Partial<GoalDayInfo>[];
}

/** The ranking of a day, counted from 1. */
type DayMessage = { index: number } & Partial<Pick<GoalDayInfo, 'rank' | 'data' | 'arg' | 'fnick'>>;

declare module '#core/net/bodies' {
  interface Bodies {
    [In.goalDays]: DaysMessage;
    [In.goalDay]: DayMessage;
    [In.goalRanking]: DayMessage;
  }
}

export class GoalMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.hear(In.goalDays, this.__daysHandler);
    this.hear(In.goalDay, this.__dayHandler);
    this.hear(In.goalRanking, this.__rankingHandler);
  }

  /** Asks for the ranking of a day: 2, or 3 for a day of the configuration, which has a date type. */
  static sendGoalRequest(op: 2 | 3, day: number, dateType?: number): void {
    App.socket.sendArgs(Outgoing.GoalMsgProxy.sendGoalRequest, op, day, 0, dateType);
  }

  private __daysHandler({ index, crs, data = [] }: DaysMessage): void {
    const { goal } = App;
    goal.currDay = index;
    // A message without a series counts as series 1. Tasks of another series are not found by
    // getTaskByTypes.
    goal.crs = crs ?? 1;
    for (const [place, day] of data.entries()) {
      // A known day is changed in place, so whoever holds it sees the change, and fields that the
      // message leaves out, such as a ranking fetched before, keep their values.
      const known = goal.getGoalDayInfoByDay(place) ?? new GoalDayInfo();
      goal.addGoalDayInfoByDay(place, Object.assign(known, day));
    }
    // Configured days may take places in the same list, so they come after the server's days, and
    // before the event, so that listeners find the list complete.
    goal.getConfigRank();
    DispatcherManager.dispatch(GEvent.GOAL_MAIN_INFO);
  }

  private __dayHandler(message: DayMessage): void {
    if (takeRanking(message)) DispatcherManager.dispatch(GEvent.GOAL_SINGLE_INFO);
  }

  /**
   * Also changes who is first, unlike __dayHandler. The road of days shows that name, so the event
   * for all days follows the one for a single day.
   */
  private __rankingHandler(message: DayMessage): void {
    const day = takeRanking(message);
    if (!day) return;
    day.fnick = message.fnick || '--';
    DispatcherManager.dispatch(GEvent.GOAL_SINGLE_INFO);
    DispatcherManager.dispatch(GEvent.GOAL_MAIN_INFO);
  }
}

/** A day that nobody knows of is left out. */
function takeRanking({ index, rank = 0, data = null, arg = 0 }: DayMessage): GoalDayInfo | null {
  // Messages count days from 1 and the list from 0, so index 3 is found at 2. Fields that are left
  // out fall back to their defaults and clear what an earlier answer brought.
  const day = App.goal.getGoalDayInfoByDay(index - 1);
  return day && Object.assign(day, { rank, data, arg });
}
