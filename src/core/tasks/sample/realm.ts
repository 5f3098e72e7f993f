import type { Row } from '#content/define';
import { StaticData } from '../../tables/StaticData.ts';
import { Deed, Measure } from '../deeds.ts';
import { lessonTask } from './lessons.ts';
import { way } from './ways.ts';

export const FIRST_REALM_TASK = 14_001;
const LAST = 14_320;
/** Tasks that open screens of their own. */
const KEPT = [14_005, 14_030];
const MAIN_LINE = 5;

interface Goal {
  type: number;
  title: (count: number) => string;
  p4: number;
  maxValue?: number;
}

const times = (count: number, one: string, many: string) => (count === 1 ? one : `${count} ${many}`);

const goals = {
  wear: {
    type: Deed.WEAR,
    title: (n) => `Put on ${times(n, 'better gear', 'better pieces of gear')}`,
    p4: way.bag,
  },
  chapterBoss: {
    type: Deed.CHAPTER_BOSS,
    title: (n) => `Beat ${times(n, 'the master of a chapter', 'chapter masters')}`,
    p4: way.chapterBoss,
  },
  skill: { type: Deed.SKILL, title: (n) => `Raise skills ${times(n, 'once', 'times')}`, p4: way.skills },
  bigSkill: {
    type: Deed.BIG_SKILL,
    title: () => 'Fill the gauge and release your great skill',
    p4: way.road,
  },
} satisfies Record<string, Goal>;

function toChapter(chapter: number): Goal {
  const title = () => `Fight your way to chapter ${chapter}`;
  return { type: Measure.CHAPTERS, title, p4: way.road, maxValue: chapter - 1 };
}

function toAchievementGrade(grade: number): Goal {
  const title = () => `Reach grade ${grade} of your achievements`;
  return { type: Measure.ACHIEVEMENT, title, p4: way.achievements, maxValue: grade };
}

/** Tasks that stand where they do for a reason: most have a lesson. */
const PLACED: Record<number, Goal> = {
  [FIRST_REALM_TASK]: { ...goals.chapterBoss, title: () => 'Win your first boss fight' },
  [lessonTask.wear]: goals.wear,
  [lessonTask.chapterBoss]: { ...goals.chapterBoss, title: () => 'Beat the master of the chapter' },
  [lessonTask.skill]: goals.skill,
  [lessonTask.bigSkill]: goals.bigSkill,
  [lessonTask.newPlot]: goals.chapterBoss,
  [lessonTask.wearMore]: goals.wear,
  // Tasks can run by themselves from the first of these chapters on: the lesson comes with the second.
  [lessonTask.automatic - 1]: toChapter(StaticData.TASK_AUTO_ID),
  [lessonTask.automatic]: toChapter(StaticData.TASK_AUTO_ID + 2),
};
/** Afterwards the same kinds come in turn, and each round asks for another grade of achievements. */
const IN_TURN: ((round: number) => Goal)[] = [
  () => goals.wear,
  () => goals.skill,
  toAchievementGrade,
  () => goals.chapterBoss,
];

/** The main line of the realm. */
export function realmTasks(): Row[] {
  const ids = Array.from({ length: LAST - FIRST_REALM_TASK + 1 }, (_, index) => FIRST_REALM_TASK + index);
  return ids
    .filter((tid) => !KEPT.includes(tid))
    .map((tid, index) => {
      const round = Math.ceil((tid - lessonTask.automatic) / IN_TURN.length);
      const goal = PLACED[tid] ?? IN_TURN[tid % IN_TURN.length](round);
      const { type, title, p4, maxValue = 1 + Math.min(Math.floor(index / 15), 4) } = goal;
      // Gold in turn with jade-like points, which buy more.
      const reward = index % 3 === 2 ? { point: 20 + index } : { gold: 1000 + 250 * index };
      return {
        tid,
        title: title(maxValue),
        taskType: MAIN_LINE,
        type,
        maxValue,
        needMinLevel: 0,
        p4,
        ...reward,
      };
    });
}
