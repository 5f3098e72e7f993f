/*
 * Builds the sample data of the bones from one table of beasts: templates for stages, feeding and
 * groups, their attributes, the goods, pictures, drops, forge chances and German phrases. The
 * table is flattened into `bones`, and a bone's place in that list, counted from 1, becomes its
 * number in ids, tokens and groups alike. Order is therefore identity: a bone put in the middle
 * renumbers all that follow, so new ones belong at the end.
 */
import { type Row, reserveIds, upgradeId } from '#content/define';
import { worth } from '#content/worth';
import { MasterType } from '#core/tables/MasterType';

const { SOUL_BONE, SOUL_BONE_GRADE, SOUL_BONE_GROUP } = MasterType;

/** What all bones are fed, and what the two forges take. */
export const MARROW = 388_700_001;
export const ESSENCES = [388_700_002, 388_700_003] as const;
/**
 * Tokens are numbered like their bones: bone 1 has 388600001, bone 20 has 388600020.
 */
const TOKEN = 388_600_000;
export const tokenId = (bone: number): number => TOKEN + bone;

/** Parts of the body. */
const [HEAD, BODY, ARMS, LEGS] = [1, 2, 3, 4];

type Bone = readonly [name: string, german: string, place: number];

interface Beast {
  name: string;
  german: string;
  /** Its figure, and the sign of its bones. */
  model: string;
  /**
   * Names the icon file that stands for the whole group.
   */
  sign: string;
  /**
   * Shared by the group, its bones and their tokens.
   */
  qua: number;
  /** The chapter whose bosses begin to leave its bones. */
  from: number;
  /** Equal parts that each stage of a bone gives. */
  units: number;
  /**
   * The English text doubles as the key under which `saying` is found as its translation.
   */
  desc: string;
  saying: string;
  bones: readonly Bone[];
}

/** Every bone has a picture of its name. */
const beasts: readonly Beast[] = [
  {
    name: 'Crane Bones',
    german: 'Kranichknochen',
    model: 'crane_2',
    sign: 'crane-skull',
    qua: 4,
    from: 29,
    units: 4.6,
    desc: 'Hollow, and full of sky.',
    saying: 'Hohl, und voller Himmel.',
    bones: [
      ['Crane Skull', 'Kranichschädel', HEAD],
      ['Crane Wishbone', 'Kranichgabelbein', BODY],
      ['Crane Wing', 'Kranichflügel', ARMS],
      ['Crane Pinion', 'Kranichschwinge', ARMS],
      ['Crane Shin', 'Kranichlauf', LEGS],
    ],
  },
  {
    name: 'Tortoise Bones',
    german: 'Schildkrötenknochen',
    model: 'turtle_3',
    sign: 'tortoise-shell',
    qua: 5,
    from: 40,
    units: 5,
    desc: 'They are in no hurry to be found.',
    saying: 'Sie haben es nicht eilig, gefunden zu werden.',
    bones: [
      ['Tortoise Skull', 'Schildkrötenschädel', HEAD],
      ['Tortoise Shell', 'Schildkrötenpanzer', BODY],
      ['Tortoise Ribs', 'Schildkrötenrippen', BODY],
      ['Tortoise Arm', 'Schildkrötenarm', ARMS],
      ['Tortoise Foot', 'Schildkrötenfuß', LEGS],
    ],
  },
  {
    name: 'Tiger Bones',
    german: 'Tigerknochen',
    model: 'tiger_4',
    sign: 'tiger-skull',
    qua: 6,
    from: 70,
    units: 5.4,
    desc: 'Still ready to jump.',
    saying: 'Noch immer sprungbereit.',
    bones: [
      ['Tiger Skull', 'Tigerschädel', HEAD],
      ['Tiger Fangs', 'Tigerfänge', HEAD],
      ['Tiger Ribs', 'Tigerrippen', BODY],
      ['Tiger Claws', 'Tigerkrallen', ARMS],
      ['Tiger Thigh', 'Tigerschenkel', LEGS],
    ],
  },
  {
    name: 'Dragon Bones',
    german: 'Drachenknochen',
    model: 'dragon_6',
    sign: 'dragon-skull',
    qua: 7,
    from: 130,
    units: 6.3,
    desc: 'Snow melts around them.',
    saying: 'Um sie herum schmilzt der Schnee.',
    bones: [
      ['Dragon Skull', 'Drachenschädel', HEAD],
      ['Dragon Spine', 'Drachenrückgrat', BODY],
      ['Dragon Claw', 'Drachenklaue', ARMS],
      ['Dragon Hip', 'Drachenhüfte', LEGS],
      ['Dragon Tail', 'Drachenschweif', LEGS],
    ],
  },
];
/** Nobody hears of it before one is found. */
const SECRET = 'Dragon Tail';

/**
 * The beast's own list is taken out before the rest is spread, and the bone's name and German name
 * replace those of the beast. `qua`, `from`, `units` and `desc` are inherited. The Dragon Tail
 * ends up at index 19 with group 4.
 */
const bones = beasts.flatMap(({ bones: own, ...beast }, group) =>
  own.map(([name, german, place]) => ({ ...beast, name, german, place, group: group + 1 })),
);
/**
 * Bone numbers of a group, counted from 1: group 2 gives 6 to 10.
 */
const numbersOf = (group: number) => bones.flatMap((bone, index) => (bone.group === group ? index + 1 : []));
/**
 * Replaces the first space only, which suits names of two words: "Crane Skull" becomes
 * "crane-skull".
 */
const pictureOf = (name: string) => name.toLowerCase().replace(' ', '-');

const attributes = reserveIds('attrtemp', 'soul bones');
/**
 * Three blocks in one reserved range. Each of the first two has room for 40 bones before it would
 * run into the next; 20 are in use.
 */
const [STAGES, GRADES, GROUPS] = [attributes, attributes + 40, attributes + 80];
/**
 * Groups and stages share a top of 30, as a group's last step, from 29 to 30, needs all its bones
 * at stage 30.
 */
const [STAGE_TOP, GRADE_TOP, GROUP_TOP] = [30, 100, 30];

/**
 * Each bone gets two rows under the same number, one for stages paid with its own token and one
 * for feeding paid with marrow. `hide` is spread in for the secret bone alone; the other rows lack
 * the key. In group rows, `p2` and `p3` are tenths of a percent: grade 3 gives (50 + 10 * 2) / 10
 * = 7 percent. `p5` lists the members, "1,2,3,4,5" for the cranes.
 */
export const boneTemplates: Row[] = [
  ...bones.flatMap(({ name, qua, place }, index) => [
    {
      tid: upgradeId(SOUL_BONE, index + 1, 1),
      name,
      qua,
      sort: index + 1,
      maxgrade: STAGE_TOP,
      attrid: STAGES + index,
      cost: String(tokenId(index + 1)),
      p3: place,
      p6: `relic_${pictureOf(name)}`,
      ...(name === SECRET && { hide: 1 }),
    },
    {
      tid: upgradeId(SOUL_BONE_GRADE, index + 1, 1),
      name,
      qua,
      maxgrade: GRADE_TOP,
      attrid: GRADES + index,
      cost: String(MARROW),
    },
  ]),
  ...beasts.map(({ name, model, qua }, index) => ({
    tid: upgradeId(SOUL_BONE_GROUP, index + 1, 1),
    name,
    qua,
    sort: index + 1,
    maxgrade: GROUP_TOP,
    attrid: GROUPS + index,
    // Five percent more at first, and one more with every grade
    p2: 50,
    p3: 10,
    p5: numbersOf(index + 1).join(),
    p6: model,
  })),
];

/**
 * The ids must follow the same index as `attrid` in the templates. Feeding is worth a sixth of a
 * stage: 0.9 units against 5.4 for a tiger bone. `soulproplus` grows with every second group: 1,
 * 1, 2, 2.
 */
export const boneAttributes: Row[] = [
  ...bones.flatMap(({ units }, index) => [
    { tid: STAGES + index, ...worth(units) },
    { tid: GRADES + index, ...worth(units / 6) },
  ]),
  ...beasts.map((_, index) => ({
    tid: GROUPS + index,
    souldam: 80 * (index + 1),
    soulproplus: 1 + Math.floor(index / 2),
    p1: 20 * (index + 1),
  })),
];

/**
 * A token's id is what the stage row of its bone names as cost, so both come from `tokenId`.
 */
export const boneGoods: Row[] = [
  ...bones.map(({ name, qua, desc }, index) => ({
    tid: tokenId(index + 1),
    name,
    icon: pictureOf(name),
    qua,
    desc,
  })),
  {
    tid: MARROW,
    name: 'Old Marrow',
    icon: 'marrow',
    qua: 4,
    desc: 'Bones eat, too. Nobody has seen how.',
  },
  {
    tid: ESSENCES[0],
    name: 'Bone Essence',
    icon: 'bone-essence',
    qua: 4,
    desc: 'Remembers the shape that it had.',
  },
  {
    tid: ESSENCES[1],
    name: 'Pure Essence',
    icon: 'pure-essence',
    qua: 6,
    desc: 'Remembers shapes that nobody had yet.',
  },
];

/**
 * Maps the path built from a group's template id to the icon of its beast, so the first group
 * shows `icons/crane-skull.png`.
 */
export const bonePictures: Record<string, string> = Object.fromEntries(
  beasts.map(({ sign }, index) => [
    `icons/soulbone/${upgradeId(SOUL_BONE_GROUP, index + 1, 1)}.png`,
    `icons/${sign}.png`,
  ]),
);

/** What bosses leave: all bones of a beast from its chapter on. */
export const boneTrail = bones.map(({ from }, index) => ({ tid: tokenId(index + 1), from }));
/**
 * Tokens of the five crane bones, 388600001 to 388600005.
 */
export const firstBones = numbersOf(1).map(tokenId);

/**
 * Writes each token as id and amount, one piece apiece. Joined by `|`, they share the value of
 * their entry evenly: 300 for the cranes is 30 percent, or 6 for each of the five. The values of a
 * forge add up to 1000.
 */
const tokensOf = (group: number) => numbersOf(group).map((bone) => `${tokenId(bone)},1`);
/**
 * Taken by position, so the names hold only while `beasts` keeps this order.
 */
const [cranes, tortoises, tigers, dragons] = beasts.map((_, index) => tokensOf(index + 1));

/** In tenths of a percent, and each of the goods as often as the others. */
export const forgeChances = [
  [
    { value: 600, goods: `${MARROW},10` },
    { value: 300, goods: cranes.join('|') },
    { value: 90, goods: tortoises.join('|') },
    { value: 10, goods: tigers.join('|') },
  ],
  [
    { value: 300, goods: `${MARROW},30` },
    { value: 400, goods: tortoises.join('|') },
    { value: 250, goods: tigers.join('|') },
    { value: 50, goods: dragons.join('|') },
  ],
];
/**
 * Essence for one piece of work, the same number in both forges though each takes its own kind.
 */
export const FORGE_PRICE = 10;

/**
 * Keyed by the English text itself, so changing a name or description of marrow or essence above
 * means changing its key here too. Beasts and bones bring their own translations from the table.
 */
export const bonePhrases: Record<string, string> = {
  ...Object.fromEntries([...beasts, ...bones].map(({ name, german }) => [name, german])),
  ...Object.fromEntries(beasts.map(({ desc, saying }) => [desc, saying])),
  'Old Marrow': 'Altes Mark',
  'Bones eat, too. Nobody has seen how.': 'Auch Knochen essen. Niemand hat gesehen, wie.',
  'Bone Essence': 'Knochenessenz',
  'Remembers the shape that it had.': 'Erinnert sich an die Gestalt, die sie hatte.',
  'Pure Essence': 'Reine Essenz',
  'Remembers shapes that nobody had yet.': 'Erinnert sich an Gestalten, die noch niemand hatte.',
};
