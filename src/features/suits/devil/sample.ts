/*
 * Builds the sample tables of the devil suit from two short lists, the pieces and the skills. The
 * position in PIECES gives the part and the position in SKILLS the number of the skill, and ids,
 * templates, items and pictures are derived from these. Reordering either list therefore changes
 * what the ids refer to.
 */
import { type Row, upgradeId } from '#content/define';
import { GoodsSonList } from '#core/tables/GoodsSonList';
import { MasterType } from '#core/tables/MasterType';
import { PATH } from '#core/tables/PATH';

/**
 * The cost of every evolution row below, and also dropped as goods by world.ts.
 */
export const DEVIL_BLOOD = 300_300_021;

/** What a part is called, and how it looks, by its number. */
const PIECES: readonly (readonly [name: string, icon: string])[] = [
  ['Demon Blade', 'crescent-blade'],
  ['Demon Horns', 'horned-helm'],
  ['Demon Hide', 'spiked-armor'],
  ['Demon Shoulders', 'spiked-shell'],
  ['Demon Wings', 'evil-wings'],
  ['Demon Collar', 'spiked-collar'],
  ['Demon Cloak', 'vampire-cape'],
  ['Demon Trident', 'trident'],
  ['Demon Mask', 'devil-mask'],
  ['Demon Book', 'evil-book'],
];

/** The skills of every part: the evolution that unlocks them, and what they give for each grade of the part. */
const SKILLS: readonly { name: string; icon: string; from: number; gives: Row }[] = [
  { name: 'Thirst', icon: 'fangs', from: 3, gives: { hp: 2, vampire: 0.5, p1: 1 } },
  { name: 'Thick Skin', icon: 'spikes-full', from: 8, gives: { hp: 3, p1: 1 } },
  { name: 'Evil Eye', icon: 'evil-eyes', from: 15, gives: { hp: 4, p1: 2 } },
  { name: 'Black Heart', icon: 'heart-organ', from: 25, gives: { hp: 5, p1: 2 } },
];

const ATTRIBUTES = 44_000_000;
const ATTACK = 1;
const QUALITY = 7;
/**
 * The skills take the ids from 44_000_100 on, clear of the two attribute rows of the parts.
 */
const SKILL_ATTRIBUTES = ATTRIBUTES + 100;

/**
 * Part 3 gives 343_003 * 1000 + 1 = 343_003_001. The offset is the one that growth.ts subtracts to
 * get from a kind to a part.
 */
const pieceOf = (part: number) => (343_000 + part) * 1000 + 1;
const attributesOf = (part: number) => ATTRIBUTES + (GoodsSonList.ATTR_TYPE[part - 1] === ATTACK ? 1 : 2);

/**
 * The name of a skill goes into desc, because the evolution section reads it from there.
 */
export const devilAttributes: Row[] = [
  { tid: ATTRIBUTES + 1, atk: 14, atkmax: 14, p1: 70 },
  { tid: ATTRIBUTES + 2, atkmax: 7, hp: 140, p1: 50 },
  ...SKILLS.map(({ name, gives }, index) => ({ tid: SKILL_ATTRIBUTES + index, desc: name, ...gives })),
];

export const devilTemplates: Row[] = [
  ...PIECES.flatMap(([name], index) => {
    const part = index + 1;
    // Becomes "3,44000100|8,44000101|15,44000102|25,44000103", which devilSkills reads back as
    // rows. Their order sets the last digit of the skill ids.
    const skills = SKILLS.map(({ from }, skill) => `${from},${SKILL_ATTRIBUTES + skill}`).join('|');
    const attrid = attributesOf(part);
    return [
      {
        tid: upgradeId(MasterType.DEVIL_SUIT_PART, part, 1),
        name,
        maxgrade: 20,
        cost: String(pieceOf(part)),
        attrid,
      },
      {
        tid: upgradeId(MasterType.DEVIL_SUIT_EVOLUTION, part, 1),
        name,
        maxgrade: 40,
        cost: String(DEVIL_BLOOD),
        attrid,
        p5: skills,
      },
    ];
  }),
  {
    tid: upgradeId(MasterType.DEVIL_SUIT_MASTER, 1, 1),
    name: 'Devil Master',
    maxgrade: 20,
    p1: 50,
    p2: 25,
    p3: 10,
    p4: 5,
  },
];

/**
 * Index 0 holds the piece of part 1. The world finds the part of a used piece by its place in this
 * list.
 */
export const devilPieces: readonly number[] = PIECES.map((_, index) => pieceOf(index + 1));

/**
 * In the rows of the pieces p1 is the id of an attribute row, not an amount of power as in
 * devilAttributes.
 */
export const devilItems: Row[] = [
  ...PIECES.map(([name, icon], index) => ({
    tid: pieceOf(index + 1),
    name,
    icon,
    qua: QUALITY,
    p1: attributesOf(index + 1),
    desc: 'It is warm, and it hums when its owner is angry.',
    outsrc: 'Bosses of late chapters',
    revGold: 800,
  })),
  {
    tid: DEVIL_BLOOD,
    name: 'Demon Blood',
    icon: 'blood',
    qua: QUALITY,
    desc: 'One drop changes whatever it falls on.',
    outsrc: 'Bosses of late chapters',
    revGold: 800,
  },
];

/**
 * The number in each key is the id that devilSkills gives: part 2, skill 3 is 2003. Every part has
 * its own keys, but they lead to the same four icons.
 */
export const devilPictures: Record<string, string> = Object.fromEntries(
  PIECES.flatMap((_, index) =>
    SKILLS.map(({ icon }, skill) => [
      `icons/devilevoskill/${(index + 1) * 1000 + skill + 1}.png`,
      `${PATH.skill_icon}${icon}.png`,
    ]),
  ),
);
