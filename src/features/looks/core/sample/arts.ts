/*
 * Builds the sample content of the two arts, the skill of the ten mounts, the worships and the
 * medicines. The tables point at each other by number: configuration names goods, goods and
 * templates name attributes, and pictures are filed under master and place. Both ends of such a
 * link are worked out from the same constants and list positions, so they have to be changed
 * together.
 */
import { cast, picturesOf, REACH } from '#content/cast';
import { grades, type Row, reserveIds, upgradeId } from '#content/define';
import { instead, wholeWorth, worth } from '#content/worth';
import { ConfigConst } from '#core/tables/ConfigConst';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import { Worshipped } from '../powers.ts';

/**
 * The kind of a talent, written into `p1` of its template. Only the raised ones have ten grades
 * and attributes of their own choosing.
 */
const [RAISED, SLOT, IMMORTAL_SLOT] = [1, 2, 3];

/** Those that are raised make the blows of the art harder. */
type Talent = readonly [name: string, kind: number, needed: number, icon: string, gives?: Row];

/**
 * The place in the list is the number of the talent, and its template, attributes and picture are
 * all found by it. A row put in the middle renumbers those after it, so new ones belong at the
 * end.
 */
const knifeTalents: readonly Talent[] = [
  ['Whetted Hate', RAISED, 1, 'anvil-impact', { ssreal: 50 }],
  ['First Scabbard', SLOT, 1, 'scabbard'],
  ['Red Grip', RAISED, 1, 'sword-hilt', { ssplushit: 50 }],
  ['Second Scabbard', SLOT, 2, 'scabbard'],
  ['Hungry Steel', RAISED, 2, 'bloody-sword', { sspluscrit: 50 }],
  ['Shrine of Oaths', IMMORTAL_SLOT, 2, 'sword-altar'],
  ['Black Oil', RAISED, 3, 'oil-drum', { ssplusweapon: 10 }],
  ['Third Scabbard', SLOT, 3, 'scabbard'],
  ['Bell of Fear', RAISED, 4, 'ringing-bell', { sspvpdam: 20, sspercentdam: 1 }],
  ['Shrine of Stars', IMMORTAL_SLOT, 4, 'sword-altar'],
];
const wingTalents: readonly Talent[] = [
  ['Tailwind', RAISED, 1, 'wind-slap', { dwreal: 50 }],
  ['First Perch', SLOT, 1, 'nest-birds'],
  ['Hollow Bones', RAISED, 1, 'ribcage', { dwplusrecr: 50, dwplusdodge: 50 }],
  ['Second Perch', SLOT, 2, 'nest-birds'],
  ['Silent Feathers', RAISED, 2, 'feather', { dwpluswing: 20 }],
  ['Third Perch', SLOT, 3, 'nest-birds'],
  ['Night Eyes', RAISED, 3, 'owl', { dwpvpdam: 20, dwpercentdam: 1 }],
  ['Fourth Perch', SLOT, 4, 'nest-birds'],
];

/**
 * The order picks the block of attributes: knives take the first and wings the second.
 */
const arts = [
  {
    skill: MasterType.DEMON_KNIFE_SKILL,
    talents: MasterType.DEMON_KNIFE_TALENT,
    name: 'Dance of Knives',
    sign: 'spinning-blades',
    list: knifeTalents,
    soul: StaticData.KNIFE_SOUL,
  },
  {
    skill: MasterType.EVIL_WING_SKILL,
    talents: MasterType.EVIL_WING_TALENT,
    name: 'Shadow of Wings',
    sign: 'evil-wings',
    list: wingTalents,
    soul: StaticData.WING_SOUL,
  },
];

/** What the nine immortals take. */
export const NINE_MEDICINE = 340201503;

const SKILL_GRADES = 10;
const TALENT_GRADES = 10;

/**
 * Each art has a block of 20 numbers, so knives use 1 to 10 and wings 21 to 28, counted from here.
 * More than 20 talents in a list would run into the next block.
 */
const attributes = reserveIds('attrtemp', 'great arts');
const BLOCK = 20;
/**
 * The single rows start at 100, clear of both blocks. The last place is only a base: the five
 * grades of the skill take 111 to 115.
 */
const [IMMORTAL_WORSHIP, MOUNT_WORSHIP, MEDICINE, FIRST_DAN, SECOND_DAN, MOUNT_SKILL] = [
  100, 101, 102, 103, 104, 110,
].map((place) => attributes + place);

/** The skill of the ten mounts rises with each of them. */
const HERD = ['Hoofbeat', 'Dust Storm', 'Stampede', 'Thunder on the Plain', 'The Earth Runs'];
/**
 * Used for the attributes and for the text that describes them, which keeps the two equal.
 */
const herdGives = (grade: number) => wholeWorth(12 * grade);
/** What the herd strikes with: the first of its blows, its strength in thousandths, and the seconds in between. */
const [BLOW, COOLDOWN] = [1441, 40];
/**
 * In thousandths: 1250 at the first grade and 2250 at the fifth.
 */
const blowOf = (grade: number) => 1000 + 250 * grade;
/**
 * One cast for each grade, under the numbers 1441 to 1445, which the templates of the skill name
 * in `p2`.
 */
export const herdCasts = Object.fromEntries(
  HERD.map((_, index) => [BLOW + index, cast({ attack: 'dust_gold', bruise: 'hit_gold', shakeRate: 100 })]),
);

/** The goods of the medicines of the ten mounts. */
export const MOUNT_DANS = { first: 398_700_001, second: 398_700_002 } as const;

/**
 * A slot has one grade where a raised talent has ten. The second talent of wings, with art 1 and
 * index 1, gets attribute 20 + 1 + 1 = 22 of the reserved range.
 */
export const artTemplates: Row[] = [
  ...arts.flatMap(({ skill, talents, name, list }, art) => [
    {
      tid: upgradeId(skill, 1, 1),
      name,
      maxgrade: SKILL_GRADES,
      qua: 7,
      // What the strike takes: percent of the attack, and the damage on top.
      p1: 1,
      p2: 1,
      p3: 500,
      p4: 500_000,
    },
    ...list.map(([title, kind, needed], index) => ({
      tid: upgradeId(talents, index + 1, 1),
      name: title,
      qua: kind === RAISED ? 5 : 6,
      maxgrade: kind === RAISED ? TALENT_GRADES : 1,
      p1: kind,
      p2: needed,
      p3: index ? 1 : 0,
      attrid: attributes + BLOCK * art + 1 + index,
      cost: String(arts[art].soul),
    })),
  ]),
  ...grades(MasterType.TEN_MOUNT_SKILL, 1, HERD.length, (grade) => {
    // Grades count from 1 and the names from 0. Grade 1 is therefore `HERD[0]` with blow 1441 and
    // attribute 111.
    const { hp, atk } = herdGives(grade);
    // Dividing by 10 turns thousandths into percent, so 1250 reads as 125%.
    return {
      name: HERD[grade - 1],
      qua: 7,
      p1: grade,
      p2: BLOW + grade - 1,
      attrid: MOUNT_SKILL + grade,
      desc: `HP +${hp}, Attack +${atk}<br>The herd strikes with ${blowOf(grade) / 10}% of your attack`,
    };
  }),
  ...HERD.map((name, index) => ({
    tid: upgradeId(MasterType.FEATURE_BATTLE_SKILL, BLOW + index, 1),
    name,
    qua: 7,
    p1: blowOf(index + 1),
    p2: 0,
    p4: COOLDOWN,
    p5: REACH,
  })),
  {
    tid: upgradeId(MasterType.WORSHIP_BONUS, 0, Worshipped.IMMORTALS),
    attrid: IMMORTAL_WORSHIP,
  },
  { tid: upgradeId(MasterType.WORSHIP_BONUS, 0, Worshipped.MOUNTS), attrid: MOUNT_WORSHIP },
];

/**
 * The numbers repeat the formula of the templates above, and a change to one alone would break the
 * link. The base worth climbs by a half with each place, from 2 for the first talent to 6.5 for
 * the tenth.
 */
export const artAttributes: Row[] = [
  ...arts.flatMap(({ list }, art) =>
    list.map(([, , , , gives], index) => ({
      tid: attributes + BLOCK * art + 1 + index,
      ...instead(worth(2 + index / 2), gives),
    })),
  ),
  ...HERD.map((_, index) => ({ tid: MOUNT_SKILL + index + 1, ...herdGives(index + 1) })),
  { tid: IMMORTAL_WORSHIP, ...worth(0.5) },
  { tid: MOUNT_WORSHIP, ...worth(0.5) },
  { tid: MEDICINE, ...worth(1) },
  { tid: FIRST_DAN, hp: 15, p1: 5 },
  { tid: SECOND_DAN, atk: 1.5, atkmax: 2, p1: 5 },
];

/**
 * `p1` is the attribute row that one piece adds, which `medicineBonus` looks up.
 */
export const artGoods: Row[] = [
  {
    tid: NINE_MEDICINE,
    name: 'Medicine of the Nine',
    icon: 'magic-potion',
    qua: 7,
    p1: MEDICINE,
    desc: 'Nine immortals stirred, none of them tasted.',
  },
  {
    tid: MOUNT_DANS.first,
    name: 'Mash of Heaven',
    icon: 'bowl-of-rice',
    qua: 6,
    p1: FIRST_DAN,
    desc: 'Ten mounts fight for it. One eats.',
  },
  {
    tid: MOUNT_DANS.second,
    name: 'Dragon Oats',
    icon: 'wheat',
    qua: 6,
    p1: SECOND_DAN,
    desc: 'Whoever eats them looks for a fight.',
  },
];

/**
 * Pairs of the path the game asks for and the picture that serves it. Talents count from 1 here as
 * well.
 */
export const artPictures = Object.fromEntries([
  ...HERD.flatMap((_, index) => picturesOf(MasterType.FEATURE_BATTLE_SKILL, BLOW + index, 'horse-head')),
  ...arts.flatMap(({ skill, talents, sign, list }) => [
    [`icons/looks/${skill}.png`, `icons/sign/${sign}.png`],
    ...list.map(([, , , icon], index) => [
      `icons/looks/${talents}_${index + 1}.png`,
      `icons/skill/${icon}.png`,
    ]),
  ]),
]);

/**
 * `medicineOf` finds the goods through these names; a name without a value would give it 0.
 */
export const artConfig = {
  [ConfigConst.NINE_MEDIANS_ID]: NINE_MEDICINE,
  [ConfigConst.TEN_ATTRIBUTES_DAN1]: MOUNT_DANS.first,
  [ConfigConst.TEN_ATTRIBUTES_DAN2]: MOUNT_DANS.second,
};
