/*
 * Sets the gem goal of day 3, with five rising needs that fill the grades in its title.
 */
import { Measure } from '#core/tasks/deeds';
import { GoalType } from '#core/tasks/goalTypes';
import { goalDay } from '#core/tasks/sample/goals';
import { way } from '#core/tasks/sample/ways';

export const gemGoal = goalDay(GoalType.GEMS, {
  day: 3,
  measure: Measure.GEMS,
  title: (grades) => `Wear gems of ${grades} grades in all`,
  needs: [40, 70, 100, 140, 180],
  way: way.gems,
});
