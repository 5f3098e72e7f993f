/*
 * Builds the rows for the immortal suit: attributes, upgrade templates, goods and enchantment
 * rolls. The rows point at one another by id, a template at its attribute row through attrid and
 * at its goods through cost, so the shared constants keep them together. The rolls are worked out
 * on load from QUALITIES and WORTH, and the server draws from the same two lists.
 */
import { type Row, reserveIds, sequence, upgradeId } from '#content/define';
import { GoodsSonList } from '#core/tables/GoodsSonList';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';

export const CLOUD_SILK = 300_300_031;
export const HEAVEN_DEW = 300_300_032;

/** What a part is called, and how it looks, by its number. */
const PIECES: readonly (readonly [name: string, icon: string])[] = [
  ['Feather Fan', 'feather-fan'],
  ['Moon Hood', 'hood'],
  ['Cloud Robe', 'kimono'],
  ['Star Cloak', 'cloak'],
  ['Lotus Shoes', 'tabi-boot'],
  ['Jade Brush', 'quill-ink'],
  ['Silk Ribbon', 'ribbon'],
  ['Dew Necklace', 'necklace'],
  ['Swirling Ring', 'swirl-ring'],
  ['Sun Orb', 'sun-radiations'],
];

const ATTRIBUTES = 45_000_000;
/**
 * The master's rows start one above this, clear of the two rows for parts at ATTRIBUTES + 1 and +
 * 2.
 */
const STEP_MASTER = ATTRIBUTES + 100;
const MASTER_GRADES = 20;
const ATTACK = 1;

/**
 * Parts count from 1 and the list from 0, so part 1 reads entry 0. An attack part gets row
 * 45_000_001, any other 45_000_002.
 */
const attributesOf = (part: number) => ATTRIBUTES + (GoodsSonList.ATTR_TYPE[part - 1] === ATTACK ? 1 : 2);

/** What the master's later grades add to that blow, by the grade that begins with it, and the word for it. */
const LATE = [
  { from: 6, name: 'zstoboss', each: 10, word: 'bosses' },
  { from: 11, name: 'zsdamup', each: 10, word: 'suit blow' },
  { from: 16, name: 'zspercentdam', each: 2, word: 'life cut' },
  { from: 20, name: 'zsexecute', each: 10, word: 'last blow' },
] as const;

/**
 * At grade 12 two late bonuses have begun: bosses 10 * (12 - 6 + 1) = 70 and suit blow 10 * (12 -
 * 11 + 1) = 20. Values are tenths of a percent, so the text ends in "suit blow +2%".
 */
function masterAt(grade: number): Row {
  const late = LATE.filter(({ from }) => from <= grade).map(({ from, each, ...one }) => ({
    ...one,
    value: each * (grade - from + 1),
  }));
  // LATE has to stay sorted by grade, since the last one reached is the one named in the text.
  // Below grade 6 there is none, and the text stops after HP.
  const newest = late.at(-1);
  return {
    desc: `Attack +${10 * grade}, HP +${(100 * grade).toLocaleString('en')}${newest ? `, ${newest.word} +${newest.value / 10}%` : ''}`,
    atk: 10 * grade,
    atkmax: 10 * grade,
    hp: 100 * grade,
    // The suit's own blow
    zscrit: 5 * grade,
    zscritdam: 20 * grade,
    ...Object.fromEntries(late.map(({ name, value }) => [name, value])),
    p1: 80 * grade,
  };
}

export const immortalAttributes: Row[] = [
  { tid: ATTRIBUTES + 1, atk: 5, atkmax: 5, p1: 25 },
  { tid: ATTRIBUTES + 2, atkmax: 2, hp: 50, p1: 18 },
  ...sequence(STEP_MASTER + 1, MASTER_GRADES, (index) => masterAt(index + 1)),
];

export const immortalTemplates: Row[] = [
  ...PIECES.flatMap(([name, icon], index) => {
    // Both templates of a part share name, icon and attribute row. They differ in the kind inside
    // their id and in the goods they cost.
    const part = index + 1;
    const row = { name, maxgrade: MASTER_GRADES, attrid: attributesOf(part), p7: icon };
    return [
      { tid: upgradeId(MasterType.IMMORTAL_SUIT_MERGE, part, 1), ...row, cost: String(CLOUD_SILK) },
      { tid: upgradeId(MasterType.IMMORTAL_SUIT_STEP, part, 1), ...row, cost: String(HEAVEN_DEW) },
    ];
  }),
  // A share of the attack in thousandths, and fixed damage, for each of its grades.
  {
    tid: upgradeId(MasterType.IMMORTAL_SUIT_MERGE_MASTER, 1, 1),
    name: 'Merge Master',
    maxgrade: MASTER_GRADES,
    p1: 10,
    p2: 2,
  },
  {
    tid: upgradeId(MasterType.IMMORTAL_SUIT_STEP_MASTER, 1, 1),
    name: 'Step Master',
    maxgrade: MASTER_GRADES,
    attrid: STEP_MASTER,
  },
];

export const immortalItems: Row[] = [
  {
    tid: CLOUD_SILK,
    name: 'Cloud Silk',
    icon: 'rolled-cloth',
    qua: 5,
    desc: 'Spun on windless mornings, high above the last village.',
    outsrc: 'Chapters and their bosses',
    revGold: 400,
  },
  {
    tid: HEAVEN_DEW,
    name: 'Heaven Dew',
    icon: 'droplets',
    qua: 5,
    desc: 'It never dries, and it never wets anything.',
    outsrc: 'Chapters and their bosses',
    revGold: 400,
  },
  {
    tid: StaticData.ENCHANT_STONE,
    name: 'Enchanting Stone',
    icon: 'rune-stone',
    qua: 5,
    desc: 'Nobody knows beforehand what it is going to say.',
    outsrc: 'Chapters and their bosses',
    revGold: 200,
  },
];

/** How often a quality comes, compared with the others, and what it is worth. */
export const QUALITIES = [
  { odds: 40, worth: 1 },
  { odds: 28, worth: 2 },
  { odds: 17, worth: 3 },
  { odds: 9, worth: 5 },
  { odds: 5, worth: 8 },
  { odds: 1, worth: 12 },
] as const;

/** What the plainest enchantment gives of each attribute. */
const WORTH = { atk: 3, hp: 30, def: 3, hit: 3, crit: 3 };
const firstRoll = reserveIds('randomtemp', 'immortal suit');

/**
 * Each attribute has a block of ten ids and uses six, so more than ten qualities would run into
 * the next block. The order of WORTH decides the blocks. Attack at quality 4 gives 3 * 8 = 24.
 */
export const enchantRolls: Row[] = Object.entries(WORTH).flatMap(([key, value], kind) =>
  sequence(firstRoll + 10 * kind, QUALITIES.length, (quality) => ({
    t2: value * QUALITIES[quality].worth,
    t3: key,
    qt: quality,
  })),
);
