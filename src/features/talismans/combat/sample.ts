/*
 * Spells out the content of the combat talisman as table rows: templates, attributes, goods, looks
 * and pictures. Short lists of stages, skins and talents come first, and the exports are mapped
 * from them. Arithmetic on ids ties the rows together: a place in a list decides the template id,
 * the attribute id and the token, so the exports have to count from the same start and in the same
 * steps.
 */
import { cast, picturesOf, REACH } from '#content/cast';
import { type Row, reserveIds, upgradeId } from '#content/define';
import { wholeWorth } from '#content/worth';
import { MasterType } from '#core/tables/MasterType';
import type { SkillInfo } from '#core/tables/StaticData';

const {
  COMBAT_TALISMAN_MODEL_STAGE: STAGE,
  COMBAT_TALISMAN_SMELTING: SMELTING,
  COMBAT_TALISMAN_SKIN: SKIN,
  COMBAT_TALISMAN_TALENT: TALENT,
  COMBAT_BIG_SKILL: BIG_SKILL,
  FEATURE_BATTLE_SKILL,
} = MasterType;

/** What the talisman is made of, and fed. */
export const MATERIALS = {
  ore: 387_300_001,
  pill: 387_300_002,
  percent: 387_300_003,
  core: 387_300_004,
} as const;
const TOKEN = 387_200_000;
/**
 * Takes the skin's number, not its place in the list: skin 2 has the token 387200002. Template
 * cost and goods tid both come from here, which keeps them equal.
 */
export const tokenOf = (skin: number): number => TOKEN + skin;

const STARS_A_STAGE = 10;
/**
 * Kept in order of growth. The stage templates get p1 = 1, 11, 21, 31 and 41 from their places,
 * and the length of the list sets the top grade of smelting: 10 * 5 = 50.
 */
const stages = [
  ['Copper Ring', 'woken-copper'],
  ['Silver Ring', 'woken-silver'],
  ['Ring of Fire', 'woken-fire'],
  ['Ring of Clouds', 'woken-cloud'],
  ['Ring of Heaven', 'woken-heaven'],
] as const;

interface Skin {
  name: string;
  model: string;
  icon: string;
  qua: number;
  /** The chapter whose bosses begin to leave its token. */
  from: number;
  desc: string;
  secret?: true;
}

/** The first number is the talisman's own shape. */
const FIRST_SKIN = 2;
/**
 * Add new skins at the end: the place here fixes a skin's number, its token and its attributes, so
 * one put in between would shift those that follow.
 */
const skins: readonly Skin[] = [
  {
    name: 'Fan of Seven Storms',
    model: 'woken-fan',
    icon: 'fan',
    qua: 4,
    from: 34,
    desc: 'Six storms are known by name. Nobody has met the seventh twice.',
  },
  {
    name: 'Drum of Far Thunder',
    model: 'woken-drum',
    icon: 'drum',
    qua: 5,
    from: 66,
    desc: 'First the beat, then the light.',
  },
  {
    name: 'Lantern of Lost Roads',
    model: 'woken-lantern',
    icon: 'lantern',
    qua: 6,
    from: 112,
    desc: 'It shows the way out, or the way in. It never says which.',
  },
  {
    name: 'Star of Six Edges',
    model: 'woken-star',
    icon: 'glowing-artifact',
    qua: 7,
    from: 175,
    desc: 'It fell from the sky and has looked for a fight ever since.',
    secret: true,
  },
];
const SKIN_STARS = 10;

type Gives = (units: number) => Row;
const power = (units: number) => ({ p1: 7 * units });
/**
 * Only atkmax is rounded: 5 units make atk 10, atkmax 13 and p1 35. It is p1 that world.ts adds up
 * as power.
 */
const attack: Gives = (units) => ({ atk: 2 * units, atkmax: Math.ceil(2.6 * units), ...power(units) });
const life: Gives = (units) => ({ hp: 20 * units, ...power(units) });
const rating =
  (name: string): Gives =>
  (units) => ({ [name]: units, ...power(units) });

/** From the first to the last, and how many points go into others before each of them. */
const talents: readonly (readonly [
  name: string,
  icon: string,
  before: number,
  gives: Gives,
  desc: string,
])[] = [
  ['First Light', 'sunrise', 0, (units) => wholeWorth(units), 'It knows your hand.'],
  ['Keen Edge', 'sharp-shuriken', 3, attack, 'Whatever it touches has two halves.'],
  ['Thick Rim', 'bracers', 3, life, 'It comes back with dents, and you without.'],
  ['Straight Flight', 'supersonic-arrow', 10, rating('hit'), 'Corners are for others.'],
  ['Cold Eye', 'third-eye', 10, rating('crit'), 'It looks for the gap between two plates.'],
  ['Soft Orbit', 'orbital', 10, rating('dodge'), 'It is always between you and them.'],
  ['Storm Core', 'lightning-trio', 20, attack, 'It hums before rain.'],
  ['Mountain Core', 'mountaintop', 20, life, 'Nothing has ever moved it twice.'],
  ['One Breath', 'aura', 20, (units) => wholeWorth(units), 'You think, and it has already struck.'],
];
/**
 * Nine talents of 5 grades take 45 points in all, and the 50 grades of smelting bring 50, so a
 * fully smelted talisman can fill every one.
 */
const TALENT_GRADES = 5;

const SKILL_GRADES = 10;
const FIRST_STRIKE = 811;

const attributes = reserveIds('attrtemp', 'combat talisman');
/**
 * Each group of attribute rows starts at its own offset. Skills fill 20 to 29, talents 40 to 48,
 * skins 60 to 67; a list that outgrows its gap would run into the ids of the next group.
 */
const [OWN, PILL, PERCENT, SKILLS, TALENTS, SKINS] = [1, 2, 3, 20, 40, 60].map((place) => attributes + place);

/**
 * Talents rise in quality by threes: places 0 to 2 get 4, 3 to 5 get 5, 6 to 8 get 6. The big
 * skill points with p1 at the first of ten strike rows, 811 to 820, one for each of its grades.
 */
export const combatTemplates: Row[] = [
  ...stages.map(([name, model], index) => ({
    tid: upgradeId(STAGE, index + 1, 1),
    name,
    p1: STARS_A_STAGE * index + 1,
    p5: model,
  })),
  {
    tid: upgradeId(SMELTING, 1, 1),
    name: 'Combat Talisman',
    cost: String(MATERIALS.ore),
    attrid: OWN,
    maxgrade: STARS_A_STAGE * stages.length,
    p1: MATERIALS.pill,
    p2: MATERIALS.percent,
  },
  ...skins.map(({ name, model, qua, desc, secret }, index) => ({
    tid: upgradeId(SKIN, FIRST_SKIN + index, 1),
    name,
    desc,
    qua,
    star: qua,
    sort: index + 1,
    maxgrade: SKIN_STARS,
    p5: model,
    cost: String(tokenOf(FIRST_SKIN + index)),
    attrid: SKINS + 2 * index,
    hide: secret ? 1 : 0,
  })),
  ...talents.map(([name, , before, , desc], index) => ({
    tid: upgradeId(TALENT, index + 1, 1),
    name,
    desc,
    qua: 4 + Math.floor(index / 3),
    maxgrade: TALENT_GRADES,
    p1: before,
    attrid: TALENTS + index,
  })),
  {
    tid: upgradeId(BIG_SKILL, 1, 1),
    name: 'Ring of Blades',
    desc: 'It flies out by itself, and every skin that you have flies with it.',
    qua: 6,
    maxgrade: SKILL_GRADES,
    cost: String(MATERIALS.core),
    attrid: SKILLS,
    p1: FIRST_STRIKE,
  },
  ...Array.from({ length: SKILL_GRADES }, (_, index) => ({
    tid: upgradeId(FEATURE_BATTLE_SKILL, FIRST_STRIKE + index, 1),
    name: 'Ring of Blades',
    qua: 6,
    p1: 600 + 40 * index,
    p2: 100 * (index + 1),
    p4: 30,
    p5: REACH,
  })),
];

/**
 * The ids answer to the attrid of the templates. Skins step by two, and their row lies one above
 * the attrid: the first skin has attrid SKINS and row SKINS + 1. A talent's units grow with the
 * points asked before it: 2.6 + 0 / 8 = 2.6 for the first, 2.6 + 20 / 8 = 5.1 for the last.
 */
export const combatAttributes: Row[] = [
  { tid: OWN, ...wholeWorth(11) },
  { tid: PILL, ...wholeWorth(1) },
  // In tenths of a percent
  { tid: PERCENT, hp: 5, atk: 5, atkmax: 5, p1: 5 },
  ...Array.from({ length: SKILL_GRADES }, (_, index) => ({
    tid: SKILLS + index,
    ...wholeWorth(13 * (index + 1)),
  })),
  ...talents.map(([, , before, gives], index) => ({ tid: TALENTS + index, ...gives(2.6 + before / 8) })),
  ...skins.map(({ qua }, index) => ({ tid: SKINS + 2 * index + 1, ...wholeWorth(2.8 * qua) })),
];

const goods: readonly (readonly [
  tid: number,
  name: string,
  icon: string,
  qua: number,
  desc: string,
  gives?: number,
])[] = [
  [MATERIALS.ore, 'Star Ore', 'minerals', 4, 'It has been on fire once, and misses it.'],
  [MATERIALS.pill, 'Breath of the Forge', 'potion-ball', 5, 'Talismans drink it hot.', PILL],
  [
    MATERIALS.percent,
    'Dragon Lacquer',
    'magic-potion',
    6,
    'One coat for each battle that it shall forget.',
    PERCENT,
  ],
  [
    MATERIALS.core,
    'Thunder Core',
    'floating-crystal',
    6,
    'Do not shake it. Do not drop it. Do not listen to it.',
  ],
];

export const combatGoods: Row[] = [
  ...goods.map(([tid, name, icon, qua, desc, p1 = 0]) => ({ tid, name, icon, qua, desc, p1 })),
  ...skins.map(({ name, icon, qua, desc }, index) => ({
    tid: tokenOf(FIRST_SKIN + index),
    name,
    icon,
    qua,
    desc,
    utid: upgradeId(SKIN, FIRST_SKIN + index, 1),
  })),
];

/** The chapters from which on the tokens are found. */
export const trail = skins.map(({ from }, index) => ({ skin: FIRST_SKIN + index, from }));

const look: SkillInfo = cast({ attack: 'circle_gold_5', bruise: 'hit_gold_3', count: 6 });
const strikes = Array.from({ length: SKILL_GRADES }, (_, index) => FIRST_STRIKE + index);
export const combatLooks = Object.fromEntries(strikes.map((strike) => [strike, look]));

/**
 * Talent pictures are keyed by template id, so the key needs the same index + 1 as in
 * combatTemplates.
 */
export const combatPictures: Record<string, string> = Object.fromEntries([
  ...strikes.flatMap((strike) => picturesOf(FEATURE_BATTLE_SKILL, strike, 'sword-array')),
  ...talents.map(([, icon], index) => [
    `icons/combat/${upgradeId(TALENT, index + 1, 1)}.png`,
    `icons/skill/${icon}.png`,
  ]),
]);
