import type { GoalDayInfo } from './GoalDayInfo.ts';
import { type GoalPlace, GoalRankItemRenderer } from './GoalRankItemRenderer.ts';

/** One of the first places of a day: each row is given the day, and knows its place in the list. */
export class GoalCompetitionItem extends GoalRankItemRenderer<GoalDayInfo | undefined> {
  protected override get place(): GoalPlace | undefined {
    const { data: day, itemIndex: index } = this;
    return day && { type: day.type, index, entry: day.data?.[index] };
  }
}
