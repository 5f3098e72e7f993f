import { cast, picturesOf, REACH } from '#content/cast';
import { type Row, upgradeId } from '#content/define';
import { MasterType } from '#core/tables/MasterType';
import type { SkillInfo } from '#core/tables/StaticData';

interface BigSkill {
  name: string;
  icon: string;
  qua: number;
  /** The chapter whose bosses begin to leave its scroll. */
  from?: number;
  /** Effect numbers, and what each star adds to them. */
  numbers: readonly [p1: number, p2: number, p3: number, p4: number];
  look: SkillInfo;
}

/** The big skill that every player knows from the start. */
export const FIRST_BIG_SKILL = 901;

/** One of each kind: plain, healing, against the defence, growing with the power, feeding on food. */
const bigSkills: readonly BigSkill[] = [
  {
    name: "Heaven's Verdict",
    icon: 'lightning-storm',
    qua: 5,
    numbers: [9000, 400, 900, 40],
    look: { attack: 'thunder_gold_5', bruise: 'hit_thunder_1', stage: 2, stageDelay: 160 },
  },
  {
    name: 'River of Renewal',
    icon: 'big-wave',
    qua: 5,
    from: 20,
    numbers: [10000, 250, 1000, 25],
    look: { attack: 'heal_3', bruise: 'ice_2' },
  },
  {
    name: 'Heart of the Furnace',
    icon: 'fire-ring',
    qua: 6,
    from: 50,
    numbers: [9500, 300, 950, 30],
    look: { attack: 'fire_gold_5', bruise: 'fire_red_2' },
  },
  {
    name: 'Ten Thousand Names',
    icon: 'rune-sword',
    qua: 6,
    from: 95,
    numbers: [10000, 350, 1000, 35],
    look: { attack: 'swords_purple_5', bruise: 'hit_purple_2', stage: 3, stageDelay: 120 },
  },
  {
    name: 'Feast of the Immortals',
    icon: 'hot-meal',
    qua: 7,
    from: 160,
    numbers: [14500, 200, 1450, 20],
    look: { attack: 'aura_gold_5', bruise: 'burst_gold_2' },
  },
];

const SCROLL = 398_100_000;

/** What activates a big skill, and brings it more stars. */
export const bigSkillScrolls = bigSkills.map(({ name, qua, from = 0 }, index) => ({
  skill: FIRST_BIG_SKILL + index,
  tid: SCROLL + index + 1,
  name,
  qua,
  from,
}));

export const greaterTemplates: Row[] = bigSkills.map(
  ({ name, qua, from, numbers: [p1, p2, p3, p4] }, index) => ({
    tid: upgradeId(MasterType.BIG_SKILL, FIRST_BIG_SKILL + index, 1),
    name,
    qua,
    desc: from ? `Bosses from chapter ${from} on` : 'Known from the first day',
    cost: String(bigSkillScrolls[index].tid),
    sort: index + 1,
    p1,
    p2,
    p3,
    p4,
    p5: REACH,
    p6: String(index + 1),
  }),
);

export const greaterLooks: Record<number, SkillInfo> = Object.fromEntries(
  bigSkills.map(({ look }, index) => [
    FIRST_BIG_SKILL + index,
    cast({
      action: 'attack3',
      bust: true,
      count: 20,
      power: 0,
      shakeRate: 100,
      shakeTime: 400,
      shakeBig: true,
      ...look,
    }),
  ]),
);

export const greaterPictures: Record<string, string> = Object.fromEntries(
  bigSkills.flatMap(({ icon }, index) => picturesOf(MasterType.BIG_SKILL, FIRST_BIG_SKILL + index, icon)),
);
