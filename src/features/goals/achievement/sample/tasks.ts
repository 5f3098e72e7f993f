import type { Row } from '#content/define';
import { Deed, Measure } from '#core/tasks/deeds';
import { way } from '#core/tasks/sample/ways';
import { getAchievementExp } from '../AchievementVo.ts';

/** The way to tasks that need nothing but time. */
const COME_BACK = 532;

/** Deeds of one kind, each goal further than the one before. */
interface Ladder {
  type: number;
  title: (goal: string) => string;
  goals: readonly number[];
  p4: number;
}

const ladders: readonly Ladder[] = [
  {
    type: Measure.LEVEL,
    title: (n) => `Reach level ${n}`,
    goals: [10, 25, 45, 80, 150, 250],
    p4: way.road,
  },
  {
    type: Measure.CHAPTERS,
    title: (n) => `Leave ${n} chapters behind`,
    goals: [3, 10, 25, 50, 100, 200],
    p4: way.chapterBoss,
  },
  {
    type: Deed.BOSS,
    title: (n) => `Win ${n} boss fights`,
    goals: [2, 10, 40, 150, 500, 2000],
    p4: way.chapterBoss,
  },
  {
    type: Deed.KILL,
    title: (n) => `Defeat ${n} foes`,
    goals: [50, 400, 2000, 8000, 30_000, 100_000],
    p4: way.road,
  },
  {
    type: Measure.GEAR_QUALITY,
    title: (n) => `Wear gear with a total quality of ${n}`,
    goals: [15, 30, 50, 65, 78],
    p4: way.bag,
  },
  { type: Measure.SKILLS, title: (n) => `Know ${n} active skills`, goals: [3, 5, 8, 12], p4: way.skills },
  {
    type: Deed.SKILL,
    title: (n) => `Raise skills ${n} times`,
    goals: [3, 20, 80, 300, 1000, 4000],
    p4: way.skills,
  },
  {
    type: Deed.SMELT,
    title: (n) => `Smelt ${n} pieces of gear`,
    goals: [10, 60, 300, 1000, 4000],
    p4: way.bag,
  },
  {
    type: Measure.POWER,
    title: (n) => `Grow to a power of ${n}`,
    goals: [2000, 8000, 30_000, 120_000, 500_000, 2_000_000],
    p4: way.bag,
  },
  {
    type: Measure.DAYS,
    title: (n) => (n === '1' ? 'Set out on the road' : `Return on ${n} days`),
    goals: [1, 2, 4, 7, 14, 21],
    p4: COME_BACK,
  },
];

/** Where the first tasks of all ladders lead together, then the second ones, and so on. */
const GRADES = [4, 9, 18, 36, 60, 100];
/** The last task of each ladder leads to the grades of honour, which only the advanced track has. */
const ADVANCED = 5;

const FIRST_ID = 30_000;

function pointsOf(step: number): number {
  const points = getAchievementExp(GRADES[step]) - getAchievementExp(GRADES[step - 1] ?? 0);
  const sharers = ladders.filter(({ goals }) => step < goals.length).length;
  return Math.ceil(points / sharers / 10) * 10;
}

export const achievementTasks: Row[] = ladders.flatMap(({ type, title, goals, p4 }, ladder) =>
  goals.map((maxValue, step) => ({
    tid: FIRST_ID + 10 * ladder + step,
    title: title(maxValue.toLocaleString('en')),
    taskType: 0,
    type,
    maxValue,
    st: step + 1,
    p1: step === ADVANCED ? 1 : 0,
    p2: pointsOf(step),
    p4,
    gold: 1000 * 3 ** step,
  })),
);
