import type { Row } from '#content/define';
import { Deed } from '../deeds.ts';
import { way } from './ways.ts';

export const FIRST_REALM_TASK = 14_001;
const LAST = 14_320;
/** Tasks that open screens of their own. */
const KEPT = [14_005, 14_030];
const MAIN_LINE = 5;

interface Goal {
  type: Deed;
  title: (count: number) => string;
  p4: number;
}

const times = (count: number, one: string, many: string) => (count === 1 ? one : `${count} ${many}`);

const goals = {
  boss: {
    type: Deed.BOSS,
    title: (n) => `Win ${times(n, 'a boss fight', 'boss fights')}`,
    p4: way.chapterBoss,
  },
  wear: {
    type: Deed.WEAR,
    title: (n) => `Put on ${times(n, 'better gear', 'better pieces of gear')}`,
    p4: way.bag,
  },
  chapterBoss: {
    type: Deed.CHAPTER_BOSS,
    title: (n) => `Beat the masters of ${times(n, 'a chapter', 'chapters')}`,
    p4: way.chapterBoss,
  },
  skill: { type: Deed.SKILL, title: (n) => `Raise skills ${times(n, 'once', 'times')}`, p4: way.skills },
  bigSkill: {
    type: Deed.BIG_SKILL,
    title: () => 'Fill the gauge and release your great skill',
    p4: way.road,
  },
} satisfies Record<string, Goal>;

/** First each kind once, as a new player meets them. */
const FIRST: Goal[] = [goals.boss, goals.wear, goals.chapterBoss, goals.skill, goals.bigSkill];
const THEN: Goal[] = [goals.chapterBoss, goals.wear, goals.skill];

/** The main line of the realm. */
export function realmTasks(): Row[] {
  const ids = Array.from({ length: LAST - FIRST_REALM_TASK + 1 }, (_, index) => FIRST_REALM_TASK + index);
  return ids
    .filter((tid) => !KEPT.includes(tid))
    .map((tid, index) => {
      const { type, title, p4 } = FIRST[index] ?? THEN[(index - FIRST.length) % THEN.length];
      const maxValue = index < FIRST.length ? 1 : 1 + Math.min(Math.floor(index / 15), 4);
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
