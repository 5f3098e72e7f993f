/*
 * Sets the goals for strengthening on day 2 and for stars on day 6. Their needs are totals over
 * the slots, as the world's measures sum them, and not grades of one slot.
 */
import { Measure } from '#core/tasks/deeds';
import { GoalType } from '#core/tasks/goalTypes';
import { goalDay } from '#core/tasks/sample/goals';
import { way } from '#core/tasks/sample/ways';

export const strengthenGoal = goalDay(GoalType.STRENGTHENING, {
  day: 2,
  measure: Measure.STRENGTHENING,
  title: (grades) => `Strengthen your gear to ${grades} grades in all`,
  needs: [100, 200, 300, 400, 500],
  way: way.forge,
});

export const starGoal = goalDay(GoalType.STARS, {
  day: 6,
  measure: Measure.STARS,
  title: (stars) => `Give your gear ${stars} stars in all`,
  needs: [30, 50, 70, 90, 120],
  way: way.stars,
});
