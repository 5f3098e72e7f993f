/*
 * Sets up the goal of day 1, which counts chapters and has five rising needs, from 5 to 50.
 */
import { Measure } from '#core/tasks/deeds';
import { GoalType } from '#core/tasks/goalTypes';
import { goalDay } from '#core/tasks/sample/goals';
import { way } from '#core/tasks/sample/ways';

export const chapterGoal = goalDay(GoalType.CHAPTERS, {
  day: 1,
  measure: Measure.CHAPTERS,
  title: (chapters) => `Leave ${chapters} chapters behind`,
  needs: [5, 10, 20, 35, 50],
  way: way.road,
});
