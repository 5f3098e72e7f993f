import type { Row } from '#content/define';
import { MaxLevel } from '#core/tables/MaxLevel';
import { Deed } from '#core/tasks/deeds';
import { way } from '#core/tasks/sample/ways';
import { NOBLE_TRIAL } from '../trials.ts';
import { pointsTo } from './grades.ts';

/** A task for each grade. The next one follows as soon as it is claimed, and shows once its grade is reached. */
interface Line {
  firstId: number;
  taskType: 6 | 7 | 8;
  task(grade: number): { type: number; title: (count: string) => string; maxValue: number; p4: number };
}

const lines: readonly Line[] = [
  {
    firstId: 13_100,
    taskType: 6,
    task: (grade) => ({
      type: Deed.KILL,
      title: (n) => `Drive off ${n} foes`,
      maxValue: 40 + 20 * grade,
      p4: way.road,
    }),
  },
  {
    firstId: 13_200,
    taskType: 7,
    task: (grade) => ({
      type: Deed.BOSS,
      title: (n) => `Win ${n} boss fights`,
      maxValue: 2 + Math.floor(grade / 4),
      p4: way.chapterBoss,
    }),
  },
  {
    firstId: 13_300,
    taskType: 8,
    task: (grade) =>
      grade % 2
        ? {
            type: Deed.SMELT,
            title: (n) => `Smelt ${n} pieces of gear`,
            maxValue: 10 + 2 * grade,
            p4: way.bag,
          }
        : { type: Deed.SKILL, title: (n) => `Raise skills ${n} times`, maxValue: 5 + grade, p4: way.skills },
  },
];

/** The tasks with which the lines begin. */
export const firstTrials = [...lines.map(({ firstId }) => firstId), NOBLE_TRIAL];

/** The tasks of a grade. */
export const trialsOf = (grade: number) => lines.map(({ firstId }) => firstId + grade);

/** Together the tasks of a grade bring a little more than the next one needs. */
function shareOf(grade: number): number {
  return 5 * Math.ceil((pointsTo(grade + 1) - pointsTo(grade)) / lines.length / 5);
}

const noble: Row = {
  tid: NOBLE_TRIAL,
  title: 'As a guest of honour, drive off 100 foes',
  taskType: 6,
  type: Deed.KILL,
  maxValue: 100,
  p4: way.road,
  st: 4,
  p2: 30,
  gold: 5000,
};

export const trials: Row[] = [
  noble,
  ...lines.flatMap(({ firstId, taskType, task }, line) =>
    Array.from({ length: MaxLevel.TURNUP_MAX_LEVEL }, (_, grade) => {
      const { title, ...goal } = task(grade);
      return {
        tid: firstId + grade,
        ...goal,
        title: title(goal.maxValue.toLocaleString('en')),
        taskType,
        needMinLevel: grade,
        st: line + 1,
        p2: shareOf(grade),
        gold: 500 + 250 * grade,
      };
    }),
  ),
];
