/*
 * Defines the twelve active skills and derives from that one list the template rows, attribute
 * rows, looks and pictures that content.ts hands on. A skill's place in the list, counted from 1,
 * is its sub type, and all four tables build on it. New skills therefore belong at the end: one
 * put in the middle would renumber those after it, and levels already learnt would pass to other
 * skills.
 */
import { cast, picturesOf, REACH } from '#content/cast';
import { type Row, reserveIds, upgradeId } from '#content/define';
import { MasterType } from '#core/tables/MasterType';
import type { SkillInfo } from '#core/tables/StaticData';

/**
 * One skill as it is written by hand; ids, rank and cost are not given here, since they follow
 * from its place in the list.
 */
interface Active {
  name: string;
  icon: string;
  /** The player's level at which it is learnt. */
  level: number;
  /**
   * Among learnt skills, compareSkills in order.ts puts the higher value first.
   */
  qua: number;
  desc: string;
  /** The share of the caster's attack in thousandths, and what is added to it. */
  damage: readonly [share: number, more: number];
  /** Seconds. */
  cooldown: number;
  /** What each level of it gives for good. */
  gives: Record<string, number>;
  /**
   * Effects and motion of the strike, passed through cast before they reach the SKILL_INFO table.
   */
  look: SkillInfo;
}

/** From the first lesson to the last one; whatever comes later is stronger. */
const actives: readonly Active[] = [
  {
    name: 'Gale Palm',
    icon: 'wind-slap',
    level: 1,
    qua: 2,
    desc: 'An open hand, and the wind behind it.',
    damage: [1500, 40],
    cooldown: 6,
    gives: { atk: 1.3, atkmax: 1.3 },
    look: { attack: 'slash_blue_1', bruise: 'hit_blue_1' },
  },
  {
    name: 'Ember Fan',
    icon: 'flame-claws',
    level: 3,
    qua: 2,
    desc: 'Opens with a click. Then everything is warm.',
    damage: [1600, 60],
    cooldown: 7,
    gives: { hp: 30 },
    look: { attack: 'fire_1', bruise: 'fire_2' },
  },
  {
    name: 'Frost Needles',
    icon: 'ice-spear',
    level: 5,
    qua: 2,
    desc: 'Thin as breath on a winter morning, and as hard to dodge.',
    damage: [1700, 90],
    cooldown: 7,
    gives: { hit: 2 },
    look: { attack: 'ice_1', shoot: 'shot_blue_1', bruise: 'hit_ice_1' },
  },
  {
    name: 'Thunder Step',
    icon: 'lightning-dissipation',
    level: 8,
    qua: 3,
    desc: 'The flash comes first, the foot second, the noise last.',
    damage: [1850, 130],
    cooldown: 8,
    gives: { dodge: 2 },
    look: { attack: 'thunder_1', bruise: 'thunder_2', shakeRate: 20, shakeTime: 200 },
  },
  {
    name: 'Falling Petals',
    icon: 'spiral-bloom',
    level: 11,
    qua: 3,
    desc: 'Pretty to look at. Nobody has looked twice.',
    damage: [2000, 180],
    cooldown: 8,
    gives: { crit: 2.5 },
    look: { attack: 'swords_pink_1', bruise: 'hit_pink_1', action: 'rotate' },
  },
  {
    name: "Tiger's Roar",
    icon: 'tiger-head',
    level: 14,
    qua: 3,
    desc: 'Learnt from a tiger, who asked for no fee.',
    damage: [2150, 240],
    cooldown: 9,
    gives: { def: 2.5 },
    look: { attack: 'aura_orange_1', bruise: 'hit_orange_2', shakeRate: 40, shakeTime: 250 },
  },
  {
    name: 'Moon Cutter',
    icon: 'moon-claws',
    level: 18,
    qua: 4,
    desc: 'A crescent of light that comes back when it is done.',
    damage: [2350, 320],
    cooldown: 10,
    gives: { redef: 3 },
    look: { attack: 'slash_purple_3', bruise: 'hit_purple_1', action: 'attack3' },
  },
  {
    name: 'Serpent Coil',
    icon: 'snake-spiral',
    level: 22,
    qua: 4,
    desc: 'Patience, in a ring that grows smaller.',
    damage: [2550, 420],
    cooldown: 10,
    gives: { recr: 4 },
    look: { attack: 'circle_green_2', bruise: 'burst_green_1' },
  },
  {
    name: 'Rain of Swords',
    icon: 'sword-array',
    level: 26,
    qua: 5,
    desc: 'Every blade that was ever lost comes down at once.',
    damage: [2800, 560],
    cooldown: 12,
    gives: { atk: 4.5, atkmax: 4.5 },
    look: { attack: 'swords_gold_4', bruise: 'hit_gold_2', action: 'attack3', bust: true },
  },
  {
    name: 'Mountain Fall',
    icon: 'falling-boulder',
    level: 30,
    qua: 5,
    desc: 'Ask the mountain politely. Then step aside.',
    damage: [3050, 720],
    cooldown: 13,
    gives: { hp: 100 },
    look: {
      attack: 'burst_gold_3',
      impale: 'rift_gold_1',
      bruise: 'smoke_2',
      shakeRate: 100,
      shakeRange: 4,
      shakeTime: 450,
      shakeBig: true,
    },
  },
  {
    name: 'Firebird Rising',
    icon: 'fire-silhouette',
    level: 35,
    qua: 6,
    desc: 'It has burnt out a hundred times and never once stayed so.',
    damage: [3350, 950],
    cooldown: 14,
    gives: { crit: 3, hit: 3 },
    look: { attack: 'fire_red_3', bruise: 'fire_2', action: 'rotate' },
  },
  {
    name: 'Dance of Nine Dragons',
    icon: 'double-dragon',
    level: 40,
    qua: 7,
    desc: 'Three strikes for heaven, three for earth, three for whoever still stands.',
    damage: [3800, 1300],
    cooldown: 16,
    gives: { atk: 5, atkmax: 5, hp: 65 },
    look: { attack: 'slash_gold_5', bruise: 'thunder_gold_2', action: 'attack3', stage: 3, stageDelay: 140 },
  },
];

/** How much an attribute adds to the fighting power. */
const POWER: Record<string, number> = { atk: 2.5, atkmax: 2.5, hp: 0.25 };

/**
 * The first id of the rows below. The templates add the same index to it, which is how a skill
 * finds its attributes.
 */
const firstAttributes = reserveIds('attrtemp', 'active skills');

/**
 * p1 is the fighting power of the row, each value times its weight, with 5 for names that POWER
 * lacks. Ember Fan gives 30 hp: 30 * 0.25 = 7.5, rounded to 8. Frost Needles gives 2 hit: 2 * 5 =
 * 10.
 */
export const activeAttributes: Row[] = actives.map(({ gives }, index) => ({
  tid: firstAttributes + index,
  ...gives,
  p1: Math.round(Object.entries(gives).reduce((sum, [name, value]) => sum + value * (POWER[name] ?? 5), 0)),
}));

/**
 * One row for each skill, at level 1, which is the row that growth.ts and rules.ts look up. The
 * cost is the base for the price of a raise, written as text and turned back into a number there:
 * '28' for the first skill, '83' for the twelfth. The sort value doubles as the rank by which
 * rules.ts judges whether a spare skill beats a placed one, so the list must run from weak to
 * strong.
 */
export const activeTemplates: Row[] = actives.map(({ name, qua, desc, damage, cooldown, level }, index) => ({
  tid: upgradeId(MasterType.ACTIVE_SKILL, index + 1, 1),
  name,
  desc,
  qua,
  sort: index + 1,
  needgrade: level,
  cost: String(28 + 5 * index),
  attrid: firstAttributes + index,
  p1: damage[0],
  p2: damage[1],
  p4: cooldown,
  p5: REACH,
}));

/**
 * Keyed by sub type, so the first skill's look stands under 1 and not 0.
 */
export const activeLooks: Record<number, SkillInfo> = Object.fromEntries(
  actives.map(({ look }, index) => [index + 1, cast(look)]),
);

/**
 * One icon may yield several entries, so the lists are flattened before they become a single
 * record.
 */
export const activePictures: Record<string, string> = Object.fromEntries(
  actives.flatMap(({ icon }, index) => picturesOf(MasterType.ACTIVE_SKILL, index + 1, icon)),
);
