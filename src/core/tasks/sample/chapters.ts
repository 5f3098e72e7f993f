import type { Row } from '#content/define';
import { Deed } from '../deeds.ts';
import { OPENING_TASK } from '../opening.ts';
import { way } from './ways.ts';

/** As far as the limits by power go. */
export const CHAPTERS = 300;
const FIRST_TASK = OPENING_TASK + 1;

const STAGES = 4;
const TASKS = STAGES + 1;
/** In the first chapters a stage is one group of monsters. */
const SHORT_CHAPTERS = 5;

const SIGHTS = [
  'Misty',
  'Jade',
  'Amber',
  'Silver',
  'Heron',
  'Thunder',
  'Whispering',
  'Echo',
  'Cloud',
  'Crane',
];
/** One for each country that the road leads through, from peach trees to the cities in the sky. */
const PLACES = ['Orchards', 'Thickets', 'Hills', 'Peaks', 'Lakes', 'Ravine', 'Gardens', 'Caves', 'Terraces'];

/** What a chapter's place is called, on its map and in its tasks. */
export function nameOf(chapter: number): string {
  return `${SIGHTS[(chapter - 1) % SIGHTS.length]} ${PLACES[(chapter - 1) % PLACES.length]}`;
}

/** The task with which a chapter begins. */
export function firstTaskOf(chapter: number): number {
  return FIRST_TASK + (Math.min(Math.max(chapter, 1), CHAPTERS) - 1) * TASKS;
}

export const openingTask: Row = {
  tid: OPENING_TASK,
  taskType: 1,
  type: 0,
  title: 'Wake up',
  maxValue: 1,
  step: `1,${nameOf(1)},0,${STAGES}`,
};

/** The stages of all chapters, each chapter with its boss at the end. */
export function chapterTasks(): Row[] {
  return Array.from({ length: CHAPTERS * TASKS }, (_, index) => {
    const chapter = Math.floor(index / TASKS) + 1;
    const stage = index % TASKS;
    const common = {
      tid: FIRST_TASK + index,
      taskType: 1,
      gold: 200 + 40 * chapter,
      step: `${chapter},${nameOf(chapter)},${stage},${STAGES}`,
    };
    if (stage === STAGES) {
      return {
        ...common,
        title: 'Beat its master',
        type: Deed.CHAPTER_BOSS,
        maxValue: 1,
        tar: chapter,
        p4: way.chapterBoss,
      };
    }
    return {
      ...common,
      title: 'Clear the way',
      type: Deed.STAGE,
      maxValue: chapter > SHORT_CHAPTERS ? 2 : 1,
      p4: way.road,
    };
  });
}
