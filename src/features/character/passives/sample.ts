/*
 * Builds the sample rows, pictures and looks for passive skills and their realm from a few short
 * tables. Skills are numbered through all schools, and realms by their place in the list of names,
 * so the order of entries decides their ids. Templates refer to attribute rows by computed ids,
 * and the functions that write those rows must use the same sums. Changing an offset in one place
 * only would leave references without a row.
 */
import { cast, picturesOf, REACH } from '#content/cast';
import { grades, type Row, reserveIds, upgradeId } from '#content/define';
import { MasterType } from '#core/tables/MasterType';
import { type SkillInfo, StaticData } from '#core/tables/StaticData';

type Gives = Record<string, number>;

interface School {
  quality: number;
  skills: readonly (readonly [name: string, icon: string, gives: Gives])[];
  /** What each skill of the school gives at certain levels, so many times over. */
  stage: Gives;
  /** What a skill of the school does from its first level on. */
  tag?: { desc: string; gives: Gives };
}

/** For attack, for defence, for support, and whatever nobody else teaches. */
const schools: readonly School[] = [
  {
    quality: 3,
    skills: [
      ['Iron Knuckles', 'fist', { atk: 1, atkmax: 1 }],
      ['Whetted Edge', 'sparkling-sabre', { atkmax: 2 }],
      ['Long Arm', 'bowman', { atk: 2 }],
      ['Second Strike', 'crossed-slashes', { atk: 1, atkmax: 1 }],
      ['Thunder Wrist', 'lightning-trio', { atkmax: 2 }],
      ['Falling Peak', 'mountaintop', { atk: 1, atkmax: 2 }],
    ],
    stage: { atk: 3, atkmax: 4 },
  },
  {
    quality: 4,
    skills: [
      ['Old Bark', 'tree-roots', { hp: 12 }],
      ['Turtle Shell', 'turtle-shell', { def: 1 }],
      ['Deep Breath', 'meditation', { hp: 14 }],
      ['Stone Skin', 'stone-wall', { def: 1, hp: 6 }],
      ['Warm Heart', 'heart-shield', { hp: 16 }],
      ['Winter Coat', 'ice-shield', { def: 1, hp: 8 }],
    ],
    stage: { hp: 40, def: 2 },
  },
  {
    quality: 5,
    skills: [
      ['Hawk Eye', 'hawk-emblem', { hit: 1 }],
      ['Cat Steps', 'cat', { dodge: 1 }],
      ['Needle Point', 'sharp-shuriken', { redef: 1 }],
      ['Calm Pulse', 'aura', { recr: 1 }],
      ['Lucky Hand', 'polar-star', { crit: 1 }],
      ['Running Water', 'running-ninja', { dodge: 1, hit: 1 }],
    ],
    stage: { hit: 3, dodge: 3, crit: 3 },
  },
  {
    quality: 6,
    skills: [
      ['Third Eye', 'third-eye', { atk: 1, crit: 1 }],
      ['Inner Sun', 'sun', { atkmax: 2, hp: 6 }],
      ['Hidden Moon', 'moon', { hp: 10, dodge: 1 }],
      ['Coiled Dragon', 'dragon-spiral', { atk: 1, atkmax: 1, redef: 1 }],
      ['Great Balance', 'yin-yang', { def: 1, hp: 10 }],
      ['Without End', 'infinity', { atk: 1, atkmax: 1, hp: 8 }],
    ],
    stage: { atk: 4, atkmax: 5, hp: 40 },
    tag: { desc: 'Critical hits strike 1% harder', gives: { crdamrate: 10 } },
  },
];

/**
 * Levels at which a skill gives its extra attributes. The place in this list also sets the id of
 * the attribute row and how many times over the school's stage is given.
 */
const STAGES = [10, 30, 60, 100];
/** So many times what a school names each level of a skill gives. */
const EACH = 1.5;

/**
 * Weights for the power figure; an attribute not named here counts 5 a point.
 */
const POWER: Gives = { atk: 2.5, atkmax: 2.5, hp: 0.25 };
/**
 * The sum is rounded once at the end. For atk 1.5 and atkmax 1.5 it is 3.75 + 3.75 = 7.5, which
 * becomes 8.
 */
const powerOf = (gives: Gives) =>
  Math.round(Object.entries(gives).reduce((sum, [name, value]) => sum + value * (POWER[name] ?? 5), 0));
/**
 * Returns a new object, so the tables above stay as they are when the same entry is multiplied
 * several times.
 */
const times = (gives: Gives, factor: number) =>
  Object.fromEntries(Object.entries(gives).map(([name, value]) => [name, value * factor]));

/** One block of ids a school: the skills from 0, their stages from 20, what they do besides at 90. */
const attributes = reserveIds('attrtemp', 'passive skills');
/**
 * Blocks lie 100 apart, and within one the skills have the offsets 0 to 5, the stages 20 to 23 and
 * the tag 90. More than 20 skills in a school would run into its stages.
 */
const blockOf = (school: number) => attributes + 100 * school;
/**
 * Taken from the first school but used for all of them, so each needs the same number of skills;
 * otherwise numbers would overlap or leave gaps.
 */
const PER_SCHOOL = schools[0].skills.length;

/**
 * Numbers start at 1: the first support skill is 2 × 6 + 0 + 1 = 13. In p6 each stage is written
 * as level and attribute id, with bars between the stages, so the attack school gets 10 with
 * offset 20, 30 with 21, 60 with 22 and 100 with 23. A school without a tag has no p7 at all.
 */
export const passiveTemplates: Row[] = schools.flatMap(({ quality, skills, tag }, school) =>
  skills.map(([name], index) => ({
    tid: upgradeId(MasterType.PASSIVE_SKILL, school * PER_SCHOOL + index + 1, 1),
    name,
    qua: quality,
    sort: index + 1,
    cost: String(StaticData.TID_GOODS_1),
    attrid: blockOf(school) + index,
    p6: STAGES.map((level, stage) => [level, blockOf(school) + 20 + stage].join()).join('|'),
    ...(tag && { p7: blockOf(school) + 90 }),
  })),
);

/**
 * Writes the rows that attrid, p6 and p7 of the templates point to. The skills' values are
 * multiplied by EACH before the power is worked out, so both agree.
 */
export const passiveAttributes: Row[] = schools.flatMap(({ skills, stage, tag }, school) => [
  ...skills.map(([, , gives], index) => ({
    tid: blockOf(school) + index,
    ...times(gives, EACH),
    p1: powerOf(times(gives, EACH)),
    // To all attributes, every tenth level.
    p2: 1,
  })),
  ...STAGES.map((_, index) => {
    // The first stage gives the school's amounts once, the fourth four times: for attack atk 12
    // and atkmax 16, with a power of 30 + 40 = 70.
    const gives = times(stage, index + 1);
    return { tid: blockOf(school) + 20 + index, ...gives, p1: powerOf(gives) };
  }),
  ...(tag ? [{ tid: blockOf(school) + 90, desc: tag.desc, ...tag.gives, p1: 20 }] : []),
]);

/**
 * Uses the same numbering as the templates, so that each picture belongs to its skill.
 */
export const passivePictures = Object.fromEntries(
  schools.flatMap(({ skills }, school) =>
    skills.flatMap(([, icon], index) =>
      picturesOf(MasterType.PASSIVE_SKILL, school * PER_SCHOOL + index + 1, icon),
    ),
  ),
);

/** What a level of a skill adds to the points of the realm. */
export const pointsOf = (quality: number) => 10 * (quality - 2);

/**
 * The place in the list is the grade, beginning with 0 for a player who has not advanced yet. A
 * name put in between shifts all later grades.
 */
const realms = [
  'Untaught',
  'Open Ear',
  'Steady Hand',
  'Clear Form',
  'Silent Form',
  'Flowing Form',
  'Many Forms',
  'One Form',
  'Form of Clouds',
  'Form of Stars',
  'No Form',
];
const TOP = realms.length - 1;

/** Skills that a realm strikes with, and the grade from which on. */
const strikes: readonly { from: number; name: string; icon: string; share: number; look: SkillInfo }[] = [
  { from: 1, name: 'Echo of the Form', icon: 'star-swirl', share: 600, look: { attack: 'circle_green_2' } },
  { from: 4, name: 'Form of the Wind', icon: 'tornado-discs', share: 800, look: { attack: 'slash_blue_1' } },
  { from: 8, name: 'Form of the Sky', icon: 'beams-aura', share: 1000, look: { attack: 'aura_gold_5' } },
];
const FIRST_STRIKE = 601;
/**
 * Finds the last strike whose grade has been reached, which relies on their being listed by rising
 * grade. Grade 5 gives index 1 and so strike 602; grade 0 gives -1, and therefore the template
 * below leaves out p1 for it.
 */
const strikeAt = (grade: number) => strikes.findLastIndex(({ from }) => from <= grade);

const realmAttributes = reserveIds('attrtemp', 'realm of passive skills');
/**
 * One entry for each kind of skill, in the order of the schools. A grade has ten ids to itself, so
 * there is room for more kinds, up to ten.
 */
const byKind: readonly Gives[] = [{ atk: 2, atkmax: 3 }, { hp: 30 }, { crit: 3 }, { redef: 3 }];

/**
 * The points asked for are totals, not steps: 0 for grade 0, then 200, 500 and 900, so the steps
 * grow by 100 each time. For grade 3, p5 names the attribute rows at offsets 30 to 33. The strikes
 * follow as skills of their own, under the numbers that p1 refers to.
 */
export const realmTemplates: Row[] = [
  ...grades(MasterType.PASSIVE_REALM, 0, TOP, (grade) => ({
    name: realms[grade],
    desc: 'Practice: {}',
    // Each asks for more practice than the one before.
    needgp: 50 * grade * (grade + 3),
    ...(grade > 0 && { p1: FIRST_STRIKE + strikeAt(grade) }),
    p5: byKind.map((_, kind) => realmAttributes + 10 * grade + kind).join('|'),
  })),
  ...strikes.map(({ name, share }, index) => ({
    tid: upgradeId(MasterType.FEATURE_BATTLE_SKILL, FIRST_STRIKE + index, 1),
    name,
    qua: 5,
    p1: share,
    p2: 0,
    p4: 30,
    p5: REACH,
  })),
];

/**
 * Grade 0 gets its rows too, with every value 0, because its template also names four of them.
 */
export const realmAttributeRows: Row[] = Array.from({ length: TOP + 1 }, (_, grade) =>
  byKind.map((gives, kind) => {
    // Grows in proportion to the grade: at grade 2 the attack kind gives atk 4 and atkmax 6, with
    // a power of 10 + 15 = 25.
    const grown = times(gives, grade);
    return { tid: realmAttributes + 10 * grade + kind, ...grown, p1: powerOf(grown) };
  }),
).flat();

/**
 * Keyed by the same numbers as the strike templates. The strike's own look is spread last, so a
 * bruise named there would replace the common one.
 */
export const realmLooks = Object.fromEntries(
  strikes.map(({ look }, index) => [FIRST_STRIKE + index, cast({ bruise: 'hit_green_1', ...look })]),
);
export const realmPictures = Object.fromEntries(
  strikes.flatMap(({ icon }, index) =>
    picturesOf(MasterType.FEATURE_BATTLE_SKILL, FIRST_STRIKE + index, icon),
  ),
);
