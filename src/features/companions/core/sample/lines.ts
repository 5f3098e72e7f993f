import { cast, REACH } from '#content/cast';
import { type Row, reserveIds, upgradeId } from '#content/define';
import { evenWorth, strikes, wholeWorth, worth } from '#content/worth';
import { LINES } from '#core/companions/lines';
import { MasterType } from '#core/tables/MasterType';
import { starSkillsOf } from '../../skins/sample.ts';
import {
  type Follower,
  followers,
  GOODS,
  gods,
  LEFT_BY_BOSSES,
  leftFrom,
  letters,
  MOST_ADVANCES,
  REBIRTHS,
  tokenOf,
} from './companions.ts';

const { PARTNER, PET, FIRE, ZEDLING, SPIRIT } = MasterType;

interface Line {
  /** The attributes of its own that it strengthens. */
  own: string;
  /** What its goods are called, drawn as, and say. */
  token: readonly [prefix: string, icon: string, desc: string];
  pill: readonly [name: string, icon: string, desc: string];
  level: string;
  /** By which goods show its looks. */
  look: number;
}

const lines: Readonly<Record<number, Line>> = {
  [PARTNER]: {
    own: 'feredam',
    token: ['Letter from {}', 'love-letter', 'It says when she will come.'],
    pill: ['Peach of Friendship', 'peach', 'Makes all partners a little stronger.'],
    level: 'Partners',
    look: 210_005,
  },
  [PET]: {
    own: 'petdam',
    token: ['Whistle of {}', 'whistle', 'Only one in the world answers it.'],
    pill: ['Honey Biscuit', 'cookie', 'Makes all pets a little stronger.'],
    level: 'Pets',
    look: 210_006,
  },
  [FIRE]: {
    own: 'firedam',
    token: ['Spark of {}', 'spark-spirit', 'Keep it dry, and out of your sleeves.'],
    pill: ['Cedar Oil', 'amphora', 'Makes all flames a little stronger.'],
    level: 'Flames',
    look: 210_009,
  },
  [ZEDLING]: {
    own: 'bladedam',
    token: ['Seed of {}', 'sprout', 'It sleeps in a shell of steel.'],
    pill: ['Whetstone Dust', 'powder', 'Makes all zedlings a little stronger.'],
    level: 'Zedlings',
    look: 210_012,
  },
  [SPIRIT]: {
    own: 'origindam',
    token: ['Lantern for {}', 'lantern', 'A spirit sees it from afar, and comes closer.'],
    pill: ['Honey of the Moon', 'honey-jar', 'Makes all spirits a little stronger.'],
    level: 'Spirits',
    look: 210_013,
  },
};
const TYPES = Object.keys(lines).map(Number);

const LEVELS = 200;
const STARS = 20;
const PILLS_A_STAR = 2;

/** Each record of attributes has a place of its own: the first of a skin follows the number that its template names. */
const attributes = reserveIds('attrtemp', 'companions');
const placeOf = (type: number, skin: number) =>
  attributes + 200 * TYPES.indexOf(type) + 4 * followers[type].findIndex((one) => one.skin === skin) + 20;
const levelAttributes = (type: number) => attributes + 200 * TYPES.indexOf(type) + 1;
const pillAttributes = (type: number) => attributes + 200 * TYPES.indexOf(type) + 2;
const percentAttributes = (type: number) => attributes + 200 * TYPES.indexOf(type) + 3;

/** The skills with which zedlings fly. */
const FIRST_FLIGHT = 321;
const flightOf = (zedling: number) => FIRST_FLIGHT + zedling - 1;

/**
 * How spirits strike, one after the other. What they add grows with the place here: a fixed damage, the player's
 * critical, then pierce, and in duels the life that the foe has left.
 */
const STRIKES = [
  { attack: 'fire_orange_4', bruise: 'hit_orange_2', icon: 'fish-escape' },
  { attack: 'light_purple_5', bruise: 'hit_purple_2', icon: 'evil-moon' },
  { attack: 'light_pink_6', bruise: 'hit_pink_2', icon: 'lotus-flower' },
  { attack: 'thunder_blue_7', bruise: 'hit_blue_2', icon: 'jellyfish' },
];
const FIRST_STRIKE = 341;
const strikeOf = (spirit: number) => FIRST_STRIKE + spirit - 1;

/** Evolution trees begin with these nodes, and change the pet with those. */
export const EVOLUTIONS: Readonly<Record<number, { root: number; changes: readonly [number, number] }>> = {
  501: { root: 1, changes: [9, 10] },
  502: { root: 11, changes: [13, 14] },
  503: { root: 21, changes: [24, 25] },
};

/** What pets that evolve are gifted with, by the number after 500. */
export const petTalents = reserveIds('attrtemp', 'pet talents');

/** Each of these strikes in place of a common blow, and must do more than that at any chapter. */
const BLOW = 70_000;
/** Rarer spirits strike harder, by so much with each star: players have more to strike with when they come. */
const HARDER = 14_000;

const rebirthsFor = (type: number, skin: number) => (type === PARTNER && REBIRTHS[skin]) || 0;

function looksOf(type: number, { skin, models }: Follower): string {
  const fields: (string | number)[] = ['', '', models.join(','), '', '', '', '', '', '', ''];
  const rebirths = rebirthsFor(type, skin);
  if (rebirths) fields[3] = `rebirth ${rebirths}`;
  const evolution = type === PET && EVOLUTIONS[skin];
  if (evolution) fields[7] = evolution.changes.join(',');
  if (type === ZEDLING) fields[9] = flightOf(skin);
  if (type === SPIRIT) fields[9] = strikeOf(skin);
  return fields.join('|');
}

function skinTemplate(type: number, follower: Follower, sort: number): Row {
  const { skin, name, star, desc, from } = follower;
  return {
    tid: upgradeId(LINES[type]?.skins ?? 0, skin, 1),
    name,
    desc,
    star: Math.min(star, MOST_ADVANCES),
    qua: star,
    sort,
    maxgrade: STARS,
    cost: String(tokenOf(type, skin)),
    // Its token activates it.
    needgp: -1,
    needgrade: rebirthsFor(type, skin),
    attrid: placeOf(type, skin),
    p1: PILLS_A_STAR,
    p5: looksOf(type, follower),
    p8: starSkillsOf(type),
    ...(type === PET && EVOLUTIONS[skin] && { p3: EVOLUTIONS[skin].root, p7: petTalents + skin - 500 }),
    ...(type === PET && gods.includes(follower) && { p2: skin }),
    // Its evolution has the same number.
    ...(type === SPIRIT && { p4: skin }),
    ...(from ? {} : battleFields(follower)),
  };
}

/** Partners who fight by themselves name their group, the power that awaits whoever studies, and their skill. */
export const battleSkills = reserveIds('attrtemp', 'battle partner skills');
const battleFields = ({ skin, star }: Follower): Row => ({
  p2: skin - 500,
  p4: wholeWorth(star).p1,
  p7: battleSkills + skin - 500,
});

const all = TYPES.flatMap((type) =>
  followers[type].map((follower, index) => ({ type, follower, sort: index + 1 })),
);

export const lineTemplates: Row[] = [
  ...TYPES.map((type) => ({
    tid: upgradeId(type, 1, 1),
    name: lines[type].level,
    maxgrade: LEVELS,
    cost: String(GOODS[type].food),
    attrid: levelAttributes(type),
    p1: GOODS[type].pill,
  })),
  ...all.map(({ type, follower, sort }) => skinTemplate(type, follower, sort)),
  ...followers[ZEDLING].map(({ skin, name, star }) => ({
    tid: upgradeId(MasterType.FEATURE_BATTLE_SKILL, flightOf(skin), 1),
    name,
    qua: star,
    p1: BLOW,
    p2: 20 * star,
    p4: 30,
    p5: REACH,
  })),
  ...followers[SPIRIT].map(({ skin, name, star }) => ({
    tid: upgradeId(MasterType.FEATURE_BATTLE_SKILL, strikeOf(skin), 1),
    name,
    qua: star,
    p1: BLOW + HARDER * (star - followers[SPIRIT][0].star),
    p2: 100 * star,
    p3: skin,
    p4: 25,
    p5: REACH,
  })),
];

/** What pets of heaven are worth, in their order: they come late, when players have so much of everything. */
const GODS = [121, 260, 260, 290];

export const lineAttributes: Row[] = [
  ...TYPES.flatMap((type) => [
    { tid: levelAttributes(type), ...worth(0.05, { [lines[type].own]: strikes(0.09) }) },
    { tid: pillAttributes(type), ...worth(0.25) },
    { tid: percentAttributes(type), hp: 1, atk: 1, atkmax: 1, [lines[type].own]: 1, p1: 1 },
  ]),
  ...all.flatMap(({ type, follower: { skin, star } }) => {
    const own = { [lines[type].own]: strikes(2.6 * star) };
    const god = type === PET ? gods.findIndex((one) => one.skin === skin) : -1;
    const units = GODS[god] ?? star;
    const given = type === SPIRIT ? evenWorth(Math.ceil(skin / 2), own) : wholeWorth(units, own);
    return [0, 1].map((next) => ({ tid: placeOf(type, skin) + next, ...given }));
  }),
];

export const lineGoods: Row[] = [
  ...all.map(({ type, follower: { skin, name, star, models, from } }) => {
    const [prefix, icon, desc] = lines[type].token;
    const tid = tokenOf(type, skin);
    return {
      tid,
      name: prefix.replace('{}', name),
      icon,
      desc,
      qua: star,
      outsrc: leftFrom(from || (letters.find((letter) => letter.tid === tid)?.from ?? 0)),
      p1: skin,
      p7: `${lines[type].look},${models[0]}`,
      p8: 2,
      utid: upgradeId(LINES[type]?.skins ?? 0, skin, 1),
    };
  }),
  ...TYPES.flatMap((type) => {
    const [name, icon, desc] = lines[type].pill;
    return [
      { tid: GOODS[type].pill, name, icon, desc, qua: 4, outsrc: LEFT_BY_BOSSES, p1: pillAttributes(type) },
      { tid: LINES[type]?.pctPill?.tid(), p1: percentAttributes(type) },
    ];
  }),
  {
    tid: GOODS[FIRE].food,
    name: 'Cedar Coals',
    icon: 'burning-embers',
    qua: 5,
    outsrc: LEFT_BY_BOSSES,
    desc: 'Flames purr when they eat them.',
  },
  {
    tid: GOODS[SPIRIT].food,
    name: 'Incense of Stillness',
    icon: 'incense',
    qua: 5,
    outsrc: LEFT_BY_BOSSES,
    desc: 'One breath of it, and you hear who is there.',
  },
];

/** What the blows of zedlings and spirits look like. */
export const flights = Object.fromEntries([
  ...followers[ZEDLING].map(({ skin, star }) => [
    flightOf(skin),
    cast({ attack: `swords_${star}`, bruise: 'hit_blue_2', count: 6 }),
  ]),
  ...STRIKES.map(({ attack, bruise }, index) => [strikeOf(index + 1), cast({ attack, bruise, count: 6 })]),
]);
export const strikePictures = Object.fromEntries(
  STRIKES.map(({ icon }, index) => [`icons/imm/${strikeOf(index + 1)}.png`, `icons/skill/${icon}.png`]),
);
