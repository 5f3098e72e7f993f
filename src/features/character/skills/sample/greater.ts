import { type Row, upgradeId } from '#content/define';
import { MasterType } from '#core/tables/MasterType';
import type { SkillInfo } from '#core/tables/StaticData';
import { cast, picturesOf, REACH } from './cast.ts';

interface BigSkill {
  name: string;
  icon: string;
  qua: number;
  /** Where its scroll is found. */
  desc: string;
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
    desc: 'Known from the first day',
    numbers: [9000, 400, 900, 40],
    look: { attack: 'thunder_gold_5', bruise: 'hit_thunder_1', stage: 2, stageDelay: 160 },
  },
  {
    name: 'River of Renewal',
    icon: 'big-wave',
    qua: 5,
    desc: 'Chapter bosses',
    numbers: [8000, 250, 800, 25],
    look: { attack: 'heal_3', bruise: 'ice_2' },
  },
  {
    name: 'Heart of the Furnace',
    icon: 'fire-ring',
    qua: 6,
    desc: 'Timed bosses',
    numbers: [9500, 300, 950, 30],
    look: { attack: 'fire_gold_5', bruise: 'fire_red_2' },
  },
  {
    name: 'Ten Thousand Names',
    icon: 'rune-sword',
    qua: 6,
    desc: 'The sect shop',
    numbers: [10000, 350, 1000, 35],
    look: { attack: 'swords_purple_5', bruise: 'hit_purple_2', stage: 3, stageDelay: 120 },
  },
  {
    name: 'Feast of the Immortals',
    icon: 'hot-meal',
    qua: 7,
    desc: 'Festivals',
    numbers: [10500, 200, 1050, 20],
    look: { attack: 'aura_gold_5', bruise: 'burst_gold_2' },
  },
];

/** Given with the first god rank. */
const GOD_SKILL = 701;

export const greaterTemplates: Row[] = [
  ...bigSkills.map(({ name, qua, desc, numbers: [p1, p2, p3, p4] }, index) => ({
    tid: upgradeId(MasterType.BIG_SKILL, FIRST_BIG_SKILL + index, 1),
    name,
    qua,
    desc,
    sort: index + 1,
    ...{ p1, p2, p3, p4, p5: REACH },
    p6: String(index + 1),
  })),
  {
    tid: upgradeId(MasterType.GOD_RANK_SKILL, 0, 1),
    name: 'Reach the first god rank',
    desc: 'Gaze of the Ancients',
    p3: GOD_SKILL,
  },
  {
    tid: upgradeId(MasterType.FEATURE_BATTLE_SKILL, GOD_SKILL, 1),
    name: 'Gaze of the Ancients',
    qua: 7,
    ...{ p1: 4200, p2: 1500, p4: 20, p5: REACH },
  },
];

export const greaterLooks: Record<number, SkillInfo> = {
  ...Object.fromEntries(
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
  ),
  [GOD_SKILL]: cast({ attack: 'light_gold_4', bruise: 'burst_gold_3', count: 12 }),
};

export const greaterPictures: Record<string, string> = Object.fromEntries([
  ...bigSkills.flatMap(({ icon }, index) => picturesOf(MasterType.BIG_SKILL, FIRST_BIG_SKILL + index, icon)),
  ...picturesOf(MasterType.FEATURE_BATTLE_SKILL, GOD_SKILL, 'all-seeing-eye'),
]);
