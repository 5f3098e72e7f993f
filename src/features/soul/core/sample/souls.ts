/*
 * Builds the sample content for souls from three small tables: the souls, the kinds of pills and
 * the skills. Templates, attributes, goods, pictures and German phrases are all derived from them.
 * Ids come from places in these tables, so moving an entry changes its ids in every list. A
 * template finds its attributes through `attrid`, which has to match the `tid` of a row in
 * `soulAttributes`.
 */
import { type Row, reserveIds, upgradeId } from '#content/define';
import { worth } from '#content/worth';
import { MasterType } from '#core/tables/MasterType';

interface Soul {
  name: string;
  german: string;
  /** Its name before another word, in German. */
  stem: string;
  /** The beast that it looks like. */
  beast: string;
  /** The oldest crystals that it wears, and the years of all souls that wake it. */
  limit: number;
  years: number;
  /** Cores that each fusing takes. */
  cores: number;
  qua: number;
}

/**
 * The place of a soul plus 1 is its number in ids. `years` rises down the list and starts at 0, so
 * the first soul needs none. Each name has to contain the word Soul, because the names of skills
 * are made by replacing it.
 */
const SOULS: readonly Soul[] = [
  {
    name: 'Crane Soul',
    german: 'Kranichseele',
    stem: 'Kranich',
    beast: 'crane_1',
    limit: 1000,
    years: 0,
    cores: 3,
    qua: 3,
  },
  {
    name: 'Tortoise Soul',
    german: 'Schildkrötenseele',
    stem: 'Schildkröten',
    beast: 'turtle_2',
    limit: 3000,
    years: 1000,
    cores: 4,
    qua: 3,
  },
  {
    name: 'Serpent Soul',
    german: 'Schlangenseele',
    stem: 'Schlangen',
    beast: 'snake_3',
    limit: 10_000,
    years: 6000,
    cores: 5,
    qua: 4,
  },
  {
    name: 'Tiger Soul',
    german: 'Tigerseele',
    stem: 'Tiger',
    beast: 'tiger_4',
    limit: 30_000,
    years: 25_000,
    cores: 7,
    qua: 4,
  },
  {
    name: 'Qilin Soul',
    german: 'Qilinseele',
    stem: 'Qilin',
    beast: 'qilin_5',
    limit: 60_000,
    years: 90_000,
    cores: 8,
    qua: 5,
  },
  {
    name: 'Phoenix Soul',
    german: 'Phönixseele',
    stem: 'Phönix',
    beast: 'phoenix_6',
    limit: 100_000,
    years: 250_000,
    cores: 9,
    qua: 6,
  },
  {
    name: 'Dragon Soul',
    german: 'Drachenseele',
    stem: 'Drachen',
    beast: 'dragon_7',
    limit: 100_000,
    years: 600_000,
    cores: 10,
    qua: 7,
  },
];

export const soulYears = SOULS.map(({ years }) => years);

const attributes = reserveIds('attrtemp', 'soul force');
/**
 * Three ranges in one reserved block. Seven souls use 0 to 6, three pills 20 to 22, and the skills
 * 100 to 163. More than 20 souls would run into the pills.
 */
const [FORCE, PILLS, SKILLS] = [attributes, attributes + 20, attributes + 100];
const TOP = 100;

/** Three kinds of pills, each from another grade of the force on, and more of them with every ten grades. */
const PILL = 388_100_000;
const pillKinds = [
  {
    name: 'Pill of Calm',
    german: 'Pille der Ruhe',
    icon: 'medicines',
    qua: 4,
    rule: '1,5,5,5',
    units: 0.4,
    desc: 'Tastes of rain. Souls like rain.',
  },
  {
    name: 'Pill of Echoes',
    german: 'Pille der Echos',
    icon: 'pill-drop',
    qua: 5,
    rule: '20,5,10,5',
    units: 0.8,
    desc: 'Swallow once. Hear it three times.',
  },
  {
    name: 'Pill of Stillness',
    german: 'Pille der Stille',
    icon: 'pill',
    qua: 6,
    rule: '40,5,10,5',
    units: 1.2,
    desc: 'For a moment, even the stars hold still.',
  },
];
/**
 * Pills count from 1, so the first is 388100001. Templates ask for these ids as `cost` and the
 * goods carry them as `tid`, and reading both from this list keeps them equal.
 */
export const soulPills = pillKinds.map((_, index) => PILL + index + 1);

interface Skill {
  name: string;
  german: string;
  /**
   * Ends up as `needgrade` in the template of the skill.
   */
  grade: number;
  /** The attribute that it raises, by its key and in words, and how much for the first soul. */
  gives: readonly [key: string, label: string, value: number];
}

/** Every soul has the same four, each stronger than those of the soul before. */
const skills: readonly Skill[] = [
  { name: 'Breath', german: 'atem', grade: 5, gives: ['hp', 'HP', 70] },
  { name: 'Gaze', german: 'blick', grade: 20, gives: ['hit', 'Hit', 6] },
  { name: 'Leap', german: 'sprung', grade: 45, gives: ['crit', 'Critical', 8] },
  { name: 'Heart', german: 'herz', grade: 80, gives: ['def', 'Defence', 20] },
];

/**
 * Template, attributes and German name are made together, so that their ids and names agree. The
 * exports below each pick the portion they need.
 */
const skillRows = SOULS.flatMap(({ name, stem }, soul) =>
  skills.map(({ gives: [key, label, least], ...skill }, index) => {
    // Grows evenly with the number of the soul: Breath gives 70 HP for the first soul and 210 for
    // the third.
    const value = least * (soul + 1);
    // Each soul has room for ten skills. Here `soul` counts from 0, so the first skill of the
    // third soul is `SKILLS + 20`.
    const attrid = SKILLS + 10 * soul + index;
    // 'Crane Soul' becomes 'Crane Breath', and 'Kranich' with 'atem' becomes 'Kranichatem'. The
    // power grows with soul and skill alike: Heart of the seventh soul has 14 * 7 * 4 = 392.
    return {
      template: {
        tid: upgradeId(MasterType.SOUL_FORCE_SKILL, soul + 1, index + 1),
        name: name.replace('Soul', skill.name),
        desc: `${label} +${value}`,
        attrid,
        needgrade: skill.grade,
        maxgrade: 1,
        qua: 3 + index,
      },
      attributes: { tid: attrid, [key]: value, p1: 14 * (soul + 1) * (index + 1) },
      german: stem + skill.german,
    };
  }),
);

/**
 * Four sorts of rows share this list and differ by the `MasterType` in their `tid`. The row of a
 * soul itself has no `attrid`; those of its force, pills and skills do.
 */
export const soulTemplates: Row[] = [
  ...SOULS.map(({ name, beast, limit, cores, qua }, index) => ({
    tid: upgradeId(MasterType.SOUL, index + 1, 1),
    // The field of the limit says more, which nobody reads.
    name,
    qua,
    p4: cores,
    p5: `${limit}-0`,
    p6: beast,
  })),
  ...SOULS.map(({ name, qua }, index) => ({
    tid: upgradeId(MasterType.SOUL_FORCE, index + 1, 1),
    name,
    qua,
    maxgrade: TOP,
    p5: index + 1,
    getgp: 10,
    attrid: FORCE + index,
  })),
  ...pillKinds.map(({ name, qua, rule }, index) => ({
    tid: upgradeId(MasterType.SOUL_FORCE_PILL, index + 1, 1),
    name,
    qua,
    cost: String(soulPills[index]),
    p5: rule,
    attrid: PILLS + index,
  })),
  ...skillRows.map(({ template }) => template),
];

/**
 * These ids repeat the sums behind `attrid` in the templates, so a change to one has to be made in
 * the other.
 */
export const soulAttributes: Row[] = [
  ...SOULS.map((_, index) => ({ tid: FORCE + index, ...worth(2) })),
  ...pillKinds.map(({ units }, index) => ({ tid: PILLS + index, ...worth(units) })),
  ...skillRows.map((skill) => skill.attributes),
];

/**
 * The descriptions are also keys in `soulPhrases`, so a new wording has to be entered there as
 * well.
 */
export const soulGoods: Row[] = pillKinds.map(({ name, icon, qua, desc }, index) => ({
  tid: soulPills[index],
  name,
  icon,
  qua,
  desc,
}));

/** The pictures of skills, by soul and skill. */
const SIGNS = ['wind-hole', 'eye-target', 'leapfrog', 'heart-wings'];
/**
 * All souls share four pictures: `icons/soulskill/2_3.png` leads to `icons/skill/leapfrog.png`.
 * `SIGNS` has to keep the order and length of `skills`.
 */
export const soulPictures: Record<string, string> = Object.fromEntries(
  SOULS.flatMap((_, soul) =>
    SIGNS.map((sign, index) => [`icons/soulskill/${soul + 1}_${index + 1}.png`, `icons/skill/${sign}.png`]),
  ),
);

/**
 * Keys are the English texts exactly as the rows above have them, down to the full stop.
 */
export const soulPhrases: Record<string, string> = {
  ...Object.fromEntries(SOULS.map(({ name, german }) => [name, german])),
  ...Object.fromEntries(skillRows.map(({ template, german }) => [template.name, german])),
  ...Object.fromEntries(pillKinds.map(({ name, german }) => [name, german])),
  'Tastes of rain. Souls like rain.': 'Schmeckt nach Regen. Seelen mögen Regen.',
  'Swallow once. Hear it three times.': 'Einmal schlucken, dreimal hören.',
  'For a moment, even the stars hold still.': 'Einen Augenblick lang stehen selbst die Sterne still.',
};
