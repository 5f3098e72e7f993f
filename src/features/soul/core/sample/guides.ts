/*
 * Derives all sample content of the soul guides from the one list `suits`: templates, attributes,
 * goods, pictures and phrases. The list is first flattened into `guides`, whose running number
 * `part` then ties a guide to its token, its attribute rows, its line of `SOUL_UP` and its
 * pictures. The templates point to attribute rows by ids cut from one reserved block. Their `p`
 * fields are what the growth code and `gives.ts` read, so their notation has to fit the parsing
 * there.
 */
import { grades, type Row, reserveIds, upgradeId } from '#content/define';
import { wholeWorth, worth } from '#content/worth';
import { MasterType } from '#core/tables/MasterType';

const { SOUL_GUIDE, SOUL_GUIDE_SUIT, SOUL_GUIDE_SUIT_EVOLUTION, SOUL_UP } = MasterType;

interface Guide {
  name: string;
  german: string;
  /** Its figure. Once it has risen, that has a 2 behind its name. */
  model: string;
  icon: string;
  qua: number;
  /** The chapter whose bosses begin to leave its token. */
  from: number;
}

const FOUND = 'Bosses from chapter {} on';

/**
 * The order counts, because suits and guides are numbered by position and a player's grades are
 * kept under these numbers. Each suit needs exactly three guides: `part` is 3 * suit + index + 1,
 * so Moon Regent gets 3 * 1 + 2 + 1 = 6, and a fourth guide in a suit would share its number with
 * the first of the next.
 */
const suits: readonly { name: string; german: string; hide?: 1; guides: readonly Guide[] }[] = [
  {
    name: 'Ferrymen',
    german: 'Fährleute',
    guides: [
      {
        name: 'Lantern Keeper',
        german: 'Laternenwächterin',
        icon: 'lantern',
        qua: 3,
        from: 25,
        model: 'guide_lantern',
      },
      {
        name: 'River Singer',
        german: 'Flusssängerin',
        icon: 'flute',
        qua: 4,
        from: 34,
        model: 'guide_singer',
      },
      {
        name: 'Old Oarsman',
        german: 'Alter Ruderer',
        icon: 'oak-leaf',
        qua: 4,
        from: 48,
        model: 'guide_oars',
      },
    ],
  },
  {
    name: 'Star Readers',
    german: 'Sterndeuter',
    guides: [
      {
        name: 'Night Scribe',
        german: 'Nachtschreiberin',
        icon: 'quill-ink',
        qua: 5,
        from: 66,
        model: 'guide_scribe',
      },
      {
        name: 'Comet Hunter',
        german: 'Kometenjäger',
        icon: 'comet-spark',
        qua: 5,
        from: 90,
        model: 'guide_comet',
      },
      {
        name: 'Moon Regent',
        german: 'Mondregentin',
        icon: 'moon',
        qua: 6,
        from: 125,
        model: 'guide_regent',
      },
    ],
  },
  {
    name: 'The Unseen',
    german: 'Die Ungesehenen',
    hide: 1,
    guides: [
      {
        name: 'Nameless Walker',
        german: 'Namenloser Wanderer',
        icon: 'footprint',
        qua: 6,
        from: 170,
        model: 'guide_walker',
      },
      {
        name: 'Empty Sleeve',
        german: 'Leerer Ärmel',
        icon: 'robe',
        qua: 7,
        from: 215,
        model: 'guide_sleeve',
      },
      {
        name: 'Last Door',
        german: 'Letzte Tür',
        icon: 'doorway',
        qua: 7,
        from: 260,
        model: 'guide_door',
      },
    ],
  },
];

/** All in one line, with their places in it and in their suits, all from 1 on. */
const guides = suits.flatMap(({ guides: members, hide = 0 }, suit) =>
  members.map((guide, index) => ({ ...guide, hide, suit: suit + 1, part: 3 * suit + index + 1 })),
);

/**
 * The cost of a guide, its goods row and `guideTrail` all take the id from here, so that they name
 * the same token.
 */
const tokenOf = (guide: number) => 388_400_000 + guide;
/** What makes guides rise with the souls. */
export const UP_GOODS = 388_500_001;
/** The chapters from which on bosses leave the tokens. */
export const guideTrail = guides.map(({ part, from }) => ({ tid: tokenOf(part), from }));

/**
 * Highest grade of guides, suits and evolutions alike. It is also the number of attribute rows
 * that a suit gets, and must stay below the 50 ids between two suits.
 */
const TOP = 30;
/** What a guide learns as it rises, one with each step, and how much more it gives by it, in tenths of a percent. */
const RISES = [
  { name: 'Dawn', german: 'Morgenrot', icon: 'sunrise' },
  { name: 'Gleam', german: 'Schein', icon: 'aura' },
  { name: 'Orbit', german: 'Umlauf', icon: 'orbital' },
  { name: 'Whirl', german: 'Wirbel', icon: 'star-swirl' },
  { name: 'Wings', german: 'Flügel', icon: 'angel-wings' },
];
/**
 * `soulUpFactor` divides by 1000 and adds 1: the first rise gives 1.2 times as much, the fifth
 * twice as much.
 */
const A_RISE = 200;
const attributes = reserveIds('attrtemp', 'soul guides');
/**
 * Guides use the ids from 1 to 9 above the base, their skills 21 to 29, the effects 40 and 41, and
 * the suits those from 101 on.
 */
const [SKILLS, EFFECTS, SUITS] = [20, 40, 100].map((first) => attributes + first);
/**
 * The id before the first grade, which has no row itself: `guideSuits` adds the grade, so suit 2
 * at grade 5 reads `SUITS` + 55.
 */
const suitAttribute = (suit: number) => SUITS + 50 * (suit - 1);

/**
 * Guides of other suits yield an empty array, which `flatMap` drops, so no stray commas appear.
 */
const partIds = (suit: number) =>
  guides.flatMap((guide) => (guide.suit === suit ? upgradeId(SOUL_GUIDE, guide.part, 1) : [])).join(',');

/**
 * A guide's `p3` names its line and a line's `p3` names its guide; both are `part`, and must stay
 * in step. In the skill, guide 1 counts at most 2000 soul years, and 1500 of them multiply its
 * attribute by 1500 * 50 / 1000 = 75. Evolution level 4 has `p1` 200, which makes the suit give
 * 1.2 times as much. The price of a rise stands at the level it leads to, so going from 2 to 3
 * takes 6 dust.
 */
export const guideTemplates: Row[] = [
  ...guides.map(({ name, qua, hide, part, suit, from }) => ({
    tid: upgradeId(SOUL_GUIDE, part, 1),
    name,
    qua,
    hide,
    sort: part,
    maxgrade: TOP,
    attrid: attributes + part,
    cost: String(tokenOf(part)),
    desc: FOUND.replace('{}', String(from)),
    p3: part,
    // Its skill: an attribute, how fast that grows with the soul years, and up to which one.
    p5: `${SKILLS + part},50,${2000 * part}`,
    p6: upgradeId(SOUL_GUIDE_SUIT, suit, 1),
  })),
  ...suits.map(({ name, hide = 0 }, index) => ({
    tid: upgradeId(SOUL_GUIDE_SUIT, index + 1, 1),
    name,
    hide,
    qua: 4 + index,
    sort: index + 1,
    maxgrade: TOP,
    attrid: suitAttribute(index + 1),
    p3: index + 1,
    p5: partIds(index + 1),
    p6: `${EFFECTS},${index + 1}|${EFFECTS + 1},1`,
  })),
  ...suits.flatMap(({ name }, index) =>
    grades([SOUL_GUIDE_SUIT_EVOLUTION, index + 1], 1, TOP, (level) => ({
      name,
      qua: 4 + index,
      maxgrade: TOP,
      p1: 50 * level,
      p4: level,
    })),
  ),
  ...guides.flatMap(({ qua, part, model }) =>
    grades([SOUL_UP, part], 1, RISES.length, (level) => ({
      name: RISES[level - 1].name,
      qua,
      p1: A_RISE * level,
      p3: part,
      p5: `${model}_2`,
      p6: String(10 * part + level),
      cost: `${UP_GOODS},${2 * level}`,
    })),
  ),
];

/**
 * Guides have one row for all grades, suits one for each, worth 1.6 at grade 1 and 48 at grade 30.
 * The effects are counted by the `p6` of the suit: the third one takes `souldam` three times, 6000
 * in all, before its evolution multiplies it.
 */
export const guideAttributes: Row[] = [
  ...guides.flatMap(({ name, part }) => [
    { tid: attributes + part, ...worth(6) },
    { tid: SKILLS + part, desc: `${name}: Counsel`, atk: 0.1, atkmax: 0.1, p1: 0.5 },
  ]),
  // What suits give besides
  { tid: EFFECTS, souldam: 2000 },
  { tid: EFFECTS + 1, soulproplus: 20 },
  ...suits.flatMap((_, index) =>
    Array.from({ length: TOP }, (_grade, grade) => ({
      tid: suitAttribute(index + 1) + grade + 1,
      ...wholeWorth(1.6 * (grade + 1)),
    })),
  ),
];

export const guideGoods: Row[] = [
  ...guides.map(({ name, icon, qua, part, model }) => ({
    tid: tokenOf(part),
    name: `Call: ${name}`,
    icon,
    qua,
    p7: `210001,${model}`,
    outsrc: 'Chapter bosses',
    desc: 'Say the name three times, and mean it.',
  })),
  {
    tid: UP_GOODS,
    name: 'Dust of Ages',
    icon: 'powder',
    qua: 5,
    desc: 'Time passes. Some of it stays.',
  },
];

/**
 * The number of a rise's picture has to equal the `p6` of its template: the third rise of guide 4
 * is 43 in both. The icons of the suits go by the order of `suits`.
 */
export const guidePictures: Record<string, string> = Object.fromEntries([
  ...guides.flatMap(({ icon, part }) => [
    [`icons/soulguideskill/${part}.png`, `icons/skill/${icon}.png`],
    [`icons/soulup/${part}.png`, `icons/skill/${icon}.png`],
    ...RISES.map((rise, index) => [
      `icons/soulupskill/${10 * part + index + 1}.png`,
      `icons/skill/${rise.icon}.png`,
    ]),
  ]),
  ...['paper-boat', 'star-formation', 'invisible'].flatMap((icon, index) => [
    [`icons/soulguidesuit/${index + 1}.png`, `icons/skill/${icon}.png`],
    [`icons/soulevo/${index + 1}.png`, `icons/skill/${icon}.png`],
  ]),
]);

/**
 * Names with a prefix or suffix are put together just as in the goods and attribute rows, since
 * the English text is the key.
 */
export const guidePhrases: Record<string, string> = {
  ...Object.fromEntries(
    guides.flatMap(({ name, german }) => [
      [name, german],
      [`Call: ${name}`, `Ruf „${german}“`],
      [`${name}: Counsel`, `${german}: Rat`],
    ]),
  ),
  ...Object.fromEntries([...suits, ...RISES].map(({ name, german }) => [name, german])),
  'Say the name three times, and mean it.': 'Sag den Namen dreimal, und mein es so.',
  'Dust of Ages': 'Staub der Zeitalter',
  'Time passes. Some of it stays.': 'Die Zeit vergeht. Etwas davon bleibt.',
};
