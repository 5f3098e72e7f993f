/*
 * Turns one list of three suits into the sample content of the dark series: templates, attributes,
 * goods, casts, pictures and German phrases. Ids are mostly plain sums of a base number and the
 * place of a suit or piece in its list, and by the same sums the tables refer to each other.
 * Templates name their attribute rows and goods, goods point back to the template they belong to,
 * and the trail tells the world which chapters drop them. Changing an order or a base therefore
 * moves ids in several tables at once.
 */
import { cast, picturesOf } from '#content/cast';
import { type Row, reserveIds, upgradeId } from '#content/define';
import { worth } from '#content/worth';
import { MasterType } from '#core/tables/MasterType';
import type { SkillInfo } from '#core/tables/StaticData';

const { DARK_CLOTH_PART, DARK_SUIT, DARK_SUIT_SKILL, FASHION, FEATURE_BATTLE_SKILL, WEAPON_SKIN, WING_SKIN } =
  MasterType;

const GRADES = 10;
/**
 * The step between the part numbers of two suits, so it must not be less than the length of
 * pieces: an eleventh piece of suit 0 would get number 11, which is the first part of suit 1.
 */
const PARTS = 10;
/** Raised by goods, as far as their templates say. */
const BY_GOODS = -2;

interface Suit {
  name: string;
  cloth: string;
  weapon: string;
  wings: string;
  /** The adjective of its parts. */
  made: string;
  quality: number;
  /** The chapter whose bosses begin to leave its parts. */
  from: number;
  /**
   * Added to 10,000 for the weapon, 20,000 for the cloth and 30,000 for the wings: 705 gives
   * 10705, 20705 and 30705.
   */
  model: number;
  /** How much more it gives than the first. */
  times: number;
  /** What the player does in the dark form, and what that counts. */
  skill: { id: number; name: string; icon: string; desc: string; strike: SkillInfo };
}

/**
 * The index gives a suit its id (index + 1) and the offset of its looks, goods, blows and
 * attributes, so a suit put in the middle would renumber those after it. The values of from must
 * rise as well, because the world counts the suits that a grown role has reached by their place in
 * the filtered trail.
 */
const suits: readonly Suit[] = [
  {
    name: 'Thirteen Ravens',
    cloth: 'Raven Silk',
    weapon: 'Beak of Night',
    wings: 'Raven Flight',
    made: 'Raven',
    quality: 5,
    from: 30,
    model: 705,
    times: 1,
    skill: {
      id: 852,
      name: 'Murder of Ravens',
      icon: 'raven',
      desc: 'In the dark form your blows grow with the grades of all dark weapons.',
      strike: { attack: 'slash_purple_5', bruise: 'burst_purple_2' },
    },
  },
  {
    name: 'Midnight Court',
    cloth: 'Midnight Gown',
    weapon: 'Midnight Verdict',
    wings: 'Twelve Strokes',
    made: 'Midnight',
    quality: 6,
    from: 100,
    model: 706,
    times: 2.4,
    skill: {
      id: 853,
      name: 'The Clock Strikes',
      icon: 'night-sky',
      desc: 'In the dark form your blows grow with the grades of all dark wings.',
      strike: { impale: 'rift_purple_1', bruise: 'hit_purple_2' },
    },
  },
  {
    name: 'Starless Sky',
    cloth: 'Starless Robe',
    weapon: 'Starless Edge',
    wings: 'Starless Wake',
    made: 'Void',
    quality: 7,
    from: 180,
    model: 707,
    times: 3,
    skill: {
      id: 857,
      name: 'Last Star',
      icon: 'eclipse-flare',
      desc: 'In the dark form your blows grow with the grades of all dark cloths.',
      strike: { attack: 'slash_purple_5', bruise: 'hit_fire_1' },
    },
  },
];

/** Seconds in which the player stays in the dark form. */
const FORM = 20;
/** What can be cast in it, by suit. */
const FIRST_BLOW = 863;

const pieces = [
  ['Hood', 'hood', 'Haube'],
  ['Mask', 'bird-mask', 'Maske'],
  ['Collar', 'heavy-collar', 'Kragen'],
  ['Shirt', 'shirt', 'Hemd'],
  ['Gloves', 'gloves', 'Handschuhe'],
  ['Sash', 'belt', 'Schärpe'],
  ['Skirt', 'skirt', 'Rock'],
  ['Boots', 'boots', 'Stiefel'],
  ['Ring', 'power-ring', 'Ring'],
  ['Cloak', 'cloak', 'Umhang'],
] as const;

/**
 * Suit index is added to these: the second suit has cloth 502, weapon 702 and wings 602. Cloth
 * 504, the next after the third suit, is the secret one.
 */
const FIRST = { cloth: 501, weapon: 701, wings: 601 } as const;
const GOODS = 398_500_000;
/**
 * Numbers start at 1 and run on through the suits: place 3 of suit 1 is 10 * 1 + 3 + 1 = 14.
 */
const partOf = (suit: number, place: number) => PARTS * suit + place + 1;
/** The goods of a part, and those of weapons and wings. */
const threadOf = (part: number) => GOODS + part;
/**
 * Parts take the offsets 1 to 30, weapons 101 to 103 and wings 201 to 203, so the goods of the
 * three kinds never share an id.
 */
const tokenOf = (kind: 'weapon' | 'wings', suit: number) => GOODS + (kind === 'weapon' ? 101 : 201) + suit;

/** Where the goods of each suit are found. */
export const darkTrail = suits.map(({ from }, suit) => ({
  from,
  cloth: FIRST.cloth + suit,
  weapon: FIRST.weapon + suit,
  wings: FIRST.wings + suit,
  parts: pieces.map((_, place) => partOf(suit, place)),
  threads: pieces.map((_, place) => threadOf(partOf(suit, place))),
  tokens: [tokenOf('weapon', suit), tokenOf('wings', suit)],
}));

/**
 * The looks take two numbers per suit in blocks of ten. A sixth suit would break this: its cloth
 * row, 100 + 2 * 5 + 1 = 111, is already the row of the first weapon.
 */
const attributes = reserveIds('attrtemp', 'dark series');
/** Of the parts, the cloths, the weapons, the wings, the suits and the skills. */
const [OF_PARTS, OF_CLOTHS, OF_WEAPONS, OF_WINGS, OF_SUITS, OF_SKILLS] = [0, 100, 110, 120, 130, 140].map(
  (place) => attributes + place,
);

const sourceOf = (from: number) => `Bosses from chapter ${from} on`;

/**
 * A cloth has no cost but lists its ten parts in p8, from 11 to 20 for the second suit, while
 * weapon and wings cost the token of their suit. The attrid of each look is one below the row that
 * darkAttributes writes for it.
 */
const looks = suits.flatMap(({ quality, from, model, ...suit }, index): Row[] => {
  const common = { qua: quality, star: quality, sort: index + 1, maxgrade: GRADES, desc: sourceOf(from) };
  return [
    {
      tid: upgradeId(FASHION, FIRST.cloth + index, 1),
      ...common,
      name: suit.cloth,
      attrid: OF_CLOTHS + 2 * index,
      p5: 20_000 + model,
      p8: pieces.map((_, place) => partOf(index, place)).join(','),
    },
    {
      tid: upgradeId(WEAPON_SKIN, FIRST.weapon + index, 1),
      ...common,
      name: suit.weapon,
      attrid: OF_WEAPONS + 2 * index,
      p5: `||${10_000 + model}`,
      cost: String(tokenOf('weapon', index)),
      needgp: BY_GOODS,
    },
    {
      tid: upgradeId(WING_SKIN, FIRST.wings + index, 1),
      ...common,
      name: suit.wings,
      attrid: OF_WINGS + 2 * index,
      p5: `||${30_000 + model}`,
      cost: String(tokenOf('wings', index)),
      needgp: BY_GOODS,
    },
  ];
});

/** One that is still to come. */
const secret: Row = {
  tid: upgradeId(FASHION, FIRST.cloth + suits.length, 1),
  name: "Nobody's Coat",
  qua: 7,
  star: 7,
  sort: 9,
  maxgrade: GRADES,
  hide: 1,
  p5: 20_704,
};

/** What the suits do for the player when he wears none of them. */
const arts = [
  ['Long Night', 'night-sleep', (level: number) => ({ hp: 60 * level })],
  ['Cold Hands', 'frozen-arrow', (level: number) => ({ atk: 6 * level, atkmax: 8 * level })],
  ['No Shadow', 'hidden', (level: number) => ({ dodge: 2 * level })],
  ['Old Grudge', 'death-skull', (level: number) => ({ crit: 2 * level })],
] as const;
/** The levels of all suits together that each level of an art needs. */
const ART_NEEDS = [1, 5, 10, 16, 24];

const WORDS: Record<string, string> = { hp: 'HP', atk: 'Attack', dodge: 'Dodge', crit: 'Critical' };
/**
 * Only the first entry is read, so the order of keys in an art matters. Cold Hands at level 2
 * gives atk 12 and atkmax 16 and reads "Attack +12"; with atkmax first it would read "undefined
 * +16", as WORDS lacks that key.
 */
const wordsOf = (given: object) => {
  const [[name, value]] = Object.entries(given);
  return `${WORDS[name]} +${value}`;
};

/**
 * A suit's p5 lists cloth, weapon and wings, "501,701,601" for the first, and its p1 is the skill
 * by which the server lets the player take the form. The row of that skill gives the 20 seconds of
 * the form in p3 and the cooldown in p4. The cooldown of 120 seconds runs from the start of the
 * form, so 100 are left when the form ends by itself.
 */
export const darkTemplates: Row[] = [
  ...looks,
  secret,
  ...suits.flatMap(({ made, quality }, suit) =>
    pieces.map(([noun], place) => ({
      tid: upgradeId(DARK_CLOTH_PART, partOf(suit, place), 1),
      name: `${made} ${noun}`,
      qua: quality,
      maxgrade: GRADES,
      cost: String(threadOf(partOf(suit, place))),
      attrid: OF_PARTS + partOf(suit, place),
    })),
  ),
  ...suits.map(({ name, quality, skill }, suit) => ({
    tid: upgradeId(DARK_SUIT, suit + 1, 1),
    name,
    qua: quality,
    desc: skill.desc,
    maxgrade: GRADES,
    attrid: OF_SUITS + suit,
    p1: skill.id,
    p5: [FIRST.cloth, FIRST.weapon, FIRST.wings].map((first) => first + suit).join(','),
  })),
  ...arts.map(([name], index) => ({
    tid: upgradeId(DARK_SUIT_SKILL, index + 1, 1),
    name,
    qua: 4 + index,
    maxgrade: ART_NEEDS.length,
    p5: ART_NEEDS.join(','),
    attrid: OF_SKILLS + 10 * index,
  })),
  ...suits.flatMap(({ skill: { id, name }, quality }, suit) => [
    {
      tid: upgradeId(FEATURE_BATTLE_SKILL, id, 1),
      name,
      qua: quality,
      p2: FIRST_BLOW + suit,
      p3: FORM,
      p4: 120,
    },
    { tid: upgradeId(FEATURE_BATTLE_SKILL, FIRST_BLOW + suit, 1), name, qua: quality, p4: FORM },
  ]),
];

/**
 * The 0 in front of ART_NEEDS makes six rows per art, levels 0 to 5; only the positions count
 * here, not the needs. Level 0 has nothing but words, for the popup to show before the first
 * level. The popup looks up attrid plus level, so Cold Hands at level 2 must lie at offset 140 +
 * 10 + 2 = 152. Steps of 10 leave room up to level 9.
 */
export const darkAttributes: Row[] = [
  ...suits.flatMap(({ times }, suit) => [
    ...pieces.map((_, place) => ({
      tid: OF_PARTS + partOf(suit, place),
      ...worth(2.8 * times, { sdpower: suit + 1 }),
    })),
    { tid: OF_CLOTHS + 2 * suit + 1, ...worth(11 * times, { sdpower: 5 * (suit + 1) }) },
    { tid: OF_WEAPONS + 2 * suit + 1, ...worth(11 * times, { crit: suit + 1 }) },
    { tid: OF_WINGS + 2 * suit + 1, ...worth(11 * times, { dodge: suit + 1 }) },
    { tid: OF_SUITS + suit, ...worth(11 * times, { sdpower: 10 * (suit + 1) }) },
  ]),
  ...arts.flatMap(([, , gives], index) =>
    [0, ...ART_NEEDS].map((_, level) => ({
      tid: OF_SKILLS + 10 * index + level,
      ...(level
        ? { ...gives(level), p1: 20 * level, desc: wordsOf(gives(level)) }
        : { desc: 'Not learnt yet' }),
    })),
  ),
];

const [WEAPON, WINGS] = [210_001, 210_003];

/**
 * The utid is the grade 1 template of the same part or look, and the second number in p7 is the
 * model number that the look has in its p5, such as 10705.
 */
export const darkGoods: Row[] = suits.flatMap(({ made, quality, from, weapon, wings, model }, suit) => [
  ...pieces.map(([noun, icon], place) => ({
    tid: threadOf(partOf(suit, place)),
    name: `${made} ${noun}`,
    icon,
    qua: quality,
    outsrc: sourceOf(from),
    desc: 'Cut from a night that nobody missed.',
    utid: upgradeId(DARK_CLOTH_PART, partOf(suit, place), 1),
  })),
  {
    tid: tokenOf('weapon', suit),
    name: `Shard: ${weapon}`,
    icon: 'broken-axe',
    qua: quality,
    outsrc: sourceOf(from),
    desc: 'The dark remembers what it belonged to.',
    utid: upgradeId(WEAPON_SKIN, FIRST.weapon + suit, 1),
    p7: `${WEAPON},${10_000 + model}`,
    p8: 2,
  },
  {
    tid: tokenOf('wings', suit),
    name: `Plume: ${wings}`,
    icon: 'feather',
    qua: quality,
    outsrc: sourceOf(from),
    desc: 'The dark remembers what it belonged to.',
    utid: upgradeId(WING_SKIN, FIRST.wings + suit, 1),
    p7: `${WINGS},${30_000 + model}`,
    p8: 2,
  },
]);

/**
 * Keyed by the number in p2 of the form's skill, not by that skill itself: the first suit's cast
 * is under 863, not 852.
 */
export const darkCasts: Record<number, SkillInfo> = Object.fromEntries(
  suits.map(({ skill }, suit) => [FIRST_BLOW + suit, cast(skill.strike)]),
);

const sign = (folder: string, key: number | string, icon: string) => [
  `icons/${folder}/${key}.png`,
  `icons/skill/${icon}.png`,
];
/**
 * Keys must be the paths that the popups ask for: by the skill in a suit's p1, by the template id
 * of an art, and by 1111 for the dark power.
 */
export const darkPictures: Record<string, string> = Object.fromEntries([
  ...suits.flatMap(({ skill }) => [
    sign('darksuitskillitem', skill.id, skill.icon),
    ...picturesOf(FEATURE_BATTLE_SKILL, skill.id, skill.icon),
  ]),
  ...arts.map(([, icon], index) => sign('darksuitskillitem', upgradeId(DARK_SUIT_SKILL, index + 1, 1), icon)),
  sign('darksuitskillitem', 1111, 'moon'),
]);

/**
 * Each value of made needs an entry, or its German part names would begin with "undefined".
 */
const MADE_DE: Record<string, string> = { Raven: 'Raben', Midnight: 'Mitternachts', Void: 'Leeren' };

/**
 * Keys repeat the English texts letter for letter, so both must change together. Names of parts
 * are composed: "Raven Hood" becomes "Raben" + "haube".
 */
export const darkPhrases: Record<string, string> = {
  ...Object.fromEntries(
    suits.flatMap(({ made }) =>
      pieces.map(([noun, , german]) => [`${made} ${noun}`, MADE_DE[made] + german.toLowerCase()]),
    ),
  ),
  'Thirteen Ravens': 'Dreizehn Raben',
  'Raven Silk': 'Rabenseide',
  'Beak of Night': 'Schnabel der Nacht',
  'Raven Flight': 'Rabenflug',
  'Murder of Ravens': 'Rabenschwarm',
  'Midnight Court': 'Mitternachtshof',
  'Midnight Gown': 'Mitternachtsgewand',
  'Midnight Verdict': 'Mitternachtsurteil',
  'Twelve Strokes': 'Zwölf Schläge',
  'The Clock Strikes': 'Die Uhr schlägt',
  'Starless Sky': 'Sternloser Himmel',
  'Starless Robe': 'Sternlose Robe',
  'Starless Edge': 'Sternlose Klinge',
  'Starless Wake': 'Sternlose Spur',
  'Last Star': 'Letzter Stern',
  "Nobody's Coat": 'Niemands Mantel',
  'In the dark form your blows grow with the grades of all dark weapons.':
    'In der dunklen Gestalt wachsen deine Hiebe mit den Graden aller dunklen Waffen.',
  'In the dark form your blows grow with the grades of all dark wings.':
    'In der dunklen Gestalt wachsen deine Hiebe mit den Graden aller dunklen Schwingen.',
  'In the dark form your blows grow with the grades of all dark cloths.':
    'In der dunklen Gestalt wachsen deine Hiebe mit den Graden aller dunklen Gewänder.',
  'Long Night': 'Lange Nacht',
  'Cold Hands': 'Kalte Hände',
  'No Shadow': 'Ohne Schatten',
  'Old Grudge': 'Alter Groll',
  'Not learnt yet': 'Noch nicht gelernt',
  'Cut from a night that nobody missed.': 'Aus einer Nacht geschnitten, die niemand vermisst hat.',
  'The dark remembers what it belonged to.': 'Das Dunkel weiß noch, wozu es gehörte.',
  'Shard: {}': 'Splitter „{}“',
  'Plume: {}': 'Schwungfeder „{}“',
};
