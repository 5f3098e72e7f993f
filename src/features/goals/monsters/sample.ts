/*
 * Builds the sample tables of the hunt: tasks, stage prizes and the lists that tie task ids to
 * stages. Ten hunts are crossed with five stages into fifty tasks, each hunt asking for more as
 * the stage rises. The ids come from stageTasks, which the tables, the sample server and the tests
 * share.
 */
import type { Row } from '#content/define';
import { StaticData as Known } from '#core/tables/StaticData';
import { Deed, Measure } from '#core/tasks/deeds';
import { way } from '#core/tasks/sample/ways';

/** A task of a stage, which asks for more with each. */
interface Hunt {
  type: number;
  title: (need: string) => string;
  need: (stage: number) => number;
  p4: number;
}

const kills = (first: number): Hunt => ({
  type: Deed.KILL,
  title: (n) => `Hunt ${n} beasts`,
  // Grows with the square: a first need of 100 becomes 400 in stage 1 and 2500 in stage 4.
  need: (stage) => first * (stage + 1) ** 2,
  p4: way.road,
});
const bosses = (first: number): Hunt => ({
  type: Deed.BOSS,
  title: (n) => `Bring down ${n} masters of their packs`,
  need: (stage) => first * (stage + 1),
  p4: way.chapterBoss,
});

/**
 * The place of an entry decides its task id, so a changed order gives tasks other ids. The client
 * takes a stage as finished at exactly STAGE_TASKS, which is 10, so the number of entries must
 * match.
 */
const hunts: readonly Hunt[] = [
  kills(100),
  kills(300),
  kills(600),
  bosses(4),
  bosses(10),
  {
    type: Deed.STAGE,
    title: (n) => `Drive off ${n} packs`,
    need: (stage) => 40 * (stage + 1),
    p4: way.road,
  },
  {
    type: Measure.CHAPTERS,
    title: (n) => `Follow the tracks through ${n} chapters`,
    need: (stage) => 20 + 30 * stage,
    p4: way.road,
  },
  { type: Measure.LEVEL, title: (n) => `Reach level ${n}`, need: (stage) => 35 + 40 * stage, p4: way.road },
  {
    type: Deed.SKILL,
    title: (n) => `Raise skills ${n} times`,
    need: (stage) => 10 * (stage + 1),
    p4: way.skills,
  },
  {
    type: Deed.SMELT,
    title: (n) => `Smelt ${n} pieces of gear`,
    need: (stage) => 30 * (stage + 1),
    p4: way.bag,
  },
];

export const STAGES = 5;
const FIRST_ID = 70_101;
/**
 * The third task of stage 1 has the id 70101 + 100 + 2 = 70203. More than 100 hunts would make the
 * ids of two stages overlap.
 */
const NEXT_STAGE = 100;

/** The ids of a stage's tasks, counted from 0. */
export const stageTasks = (stage: number): number[] =>
  hunts.map((_, index) => FIRST_ID + NEXT_STAGE * stage + index);

const stages = Array.from({ length: STAGES }, (_, stage) => stage);

export const huntTasks: Row[] = stages.flatMap((stage) =>
  hunts.map(({ type, title, need, p4 }, index) => {
    const maxValue = need(stage);
    return {
      tid: stageTasks(stage)[index],
      title: title(maxValue.toLocaleString('en')),
      taskType: 0,
      type,
      maxValue,
      st: index,
      p4,
      gold: 2000 * (stage + 1),
    };
  }),
);

/** What a finished stage brings. */
export const huntPrizes: Record<string, string> = Object.fromEntries(
  stages.map((stage) => [
    `monsters_${stage + 1}`,
    `${Known.TID_JADE_ID},${40 * (stage + 1)}|${Known.TID_GOODS_2},${20 * (stage + 1)}|500100003,${stage + 1}`,
  ]),
);

/**
 * The client counts stages until a list is empty, so these five lists make five stages.
 */
export const huntLists = Object.fromEntries(
  stages.map((stage) => [`MONTER_RECORD${stage + 1}`, stageTasks(stage)]),
);
