/*
 * Builds the sample tasks of the script and of the manuals, with their rewards and German titles,
 * from a few goals and formulas. Each goal becomes rows through `titled`, each row names its goods
 * by `rewardKey`, and `scriptPreviews` holds the goods under those same keys. Ids, reward keys and
 * the `p` fields are computed from level, category and place, so moving an entry changes its id
 * and its reward with it.
 */
import { type Row, reserveIds } from '#content/define';
import { StaticData as Known } from '#core/tables/StaticData';
import { Deed, Measure } from '#core/tasks/deeds';
import { way } from '#core/tasks/sample/ways';
import { LEVEL_CHAPTERS } from '../levels.ts';

const GOURD = 500_100_002;
const CHEST = 500_100_003;
const CASKET = 500_100_004;

const scripts = reserveIds('tasktemp', 'god-script');
const manuals = reserveIds('tasktemp', 'manuals');
/**
 * Ids step by ten for each level or ladder. An eleventh task in one of them would take the id of
 * the next one's first.
 */
const TASKS = 10;

/** What is asked for, the same in both languages. */
interface Goal {
  type: number;
  title: string;
  german: string;
  p4: number;
}

const goals = {
  chapters: {
    type: Measure.CHAPTERS,
    title: 'Leave {} chapters behind',
    german: 'Lass {} Kapitel hinter dir',
    p4: way.chapterBoss,
  },
  bosses: {
    type: Deed.BOSS,
    title: 'Win {} boss fights',
    german: 'Gewinne {} Bosskämpfe',
    p4: way.chapterBoss,
  },
  foes: { type: Deed.KILL, title: 'Defeat {} foes', german: 'Besiege {} Gegner', p4: way.road },
  skills: {
    type: Deed.SKILL,
    title: 'Raise skills {} times',
    german: 'Verbessere {}-mal eine Kunst',
    p4: way.skills,
  },
  smelting: {
    type: Deed.SMELT,
    title: 'Smelt {} pieces of gear',
    german: 'Schmilz {} Ausrüstungsteile ein',
    p4: way.bag,
  },
  strengthening: {
    type: Deed.STRENGTHEN,
    title: 'Strengthen your gear {} times',
    german: 'Verstärke {}-mal deine Ausrüstung',
    p4: way.forge,
  },
} satisfies Record<string, Goal>;

/**
 * Only the first `{}` of a title is filled, with English grouping: 3000 foes read as "Defeat 3,000
 * foes".
 */
const titled = ({ type, title, p4 }: Goal, maxValue: number) => ({
  type,
  p4,
  maxValue,
  taskType: 0,
  title: title.replace('{}', maxValue.toLocaleString('en')),
});

const rewardKey = (tid: number) => `script_${tid}`;

/** What a level asks for, beside its chapters: its work comes in turn. */
const WORK = [goals.skills, goals.strengthening, goals.smelting];

/**
 * Four tasks for each level. Level 1 asks for 22 chapters, 4 boss fights, 60 foes and 4 raised
 * skills; level 2 for 26 chapters, 6 boss fights, 120 foes and 5 strengthenings, as `WORK` moves
 * on by one and starts over after three.
 */
export const scriptTasks: Row[] = LEVEL_CHAPTERS.flatMap((chapters, index) => {
  const level = index + 1;
  const asked = [
    titled(goals.chapters, chapters),
    titled(goals.bosses, 2 + 2 * level),
    titled(goals.foes, 60 * level),
    titled(WORK[index % WORK.length], 3 + level),
  ];
  return asked.map((task, place) => {
    const tid = scripts + TASKS * level + place;
    // `p1` is the level, `p2` the key under which a taken reward is recorded, `p3` the key of the
    // goods. Level 3, place 2 has the `p2` 32.
    return { tid, ...task, st: place, p1: level, p2: TASKS * level + place, p3: rewardKey(tid) };
  });
});

/**
 * Empty for a level past the last, which callers use to tell that nothing is left to read.
 */
export const tasksOfLevel = (level: number): number[] =>
  scriptTasks.filter(({ p1 }) => p1 === level).map(({ tid }) => Number(tid));

/** The manuals: two ladders in each of three categories. */
const CATEGORIES: readonly (readonly [goal: Goal, steps: readonly number[]])[][] = [
  [
    [goals.chapters, [25, 45, 80, 140]],
    [goals.foes, [200, 800, 3000, 10_000]],
  ],
  [
    [goals.smelting, [10, 40, 150, 500]],
    [goals.strengthening, [5, 20, 60, 200]],
  ],
  [
    [goals.skills, [5, 20, 80, 250]],
    [goals.bosses, [10, 40, 120, 400]],
  ],
];

/** The levels that the steps of a ladder count. */
const WORTH = [2, 3, 5, 8];

export const manualTasks: Row[] = CATEGORIES.flatMap((ladders, category) =>
  ladders.flatMap(([goal, steps], ladder) =>
    steps.map((maxValue, step) => {
      // Hundreds for the category, tens for the ladder, ones for the step: 10,000 foes are
      // category 1, ladder 1, step 3, so 113 above the reserved start.
      const tid = manuals + 100 * (category + 1) + TASKS * ladder + step;
      return {
        tid,
        ...titled(goal, maxValue),
        st: step,
        p1: category + 1,
        p2: WORTH[step],
        p3: rewardKey(tid),
      };
    }),
  ),
);

const text = (goods: Record<number, number>) =>
  Object.entries(goods)
    .map(([tid, count]) => `${tid},${count}`)
    .join('|');

/**
 * The place of a task picks its goods, so the four entries follow the order of `asked`. At level 3
 * they are 30 of the jade id, 3 gourds, 15,000 of the gold id and 2 caskets.
 */
const scriptRewards = (level: number, place: number): Record<number, number> =>
  [
    { [Known.TID_JADE_ID]: 10 * level },
    { [GOURD]: level },
    { [Known.TID_GOLD_ID]: 5000 * level },
    { [CASKET]: Math.ceil(level / 2) },
  ][place];

/** Goods by their preview keys. */
export const scriptPreviews = Object.fromEntries([
  ...scriptTasks.map(({ p1, st, p3 }) => [p3, text(scriptRewards(Number(p1), Number(st)))]),
  ...manualTasks.map(({ st, p3 }) => [p3, text({ [Known.TID_GOLD_ID]: 4000 * 3 ** Number(st) })]),
  ...[10, 20, 30, 50, 80, 100].map((level, index) => [
    `587_${level}`,
    text({ [Known.TID_JADE_ID]: 2 * level, [index % 2 ? CHEST : CASKET]: 1 + Math.floor(index / 2) }),
  ]),
]);

/**
 * Keyed by the title with its `{}` still in it, not by the filled one.
 */
export const scriptPhrases = Object.fromEntries(
  Object.values(goals).map(({ title, german }) => [title, german]),
);
