import type { Row } from '#content/define';

/** Something that everybody on a new server raises on the same day, with tasks for it and a ranking by what counts. */
export interface GoalDay {
  /** The day of the server. */
  day: number;
  /** What counts: one of `Measure`. */
  measure: number;
  tasks: Row[];
}

interface Options extends Pick<GoalDay, 'day' | 'measure'> {
  title: (need: string) => string;
  /** What the tasks ask for, rising. The best players come a little further. */
  needs: readonly number[];
  /** The number in `jumps` of where it is done. */
  way: number;
}

const FIRST_ID = 50_000;
const TASKS = 10;
const SERIES = 1;

/**
 * The day of a goal type. The feature that raises it brings the tasks to `tasktemp`, and the day to `goalDays`:
 *
 *     export const wingsGoal = goalDay(GoalType.WINGS, { day: 6, measure: Measure.WINGS, … });
 */
export function goalDay(type: number, { day, measure, title, needs, way }: Options): GoalDay {
  const tasks = needs.map((maxValue, step) => ({
    tid: FIRST_ID + TASKS * type + step,
    title: title(maxValue.toLocaleString('en')),
    taskType: 0,
    type: measure,
    maxValue,
    st: step + 1,
    p1: type,
    p2: SERIES,
    p3: `goal_${step + 1}`,
    p4: way,
  }));
  return { day, measure, tasks };
}
