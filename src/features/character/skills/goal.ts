/*
 * Sets the goal of day 4: five rising totals of skill levels, from 150 up to 700, named in the
 * title.
 */
import { Measure } from '#core/tasks/deeds';
import { GoalType } from '#core/tasks/goalTypes';
import { goalDay } from '#core/tasks/sample/goals';
import { way } from '#core/tasks/sample/ways';

export const skillGoal = goalDay(GoalType.SKILLS, {
  day: 4,
  measure: Measure.SKILL_LEVELS,
  title: (levels) => `Know skills of ${levels} levels in all`,
  needs: [150, 250, 350, 500, 700],
  way: way.skills,
});
