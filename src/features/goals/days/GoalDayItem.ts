/*
 * Turns a goal day into a stop on the road by comparing its number with today's. If today is 3,
 * day 2 is passed, day 3 is next and day 4 is locked. A locked day shows its topic instead of who
 * is first, and gets no dot.
 */
import { App } from '#core/App';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { RoadCell, type RoadStop } from '#widgets/bodies/RoadCell';
import type { GoalDayInfo } from './GoalDayInfo.ts';
import { goalPicture } from './pictures.ts';

/** A day on the road through the first week, with who is first. */
export class GoalDayItem extends RoadCell<GoalDayInfo> {
  protected override lookOf({ dno, type, fnick }: GoalDayInfo): RoadStop {
    const today = DateUtil.getDayNumber2();
    return {
      name: Language.getString('goals_day', dno),
      state: dno < today ? 'passed' : dno === today ? 'next' : 'locked',
      relic: goalPicture(type),
      note: dno > today ? Language.getString(`goals_topic_${type}`) : fnick,
      dot: dno <= today && App.goal.isKept(type),
    };
  }
}
