/*
 * Builds the sample content of the god ranks from a single list. A rank's position in that list
 * drives its template ids, effect ids and picture names, so moving an entry renumbers them all.
 * Ranks with a `strike` also get a battle skill, numbered in a row of its own. Templates, effects,
 * looks and pictures are derived separately and meet only through these shared numbers.
 */
import { cast, picturesOf, REACH } from '#content/cast';
import { type Row, reserveIds, upgradeId } from '#content/define';
import { MasterType } from '#core/tables/MasterType';
import { PATH } from '#core/tables/PATH';
import type { SkillInfo } from '#core/tables/StaticData';

interface Rank {
  skill: string;
  /**
   * Drawn for the skill of the rank and, where the rank strikes, for its battle skill too.
   */
  icon: string;
  /**
   * Drawn for the rank itself, apart from its skill.
   */
  sign: string;
  effect: string;
  /**
   * Base values by attribute name, before `greatnessOf` multiplies them.
   */
  gives: Record<string, number>;
  /** Strikes by itself, now and then. */
  strike?: SkillInfo;
}

/** From the first rank on. */
const ranks: readonly Rank[] = [
  {
    skill: 'Gaze of the Ancients',
    icon: 'all-seeing-eye',
    sign: 'polar-star',
    effect: 'Now and then they look at whoever stands against you',
    gives: { atk: 10, atkmax: 12 },
    strike: { attack: 'light_gold_4', bruise: 'burst_gold_3', count: 12 },
  },
  {
    skill: 'Breath of Heaven',
    icon: 'wind-slap',
    sign: 'moon',
    effect: 'Each breath reaches deeper',
    gives: { hp: 160 },
  },
  {
    skill: 'Marrow of Jade',
    icon: 'crystal-shine',
    sign: 'sun',
    effect: 'Blades leave no scar',
    gives: { def: 14, hp: 60 },
  },
  {
    skill: 'Falling Star',
    icon: 'star-swirl',
    sign: 'star-swirl',
    effect: 'Wishes come down on your foes',
    gives: { atk: 16, atkmax: 20 },
    strike: { attack: 'swords_gold_4', bruise: 'hit_gold_2', count: 12 },
  },
  {
    skill: 'Ear of the Deep',
    icon: 'big-wave',
    sign: 'lotus-flower',
    effect: 'You hear a blow before it begins',
    gives: { dodge: 18, recr: 12 },
  },
  {
    skill: 'Tongue of Thunder',
    icon: 'lightning-trio',
    sign: 'lightning-storm',
    effect: 'Your word has weight',
    gives: { crit: 22, atkmax: 14 },
  },
  {
    skill: 'Hand of the Weaver',
    icon: 'sewing-string',
    sign: 'infinity',
    effect: 'No thread of fate slips from it',
    gives: { hit: 26, redef: 14 },
    strike: { attack: 'circle_green_2', bruise: 'burst_green_1', count: 12 },
  },
  {
    skill: 'Heart of the Mountain',
    icon: 'mountaintop',
    sign: 'mountaintop',
    effect: 'It has stood longer than any war',
    gives: { hp: 300, def: 12 },
  },
  {
    skill: 'Robe of Clouds',
    icon: 'cloud-ring',
    sign: 'cloud-ring',
    effect: 'What strikes you strikes mist',
    gives: { dodge: 18, hp: 140 },
  },
  {
    skill: 'Sword of the First Day',
    icon: 'shining-sword',
    sign: 'shining-sword',
    effect: 'Light was its first cut',
    gives: { atk: 22, atkmax: 27 },
    strike: { attack: 'slash_gold_5', bruise: 'hit_gold_2', count: 12 },
  },
  {
    skill: 'Crown of Seasons',
    icon: 'laurels',
    sign: 'laurels',
    effect: 'Spring comes when you ask for it',
    gives: { hp: 320, crit: 18 },
  },
  {
    skill: 'Seat among the Gods',
    icon: 'imperial-crown',
    sign: 'imperial-crown',
    effect: 'It was always yours',
    gives: { atk: 27, atkmax: 33, hp: 270 },
  },
];

/**
 * What one point of an attribute adds to the power. Names missing here count 5, such as def or
 * crit.
 */
const POWER: Record<string, number> = { atk: 2.5, atkmax: 2.5, hp: 0.25 };
/**
 * The first effect id. A rank's template holds `effects + rank` in `p2`, and the effect row
 * carries the same number as its `tid`; `effectOf` finds it that way.
 */
const effects = reserveIds('attrtemp', 'god ranks');
const FIRST_STRIKE = 701;
/**
 * Keeps each rank's place in the full list as `index`, since filtering shifts the positions. With
 * strikes at 0, 3, 6 and 9, the battle skills run from 701 to 704.
 */
const striking = ranks.flatMap((rank, index) => (rank.strike ? { ...rank, index, strike: rank.strike } : []));
/**
 * Turns a rank into its place among the striking ones: 3 gives 1, so its `p3` is 702. Ranks
 * without a strike give -1 and get no `p3`.
 */
const strikeOf = (rank: number) => striking.findIndex(({ index }) => index === rank);

/**
 * Rank rows use the rank counted from 0 as their grade, as `godSkill` asks for it, while the shown
 * name counts from 1. For the battle skills `p1` grows by 500 with each: 2500, 3000, 3500, 4000.
 */
export const rankTemplates: Row[] = [
  ...ranks.map(({ skill }, rank) => ({
    tid: upgradeId(MasterType.GOD_RANK_SKILL, rank, 1),
    name: `God Rank ${rank + 1}`,
    desc: skill,
    p2: effects + rank,
    ...(strikeOf(rank) >= 0 && { p3: FIRST_STRIKE + strikeOf(rank) }),
  })),
  ...striking.map(({ skill }, index) => ({
    tid: upgradeId(MasterType.FEATURE_BATTLE_SKILL, FIRST_STRIKE + index, 1),
    name: skill,
    qua: 7,
    // It takes the place of a common strike.
    p1: 2500 + 500 * index,
    p2: 400,
    p4: 40,
    p5: REACH,
  })),
];

/** The first rank stands alone when it comes. The others join it. */
const greatnessOf = (rank: number) => (rank ? 3 : 9);

export const rankEffects: Row[] = ranks.map(({ effect, gives }, rank) => {
  // Scaled first, so that the row and its power rest on the same rounded values.
  const given = Object.entries(gives).map(
    ([name, value]) => [name, Math.round(value * greatnessOf(rank))] as const,
  );
  // `p1` weighs the scaled values. The first rank has atk 90 and atkmax 108, which makes 225 + 270
  // = 495; the second has hp 480, which makes 120.
  return {
    tid: effects + rank,
    desc: effect,
    ...Object.fromEntries(given),
    p1: Math.round(given.reduce((sum, [name, value]) => sum + value * (POWER[name] ?? 5), 0)),
  };
});

/**
 * Keyed by the same numbers as the battle skills, so both must go through `striking` in the same
 * order.
 */
export const rankLooks = Object.fromEntries(
  striking.map(({ strike }, index) => [FIRST_STRIKE + index, cast(strike)]),
);

/**
 * Pairs the numbered picture of a rank, counted from 1, with the skill icon that stands in its
 * place.
 */
const drawn = (folder: string, rank: number, sign: string) =>
  [`icons/${folder}/${rank + 1}.png`, `${PATH.skill_icon}${sign}.png`] as const;

export const rankPictures = Object.fromEntries([
  ...ranks.flatMap(({ icon, sign }, rank) => [
    drawn('godrankitem', rank, sign),
    drawn('godrankskill', rank, icon),
  ]),
  ...striking.flatMap(({ icon }, index) =>
    picturesOf(MasterType.FEATURE_BATTLE_SKILL, FIRST_STRIKE + index, icon),
  ),
]);
