/*
 * Builds the rows, attribute records, goods, looks, pictures and translations for the forms that a
 * player can take, with their skills, awakenings, talents, training and memories. All of it is
 * computed while the module loads, from short lists such as `forms`, whose entries get their
 * numbers from their places. The rows of `formTemplates` name attribute records by number, and
 * `formAttributes` writes the records under numbers from the same helpers, so the two have to
 * change together. The English texts double as keys of `formPhrases`.
 */
import { cast, picturesOf, REACH } from '#content/cast';
import { grades, type Row, reserveIds, upgradeId } from '#content/define';
import { instead, worth } from '#content/worth';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';

const {
  FLASH_COMPANION,
  FLASH_PASSIVE_SKILL,
  FLASH_AWAKENING_PART,
  FLASH_AWAKENING,
  FLASH_TALENT_SKILL,
  FLASH_TRAINING,
  FLASH_TRAINING_SKILL,
  FLASH_MAIN_SKILL,
  ABHIJNANA_FORM,
  ABHIJNANA_SKILL,
  FEATURE_BATTLE_SKILL,
} = MasterType;

/** What the elements do at the first level of a form. Those that strike half as often strike twice as hard. */
const ELEMENTS = { poisondam: 700, thunderdam: 700, iceconedam: 1400, metedam: 1400 } as const;

interface Form {
  name: string;
  german: string;
  /** The beast that the player is then. It becomes a great one. */
  body: string;
  /** The god whose form it is. */
  god: number;
  sign: string;
  /**
   * Besides going into the rows it sets the strength: 3 gives 0.875, 4 gives 1 and 7 gives 1.375.
   */
  qua: number;
  /**
   * Left out, it becomes 0 in the template.
   */
  hide?: 1;
  /**
   * Bound to the keys of `ELEMENTS`, so that a first-level value exists for whatever stands here.
   */
  element: keyof typeof ELEMENTS;
  /** What its awakening does for its element, in thousandths. */
  awake: string;
  strike: readonly [name: string, german: string];
}

/**
 * The place in the list is the form's number, which runs into the ids of templates, attributes,
 * essences and pictures. `MEMORIES` names forms by it too: its 1, 3 and 5 are the tiger, the hill
 * and the qilin. A new form belongs at the end, or it would renumber those behind it.
 */
const forms: readonly Form[] = [
  {
    name: 'Thunder Tiger',
    german: 'Donnertiger',
    body: 'tiger',
    god: 1,
    sign: 'tiger-head',
    qua: 3,
    element: 'thunderdam',
    awake: 'thunderdamadd',
    strike: ['Leap of Thunder', 'Donnersprung'],
  },
  {
    name: 'Moon Crane',
    german: 'Mondkranich',
    body: 'crane',
    god: 2,
    sign: 'feather',
    qua: 4,
    element: 'poisondam',
    awake: 'poisondamadd',
    strike: ['White Spiral', 'Weiße Spirale'],
  },
  {
    name: 'Hill That Walks',
    german: 'Wandernder Hügel',
    body: 'golem',
    god: 3,
    qua: 4,
    sign: 'rock-golem',
    element: 'metedam',
    awake: 'metedamadd',
    strike: ['Landslide', 'Erdrutsch'],
  },
  {
    name: 'Star Phoenix',
    german: 'Sternphönix',
    body: 'phoenix',
    god: 5,
    sign: 'eagle-emblem',
    qua: 5,
    element: 'metedam',
    awake: 'metecrit',
    strike: ['Ashes and Stars', 'Asche und Sterne'],
  },
  {
    name: 'Jade Qilin',
    german: 'Jadeqilin',
    body: 'qilin',
    god: 7,
    sign: 'unicorn',
    qua: 6,
    element: 'iceconedam',
    awake: 'iceconedamadd',
    strike: ['Hooves of Peace', 'Hufe des Friedens'],
  },
  {
    name: 'Sky Without Name',
    german: 'Namenloser Himmel',
    body: 'dragon',
    god: 8,
    qua: 7,
    hide: 1,
    sign: 'sea-dragon',
    element: 'thunderdam',
    awake: 'thunderdamadd',
    strike: ['End of the Sky', 'Ende des Himmels'],
  },
];
const numbered = forms.map((form, index) => ({ ...form, form: index + 1 }));

export const essenceOf = (form: number): number => 389_300_000 + form;
/**
 * In the order of the forms, so the god of form 4 stands at index 3 and is 5.
 */
export const formGods = forms.map(({ god }) => god);
export const FORM_GOODS = {
  /** For awakenings. */
  bone: 389_400_001,
  blood: 389_400_002,
  breath: 389_400_003,
  talent: 389_400_011,
  training: 389_400_012,
  lesson: 389_400_013,
} as const;

/** Levels that everybody can reach, and with those that come with the server's level. */
const [OPEN, TOP] = [10, 15];
/** From this level on forms are great. */
const GREAT = 5;
const AWAKE = 10;
/**
 * The records run from 0 to this level in a block of 10, so 9 is the most that fits.
 */
const LEARNT = 5;
/**
 * A part has one record more than this, 21 in a block of 30. With 30 levels the last one would
 * fall on the first record of the next part.
 */
const PART_LEVELS = 20;
const TRAINING_LEVELS = 100;

const levels = reserveIds('attrtemp', 'forms');
const passives = reserveIds('attrtemp', 'form skills');
const parts = reserveIds('attrtemp', 'form parts');
/**
 * These share the block of the level records, which take the offsets 21 to 135 with six forms and
 * 15 levels. Awakenings use 603 to 613, talents 621 to 636, training 660 and 661, the stages 670
 * and the lessons 680 to 683, so nothing overlaps.
 */
const [AWAKENINGS, TALENTS, TRAINING, STAGES, LESSONS] = [600, 620, 660, 670, 680].map(
  (first) => levels + first,
);

const strength = (qua: number) => 0.5 + qua / 8;
/**
 * Level 15 of form 1 is offset 35, and level 1 of form 2 is offset 41. More than 20 levels would
 * run into the next form.
 */
const levelAttributes = (form: number, level: number) => levels + 20 * form + level;
/**
 * `FIRST_PASSIVE` is declared further down, which works because nothing calls this before that
 * line has run. Passive 104 begins at offset 30.
 */
const passiveAttributes = (passive: number) => passives + 10 * (passive - FIRST_PASSIVE);
const partAttributes = (part: number) => parts + 30 * part;

/** What forms know by themselves has numbers that no form has: both are raised by the same request. */
const FIRST_PASSIVE = 101;
/**
 * The strikes of the six forms are the battle skills 921 to 926. They have to stay clear of 951
 * and 997, and of the calls of the gods from 871 on, which have rows under the same master.
 */
const MAJOR = 921;
/**
 * `value` is what one level gives, and all keys in `gives` get the same number, so `atk` and
 * `atkmax` rise together.
 */
const KNOWN = [
  { name: 'Thick Hide', german: 'Dickes Fell', sign: 'animal-hide', gives: ['hp'], label: 'HP', value: 60 },
  {
    name: 'Long Claws',
    german: 'Lange Krallen',
    sign: 'claws',
    gives: ['atk', 'atkmax'],
    label: 'Attack',
    value: 6,
  },
  { name: 'Old Eyes', german: 'Alte Augen', sign: 'beast-eye', gives: ['hit'], label: 'Hit', value: 3 },
] as const;
/**
 * Form 1 has the skills 101 to 103, form 2 has 104 to 106. The 3 is the length of `KNOWN` and has
 * to follow it, here as well as in `knownBy`.
 */
const known = numbered.flatMap(({ form, qua }) =>
  KNOWN.map((skill, index) => ({ ...skill, qua, passive: FIRST_PASSIVE + 3 * (form - 1) + index })),
);
const knownBy = (form: number) => KNOWN.map((_, index) => FIRST_PASSIVE + 3 * (form - 1) + index);

/** Each form has four of these. The first ones name the masteries as well. */
const PARTS = [
  ['Calm Breath', 'Ruhiger Atem', 'wind-hole'],
  ['Sure Step', 'Sicherer Schritt', 'footprint'],
  ['Clear Eye', 'Klares Auge', 'eye-target'],
  ['Great Heart', 'Großes Herz', 'heart-wings'],
  ['Deep Root', 'Tiefe Wurzel', 'tree-roots'],
  ['Warm Blood', 'Warmes Blut', 'drop'],
] as const;
const awakening = numbered.flatMap(({ form, qua }) =>
  Array.from({ length: 4 }, (_, place) => {
    const part = 4 * (form - 1) + place + 1;
    // Goes round the six names: form 2 has the parts 5 to 8, which are Deep Root, Warm Blood and
    // then Calm Breath and Sure Step again. So a part is told by its number, not by its name.
    const [name, german, sign] = PARTS[(part - 1) % PARTS.length];
    return { part, form, qua, name, german, sign };
  }),
);
/**
 * The empty list drops the parts of other forms. Form 3 gives 9 to 12.
 */
const partsOf = (form: number) => awakening.flatMap(({ part, form: own }) => (own === form ? part : []));

/** What each talent gives is said beside it: chances, further blows, and what helps another feature's strength along. */
const TALENT_PAGES = [
  [
    ['Second Wind', 'Zweiter Atem', 'wind-slap', { cdrate: 2 }],
    ['Night Sight', 'Nachtsicht', 'night-vision', { poisondamadd: 2 }],
    ['Iron Bones', 'Eiserne Knochen', 'broken-bone', { brondam: 10 }],
    ['Quick Tail', 'Schneller Schweif', 'fox-tail', { metedamatt: 10 }],
    ['Loud Voice', 'Laute Stimme', 'lion', { minedamup: 2 }],
    ['Wild Luck', 'Wildes Glück', 'clover', { broncritdam: 20 }],
  ],
  [
    ['Soft Landing', 'Weiche Landung', 'feather-wound', { iceconeapp: 100 }],
    ['Open Wings', 'Offene Schwingen', 'feathered-wing', { grudgedamatt: 10 }],
    ['Winter Coat', 'Winterfell', 'fur-boot', { icedamup: 2 }],
    ['Patient Hunter', 'Geduldiger Jäger', 'hunter-eyes', { grudgedam: 10 }],
    ['Storm Blood', 'Sturmblut', 'lightning-trio', { brondamatt: 10 }],
    ['Last Roar', 'Letztes Brüllen', 'echo-ripples', { iceconedamatt: 10 }],
  ],
] as const;
/**
 * Pages are ten apart: talents 1 to 6, then 11 to 16. An eleventh talent on the first page would
 * take the number of the second page's first. `opens` rises by one for every two talents and by
 * five for a page: 1, 1, 2, 2, 3, 3, then 6, 6, 7, 7, 8, 8.
 */
const talents = TALENT_PAGES.flatMap((page, index) =>
  page.map(([name, german, sign, gives], place) => ({
    name,
    german,
    sign,
    gives,
    talent: 10 * index + place + 1,
    opens: 1 + 5 * index + Math.floor(place / 2),
  })),
);

/** Each lesson helps against one element. */
const TRAINED = [
  ['Lesson of Stone', 'Lehre des Steins', 'stone-pile', 10, { skeleres: 5 }],
  ['Lesson of Water', 'Lehre des Wassers', 'waterfall', 30, { skfireres: 5 }],
  ['Lesson of Fire', 'Lehre des Feuers', 'small-fire', 60, { skiceres: 5 }],
  ['Lesson of Wind', 'Lehre des Windes', 'tornado', 90, { skpoires: 5 }],
] as const;

/** Memories: by form, the step of its god and the level of the form that wake them. */
const MEMORIES = [
  { name: 'Tiger of the First Storm', german: 'Tiger des ersten Sturms', form: 1, step: 3, level: 5 },
  { name: 'Hill of the First Morning', german: 'Hügel des ersten Morgens', form: 3, step: 4, level: 6 },
  { name: 'Qilin of the First Spring', german: 'Qilin des ersten Frühlings', form: 5, step: 5, level: 8 },
] as const;

/**
 * Kept as constants because the rows and the keys of `formPhrases` need exactly the same words.
 */
const TRAINING_NAME = 'Training of Forms';
const MAIN = 'Blow of the Beast';
const RISEN = 'Stage {}';

/**
 * For the tiger, level 1 costs 5 essences, level 2 costs 6 and level 15 costs 45. From level 5 on
 * the body is `lord_tiger`. `p3` stays 0 up to level 10, then goes from 20 at level 11 to 100 at
 * level 15. An awakening part asks for 3 bones at level 1, for 6 bones and 2 blood at level 4, and
 * for 13 bones, 9 blood and 2 breath at level 11.
 */
export const formTemplates: Row[] = [
  ...numbered.flatMap(({ form, name, body, god, qua, hide = 0, strike }) => [
    ...grades([FLASH_COMPANION, form], 1, TOP, (level) => ({
      name,
      qua,
      hide,
      sort: form,
      maxgrade: TOP,
      attrid: levelAttributes(form, level),
      cost: `${essenceOf(form)},${level < 2 ? 5 : 3 * level}`,
      p1: MAJOR + form - 1,
      p2: god,
      // Two ranks of the hijacking for each.
      p3: 20 * Math.max(level - OPEN, 0),
      p5: level < GREAT ? body : `lord_${body}`,
      p6: knownBy(form).join(','),
    })),
    {
      tid: upgradeId(FLASH_AWAKENING, form, 1),
      name,
      qua,
      maxgrade: AWAKE,
      attrid: AWAKENINGS + 2 * form,
      p6: partsOf(form).join(','),
    },
    {
      tid: upgradeId(FEATURE_BATTLE_SKILL, MAJOR + form - 1, 1),
      name: strike[0],
      qua,
      maxgrade: TOP,
      p1: 1000,
      p2: 0,
      p4: 60,
      p5: REACH,
    },
  ]),
  ...known.flatMap(({ passive, name, qua }) =>
    grades([FLASH_PASSIVE_SKILL, passive], 1, LEARNT, (level) => ({
      name,
      qua,
      maxgrade: LEARNT,
      attrid: passiveAttributes(passive) + (level > 1 ? level : 0),
    })),
  ),
  ...awakening.flatMap(({ part, form, name, qua }) =>
    grades([FLASH_AWAKENING_PART, part], 1, PART_LEVELS, (level) => ({
      name,
      qua,
      maxgrade: PART_LEVELS,
      attrid: partAttributes(part) + level - 1,
      p1: form,
      cost: [
        `${FORM_GOODS.bone},${2 + level}`,
        ...(level > 3 ? [`${FORM_GOODS.blood},${level - 2}`] : []),
        ...(level > 10 ? [`${FORM_GOODS.breath},${level - 9}`] : []),
      ].join('|'),
    })),
  ),
  ...talents.map(({ talent, name, opens }) => ({
    tid: upgradeId(FLASH_TALENT_SKILL, talent, 1),
    name,
    qua: 5,
    maxgrade: 10,
    attrid: TALENTS + talent,
    cost: String(FORM_GOODS.talent),
    p2: opens,
  })),
  {
    tid: upgradeId(FLASH_TRAINING, 1, 1),
    name: TRAINING_NAME,
    qua: 5,
    maxgrade: TRAINING_LEVELS,
    attrid: TRAINING,
    p1: STAGES,
    cost: String(FORM_GOODS.training),
  },
  ...TRAINED.map(([name, , , opens], index) => ({
    tid: upgradeId(FLASH_TRAINING_SKILL, index + 1, 1),
    name,
    qua: 5,
    maxgrade: 10,
    attrid: LESSONS + index,
    cost: String(FORM_GOODS.lesson),
    p1: 1,
    p2: opens,
  })),
  { tid: upgradeId(FLASH_MAIN_SKILL, 1, 1), name: MAIN, qua: 6, maxgrade: 20, p1: 300, p2: 20 },
  // What tells of the strike, the taking of a form, and the strike itself
  ...[StaticData.FLASH_SKILL_ID, 951, 997].map((skill) => ({
    tid: upgradeId(FEATURE_BATTLE_SKILL, skill, 1),
    name: MAIN,
    qua: 6,
    maxgrade: 1,
    p1: 2600,
    p2: 0,
    p4: 60,
    p5: REACH,
  })),
  ...MEMORIES.flatMap(({ name, form, step, level }, index) => {
    const { body, god, qua } = forms[form - 1];
    // The first memory's `p5` reads `lord_tiger_3|1,3|1,5`: the body, then god and step, then form
    // and level. Its grades have a `needgp` of 20 to 100, and the second and third memories ask
    // for twice and three times that.
    return [
      {
        tid: upgradeId(ABHIJNANA_FORM, index + 1, 1),
        name,
        qua,
        maxgrade: 1,
        p5: `lord_${body}_3|${god},${step}|${form},${level}`,
      },
      ...grades([ABHIJNANA_SKILL, index + 1], 1, 5, (grade) => ({
        name,
        qua,
        maxgrade: 5,
        needgp: 20 * grade * (index + 1),
      })),
    ];
  }),
];

/**
 * The tiger's record for level 2 holds the worth of 14 units, 1400 `thunderdam` and a `deifigenki`
 * of 2. The element is spread in after the worth, so it would win over the same key there. An
 * awakening's record lies one past the number that its template names.
 */
export const formAttributes: Row[] = [
  ...numbered.flatMap(({ form, qua, element, awake }) => [
    ...Array.from({ length: TOP }, (_, index) => ({
      tid: levelAttributes(form, index + 1),
      ...whole(8 * strength(qua) * (index + 1)),
      [element]: ELEMENTS[element] * (index + 1),
      ...multipliers(element, index + 1),
    })),
    { tid: AWAKENINGS + 2 * form + 1, ...instead(worth(5 * strength(qua)), { [awake]: 10 }) },
  ]),
  // The first record stands for the first level, too.
  ...known.flatMap(({ passive, gives, label, value }) =>
    Array.from({ length: LEARNT + 1 }, (_, level) => {
      // The template of level 1 points to record 0, so that one has to equal record 1. For the
      // claws both give 6, and record 5 gives 30.
      const given = value * Math.max(level, 1);
      return {
        tid: passiveAttributes(passive) + level,
        desc: `${label} +${given}`,
        ...Object.fromEntries(gives.map((key) => [key, given])),
        p1: 7 * Math.max(level, 1),
      };
    }),
  ),
  ...awakening.flatMap(({ part, qua }) =>
    Array.from({ length: PART_LEVELS + 1 }, (_, index) => ({
      tid: partAttributes(part) + index,
      // The masteries say their stage, and have the next record.
      desc: RISEN.replace('{}', String(index)),
      ...whole(strength(qua) * (index + 1)),
    })),
  ),
  ...talents.map(({ talent, gives }) => ({ tid: TALENTS + talent, ...instead(worth(2), gives) })),
  { tid: TRAINING, ...worth(2) },
  { tid: TRAINING + 1, ...worth(2) },
  { tid: STAGES, ...worth(5) },
  ...TRAINED.map(([, , , , gives], index) => ({ tid: LESSONS + index, ...instead(worth(4), gives) })),
];

/** By these the damage of the elements is multiplied. Frost has a second one, for what it does now and then. */
function multipliers(element: keyof typeof ELEMENTS, level: number): Row {
  if (element === 'poisondam' || element === 'thunderdam') return { deifigenki: level };
  // For `metedam` the condition is false, and spreading false adds no key. At level 3 `iceconedam`
  // gets 3 under both names.
  return { deifikonhone: level, ...(element === 'iceconedam' && { deifikiketsu: level }) };
}

function whole(units: number): Row {
  // Strength and level lead to fractions, so every value is rounded by itself. One that is not
  // numeric would become NaN.
  return Object.fromEntries(
    Object.entries(worth(units)).map(([name, value]) => [name, Math.round(Number(value))]),
  );
}

const ESSENCE = 'Hold it close, and it growls.';

/**
 * The numbers come from `essenceOf` and `FORM_GOODS`, as they do in the costs, so there is an item
 * for everything that a row asks for.
 */
export const formGoods: Row[] = [
  ...numbered.map(({ form, name, sign, qua }) => ({
    tid: essenceOf(form),
    name: `Essence: ${name}`,
    icon: sign,
    qua,
    desc: ESSENCE,
    outsrc: 'Chapter bosses',
  })),
  { tid: FORM_GOODS.bone, name: 'Old Bone', icon: 'crossed-bones', qua: 4, desc: 'It remembers running.' },
  {
    tid: FORM_GOODS.blood,
    name: 'Warm Amber',
    icon: 'amber-mosquito',
    qua: 5,
    desc: 'Something in it is awake.',
  },
  {
    tid: FORM_GOODS.breath,
    name: 'Bottled Roar',
    icon: 'bubbling-flask',
    qua: 6,
    desc: 'Do not open indoors.',
  },
  {
    tid: FORM_GOODS.talent,
    name: 'Mountain Honey',
    icon: 'honey-jar',
    qua: 5,
    desc: 'Forms learn faster when bribed.',
  },
  {
    tid: FORM_GOODS.training,
    name: 'Sand of the Ring',
    icon: 'powder',
    qua: 4,
    desc: 'Fall on it until you no longer do.',
  },
  {
    tid: FORM_GOODS.lesson,
    name: 'Leaf of Lessons',
    icon: 'scroll-unfurled',
    qua: 5,
    desc: 'The ink only shows to paws.',
  },
];

/** How the player strikes in a form, and in those that remember. */
export const formLooks = {
  SKILL_INFO_FLASH: [
    cast({ attack: 'slash_gold_4', bruise: 'hit_fire_2', count: 10, shakeRate: 20, shakeTime: 200 }),
  ],
  SKILL_INFO_ABHIJNANA: Object.fromEntries(
    MEMORIES.map((_, index) => [
      index + 1,
      cast({
        attack: `slash_${['blue', 'gold', 'jade'][index]}_5`,
        bruise: 'hit_ice_2',
        count: 12,
        stage: 2,
        stageDelay: 120,
        shakeRate: 20,
        shakeTime: 200,
      }),
    ]),
  ),
};
export const strikeLooks = Object.fromEntries(
  [...forms.map((_, index) => MAJOR + index), StaticData.FLASH_SKILL_ID, 951].map((skill) => [
    skill,
    cast({ attack: 'slash_gold_5', bruise: 'hit_thunder_2', count: 10 }),
  ]),
);

const drawn = (folder: string, name: string | number, sign: string) =>
  [`icons/${folder}/${name}.png`, `icons/skill/${sign}.png`] as const;
/**
 * Leaves three digits for the part: master 12 with part 921 would give 12921. A part of 1000 or
 * more would run into the next master.
 */
const sonType = (master: number, part: number) => 1000 * master + part;

/**
 * Paths are the keys, so a path that came twice would keep the later sign. Each level of a form
 * has a picture, `_1` to `_15`, all with the same sign. An awakening part has one, under the
 * number of its first level.
 */
export const formPictures: Record<string, string> = Object.fromEntries([
  ...numbered.flatMap(({ form, sign }) => [
    ...Array.from({ length: TOP }, (_, level) =>
      drawn('flash', `${sonType(FLASH_COMPANION, form)}_${level + 1}`, sign),
    ),
    drawn('flash', sonType(FEATURE_BATTLE_SKILL, MAJOR + form - 1), sign),
    ...picturesOf(FEATURE_BATTLE_SKILL, MAJOR + form - 1, sign),
  ]),
  ...known.map(({ passive, sign }) => drawn('flash', sonType(FLASH_PASSIVE_SKILL, passive), sign)),
  ...talents.map(({ talent, sign }) => drawn('flash', sonType(FLASH_TALENT_SKILL, talent), sign)),
  ...TRAINED.map(([, , sign], index) => drawn('flash', sonType(FLASH_TRAINING_SKILL, index + 1), sign)),
  ...awakening.map(({ part, sign }) =>
    drawn('goditemsource', upgradeId(FLASH_AWAKENING_PART, part, 1), sign),
  ),
  ...[StaticData.FLASH_SKILL_ID, 951].flatMap((skill) =>
    picturesOf(FEATURE_BATTLE_SKILL, skill, 'tiger-head'),
  ),
]);

/**
 * Where keys are equal, the later entry wins. The 24 awakening parts shrink to six names here,
 * which is harmless because equal names bring the same German. Names in the lists come in by
 * themselves, while the goods at the end are written out by hand and need a line for each new
 * text.
 */
export const formPhrases: Record<string, string> = {
  ...Object.fromEntries(
    forms.flatMap(({ name, german, strike }) => [
      [name, german],
      [strike[0], strike[1]],
    ]),
  ),
  'Essence: {}': 'Essenz „{}“',
  ...Object.fromEntries(
    [...KNOWN, ...awakening, ...talents, ...MEMORIES].map(({ name, german }) => [name, german]),
  ),
  ...Object.fromEntries(TRAINED.map(([name, german]) => [name, german])),
  [TRAINING_NAME]: 'Training der Gestalten',
  [MAIN]: 'Hieb der Bestie',
  [RISEN]: 'Etappe {}',
  [ESSENCE]: 'Halt sie dicht ans Ohr, und sie knurrt.',
  'Old Bone': 'Urzeitknochen',
  'It remembers running.': 'Er erinnert sich ans Rennen.',
  'Warm Amber': 'Warmer Bernstein',
  'Something in it is awake.': 'Etwas darin ist wach.',
  'Bottled Roar': 'Gebrüll in Flaschen',
  'Do not open indoors.': 'Nicht im Haus öffnen.',
  'Mountain Honey': 'Berghonig',
  'Forms learn faster when bribed.': 'Bestochene Gestalten lernen schneller.',
  'Sand of the Ring': 'Sand des Rings',
  'Fall on it until you no longer do.': 'Fall darauf, bis du es nicht mehr tust.',
  'Leaf of Lessons': 'Blatt der Lehren',
  'The ink only shows to paws.': 'Nur Pfoten sehen die Tinte.',
};
