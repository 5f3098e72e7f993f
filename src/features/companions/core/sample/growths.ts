/*
 * Builds the template and attribute rows for the further growths of companions: evolution of pets,
 * talismans, partners who fight by themselves, god pets and arrays. Each section turns short lists
 * into rows, whose attrid points into a block of reserved numbers, and makes the attribute records
 * for the same numbers. Ids are mostly counted from places in those lists, so their order matters.
 * At the end all sections are joined into growthTemplates and growthAttributes, while goods and
 * study tasks are exported by themselves.
 */
import { type Row, reserveIds, sequence, upgradeId } from '#content/define';
import { wholeWorth } from '#content/worth';
import { LINES } from '#core/companions/lines';
import { MasterType } from '#core/tables/MasterType';
import { Deed } from '#core/tasks/deeds';
import { way } from '#core/tasks/sample/ways';
import { fighters, gods, LEFT_BY_BOSSES } from './companions.ts';
import { battleSkills, EVOLUTIONS } from './lines.ts';

const { PARTNER, PET } = MasterType;

/** Goods that several of these ask for. */
export const MATERIALS = {
  /** For advances. */
  knot: 385_600_001,
  silk: 385_600_002,
  seal: 385_600_003,
  /** For evolutions. */
  pearl: 385_600_011,
  horn: 385_600_012,
  /** For the equipment of god pets. */
  cloudIron: 385_600_021,
  /** The pieces that partners wear who fight by themselves. */
  helm: 385_600_031,
  mail: 385_600_032,
  gloves: 385_600_033,
  boots: 385_600_034,
  /** For what all partners wear. */
  jadeSilk: 385_600_041,
} as const;

/**
 * Each of MATERIALS needs its line here, since costs name goods by these numbers alone.
 */
export const materialGoods: Row[] = [
  [MATERIALS.knot, 'Knot of Ties', 'knot', 4, 'Whoever follows you comes a step closer.'],
  [MATERIALS.silk, 'Silk of Moonlight', 'rolled-cloth', 5, 'It weighs less than the night.'],
  [MATERIALS.seal, 'Seal of Faith', 'wax-seal', 6, 'Unbroken, like the word that it closes.'],
  [MATERIALS.pearl, 'Pearl of Change', 'pearl-necklace', 5, 'Look long enough, and it is another.'],
  [MATERIALS.horn, 'Unicorn Dew', 'drop', 6, 'Pets drink it, and dream of wings.'],
  [MATERIALS.cloudIron, 'Cloud Iron', 'metal-bar', 5, 'Forged where no hammer falls.'],
  [MATERIALS.jadeSilk, 'Jade Thread', 'sewing-string', 5, 'One needle, eight pieces, and much patience.'],
  [MATERIALS.helm, 'Oath Helm', 'samurai-helmet', 5, 'It has heard every battle cry, and kept the best.'],
  [MATERIALS.mail, 'Oath Mail', 'lamellar', 5, 'A ring for each promise. It is heavy.'],
  [MATERIALS.gloves, 'Oath Gloves', 'gauntlet', 5, 'For handshakes that last.'],
  [MATERIALS.boots, 'Oath Boots', 'boots', 5, 'They have never learnt to turn back.'],
].map(([tid, name, icon, qua, desc]) => ({ tid, name, icon, qua, desc, outsrc: LEFT_BY_BOSSES }));

/**
 * The blocks below lie a hundred apart in the order of their names: NODES at 0, BONDS at 100, and
 * so on to STUDY_REWARDS at 700. A section that outgrows its hundred would run into the next one.
 */
const attributes = reserveIds('attrtemp', 'companion growths');
/** Each of these tables has a hundred records. */
const [NODES, BONDS, MASTERS, GOD_EQUIPMENT, GOD_MASTER, GOD_SKILLS, ARRAYS, STUDY_REWARDS] = Array.from(
  { length: 8 },
  (_, index) => attributes + 100 * index,
);

// Evolution

interface Node {
  /**
   * The spot in the picture, and what `before` refers to. It is not the index in the tree, from
   * which ids and costs are counted: in SHORT, place 9 has index 2.
   */
  place: number;
  name: string;
  before?: readonly number[];
  /** Steps until it is finished. */
  steps?: number;
}

/** By the places of the picture. Not every pet has all of them. */
const FULL: readonly Node[] = [
  { place: 1, name: 'Waking' },
  { place: 2, name: 'Stride', before: [1], steps: 3 },
  { place: 3, name: 'Breath', before: [1], steps: 3 },
  { place: 4, name: 'Voice', before: [3], steps: 4 },
  { place: 5, name: 'Mane', before: [4], steps: 4 },
  { place: 6, name: 'Claws', before: [2], steps: 4 },
  { place: 7, name: 'Shadow', before: [6], steps: 5 },
  { place: 8, name: 'Spirit', before: [7], steps: 5 },
  { place: 9, name: 'First Change', before: [2, 5] },
  { place: 10, name: 'Great Change', before: [9, 8] },
];
/**
 * Places keep their numbers where others are left out, but `before` may name only places of the
 * same tree. So First Change waits for 2 alone here, and not for 5 as well.
 */
const SHORT: readonly Node[] = [
  { place: 1, name: 'Waking' },
  { place: 2, name: 'Stride', before: [1], steps: 5 },
  { place: 9, name: 'First Change', before: [2] },
  { place: 10, name: 'Great Change', before: [9] },
];
/**
 * Names belong to the tree and not to the place: 5 is Mane in FULL, and First Change here.
 */
const UPPER: readonly Node[] = [
  { place: 1, name: 'Waking' },
  { place: 3, name: 'Breath', before: [1], steps: 4 },
  { place: 4, name: 'Voice', before: [3], steps: 5 },
  { place: 5, name: 'First Change', before: [4] },
  { place: 9, name: 'Great Change', before: [5] },
];
/**
 * The keys are the skins of the evolvers. Number keys are walked in ascending order, so attributes
 * are dealt out to 501 first: 31 steps, then 8, then 12, which makes 51 of the hundred in NODES. A
 * step added to one tree moves the numbers of those after it, but templates and attributes both
 * come from `steps` and move together.
 */
const TREES: Readonly<Record<number, readonly Node[]>> = { 501: FULL, 502: SHORT, 503: UPPER };

/** Each step of each node, with the place of its attributes. */
const steps = Object.entries(TREES)
  .flatMap(([pet, nodes]) =>
    nodes.flatMap((node, index) =>
      Array.from({ length: node.steps ?? 1 }, (_, step) => ({ pet: Number(pet), index, step, ...node })),
    ),
  )
  .map((step, place) => ({ ...step, attrid: NODES + place }));

/**
 * One row for each step of a node. Stride in FULL has index 1 and three steps, so its rows cost 3,
 * 4 and 5 pearls. Nodes of a single step ask for horn too, except the first: First Change in FULL,
 * at index 8, takes 10 pearls and 8 horns.
 */
const evolutions: Row[] = steps.map(({ pet, index, step, place, name, before = [], steps = 1, attrid }) => {
  const { root } = EVOLUTIONS[pet];
  // Turns a place into the type number that its template has. A place that the tree lacks would
  // give -1 from findIndex, and so the number before the root.
  const typeAt = (other: number) => root + TREES[pet].findIndex((node) => node.place === other);
  // The links of `before`, read backwards: in FULL, place 1 is followed by 2 and 3. The trees need
  // to state one direction only.
  const after = TREES[pet].filter((node) => node.before?.includes(place));
  return {
    tid: upgradeId(MasterType.PET_EVOLUTION_NODE, root + index, step + 1),
    name,
    desc: name,
    maxgrade: steps,
    p2: place,
    attrid,
    cost: `${MATERIALS.pearl},${2 + index + step}${steps === 1 && place > 1 ? `|${MATERIALS.horn},${index}` : ''}`,
    p5: before.map(typeAt).join(','),
    p6: after.map((node) => typeAt(node.place)).join(','),
  };
});
const nodeAttributes = steps.map(({ index, step, steps = 1, attrid }) => {
  // Grows evenly over the steps and reaches 2 + index at the last: Stride in FULL gives a worth of
  // 1, 2 and 3.
  const given = wholeWorth(((2 + index) * (step + 1)) / steps);
  return { tid: attrid, desc: `HP +${given.hp}, Attack +${given.atk}`, ...given };
});

// Life bonds: a companion of each line is bound by talismans, tier by tier

const TIERS = { 1: [1, 2], 2: [3, 4, 5], 3: [6, 7, 8] };
/**
 * TIERS counts talismans from 1, as their template ids do. Its numbers have to cover the list
 * below, and both lines share them.
 */
export const bondConfig = { [PARTNER]: { 2: TIERS }, [PET]: { 2: TIERS } };

/**
 * The place in this list picks the condition and the attributes as well. A new name needs its own
 * entry in CONDITIONS, or building the rows fails.
 */
const TALISMANS = ['Bell', 'Comb', 'Fan', 'Mirror', 'Flute', 'Sash', 'Lamp', 'Ring'];
/** What a talisman waits for: stars of the line, the level of the companion, or its power. */
const CONDITIONS = [
  [1, 5],
  [2, 15],
  [1, 15],
  [2, 40],
  [3, 1500],
  [1, 40],
  [2, 100],
  [3, 6000],
];

/**
 * Talismans of the same place share one attribute record in both lines, so eight records serve
 * sixteen rows. Mirror, at index 3, waits for level 40 of the companion, whichever line it belongs
 * to.
 */
const bonds: Row[] = [PARTNER, PET].flatMap((type) =>
  TALISMANS.map((name, index) => ({
    tid: upgradeId(LINES[type]?.talismans ?? 0, index + 1, 1),
    name,
    maxgrade: 1,
    attrid: BONDS + index,
    p1: index + 3,
    p2: CONDITIONS[index][0],
    p3: CONDITIONS[index][1],
  })),
);
const bondAttributes = sequence(BONDS, TALISMANS.length, (index) => wholeWorth(2 + index));

// Partners who fight by themselves

const PIECES = [
  ['Helm', MATERIALS.helm],
  ['Mail', MATERIALS.mail],
  ['Gloves', MATERIALS.gloves],
  ['Boots', MATERIALS.boots],
] as const;
/**
 * Each piece takes 21 numbers: the one that its template names, and twenty more for its grades.
 * Piece 1 starts at 21 with grades from 22 to 41, and piece 2 starts at 42, so they never overlap.
 */
const PIECE_GRADES = 20;
/**
 * Counts pieces through all partners: 1 to 4 for 501, 5 to 8 for 502, 9 to 12 for 503. This needs
 * fighters to be numbered from 501 without gaps.
 */
const pieceOf = (partner: number, index: number) => PIECES.length * (partner - 501) + index + 1;
const pieces = reserveIds('attrtemp', 'battle partner equipment');
/** The attributes of its first grade follow this one. */
const pieceAttributes = (piece: number) => pieces + (PIECE_GRADES + 1) * piece;

/** What the player does to win each of them. The key of a task tells its activation. */
const STUDIES = [
  { title: 'Beat bosses for {}', type: Deed.BOSS, maxValue: 10, p4: way.chapterBoss },
  { title: 'Drive off monsters for {}', type: Deed.STAGE, maxValue: 40, p4: way.road },
  { title: 'Strengthen gear for {}', type: Deed.STRENGTHEN, maxValue: 20, p4: way.forge },
];
/**
 * Leaves room for ten studies a partner: 501 has the keys 5010 to 5012, and 502 goes on at 5020.
 */
const taskKey = (partner: number, index: number) => 10 * partner + index;
const studyReward = (star: number) => wholeWorth(star);

/**
 * Each fighter gets a row for her study, one for her set of pieces, and one for each piece. The
 * first two point to others by number: for 502 the study lists the tasks 5020,5021,5022 and the
 * set lists the pieces 5,6,7,8.
 */
const battle: Row[] = fighters.flatMap(({ skin, name, star }) => [
  {
    tid: upgradeId(MasterType.BATTLE_PARTNER_STUDY, skin, 1),
    name,
    attrid: STUDY_REWARDS + skin - 500,
    p1: studyReward(star).p1,
    desc: `HP +${studyReward(star).hp}<br>Attack +${studyReward(star).atk}`,
    // What the player does for her: the keys of the tasks
    p5: STUDIES.map((_, index) => taskKey(skin, index)).join(','),
  },
  {
    tid: upgradeId(MasterType.BATTLE_PARTNER_GROUP, skin - 500, 1),
    name,
    maxgrade: PIECE_GRADES,
    attrid: MASTERS + skin - 500,
    p5: PIECES.map((_, index) => pieceOf(skin, index)).join(','),
  },
  ...PIECES.map(([name, goods], index) => ({
    tid: upgradeId(MasterType.BATTLE_PARTNER_EQUIPMENT, pieceOf(skin, index), 1),
    name,
    qua: star,
    maxgrade: PIECE_GRADES,
    cost: String(goods),
    attrid: pieceAttributes(pieceOf(skin, index)),
  })),
]);
/**
 * In the order of fighters, whose index picks the text.
 */
const BATTLE_SKILLS = [
  'Seven Schools|Her blows grow with <font color="#7fe0bd">partners at work</font>.',
  'Storm Front|The more partners you have, the <font color="#7fe0bd">harder</font> she strikes.',
  'Crimson Bow|Old souls lend her their <font color="#7fe0bd">strength</font>.',
];
/**
 * The numbers are worked out as in the templates above, and both have to change together. A piece
 * has a record for each grade, worth 0.5 more than the one before.
 */
const battleAttributes = fighters.flatMap(({ skin, star }, index) => [
  { tid: STUDY_REWARDS + skin - 500, ...studyReward(star) },
  { tid: MASTERS + skin - 500, ...wholeWorth(0.6) },
  { tid: battleSkills + skin - 500, desc: BATTLE_SKILLS[index] },
  ...PIECES.flatMap((_, piece) =>
    sequence(pieceAttributes(pieceOf(skin, piece)) + 1, PIECE_GRADES, (grade) =>
      wholeWorth(0.5 * (grade + 1)),
    ),
  ),
]);

const tasks = reserveIds('tasktemp', 'battle partners');
/**
 * Later partners ask for more: the goals are multiplied by 1, 2 and 3, so Storm Lancer wants 20
 * bosses where Iron Orchid wants 10. The tid is counted from the place in fighters, but p2 from
 * the skin, and p2 is what the study template lists.
 */
export const studyTasks: Row[] = fighters.flatMap(({ skin, name }, partner) =>
  STUDIES.map(({ title, maxValue, ...task }, index) => ({
    tid: tasks + 10 * partner + index,
    ...task,
    taskType: 9,
    title: title.replace('{}', name),
    maxValue: maxValue * (partner + 1),
    p1: skin,
    p2: taskKey(skin, index),
  })),
);
/**
 * In the order of STUDIES, and empty for a partner who has none.
 */
export const studiesOf = (partner: number): number[] =>
  studyTasks.filter(({ p1 }) => p1 === partner).map(({ tid }) => Number(tid));
/** A study task by its key. */
export const taskOf = (key: number): number => Number(studyTasks.find(({ p2 }) => p2 === key)?.tid ?? 0);

// God pets

const SLOTS = ['Crown', 'Collar', 'Saddle', 'Bracer', 'Bell', 'Banner'];
/**
 * The same thresholds go to each god pet, as one list in p5.
 */
const SKILL_STARS = [1, 3, 6, 9, 12, 15, 18, 20];

/**
 * The six slots differ in name, attributes and p1, which goes from 0 to 10 in steps of two. Skills
 * take their type from the skin, but p3 and attrid from the place in gods.
 */
const godPets: Row[] = [
  ...SLOTS.map((name, index) => ({
    tid: upgradeId(MasterType.GOD_PET_EQUIPMENT_SLOT, index + 1, 1),
    name,
    maxgrade: 30,
    cost: `${MATERIALS.cloudIron},2`,
    attrid: GOD_EQUIPMENT + index,
    p1: 2 * index,
  })),
  {
    tid: upgradeId(MasterType.GOD_PET_EQUIPMENT_MASTER, 1, 1),
    name: 'Master of God Pets',
    maxgrade: 30,
    attrid: GOD_MASTER,
  },
  ...gods.map(({ skin }, index) => ({
    tid: upgradeId(MasterType.GOD_PET_SKILL, skin, 1),
    p3: index + 1,
    p5: SKILL_STARS.join(','),
    attrid: GOD_SKILLS + index,
  })),
];
/**
 * The lengths come from the same lists as the templates, so a new slot or god gets its record
 * without a change here.
 */
const godAttributes = [
  ...sequence(GOD_EQUIPMENT, SLOTS.length, () => wholeWorth(0.5)),
  { tid: GOD_MASTER, petatk: 15, petatkp: 6, ...wholeWorth(0.5) },
  ...sequence(GOD_SKILLS, gods.length, () => wholeWorth(1, { redeftranspetdam: 2 })),
];

// Arrays

const FORMATIONS = [
  ['Three Stars', 3, 0, 'Three swords, and no way out.'],
  ['Four Winds', 4, 3, 'Each zedling that you have makes their blows harder.'],
  ['Five Peaks', 5, 5, 'Each star of your zedlings makes their blows harder.'],
] as const;
/** So many zedlings, or flames, open their arrays. */
const MEMBERS = 2;
/**
 * Ties each formation to its battle skill: the array names 331, 332 or 333 in p5, and the skill
 * rows further down are made under the same numbers.
 */
const FIRST_FORMATION = 331;

/**
 * Only the first formation asks for MEMBERS. The other two have 0 there, and 3 and 5 in p3
 * instead. The ring of flames takes attribute 10 of the block, which leaves 0 to 9 to formations.
 */
const arrays: Row[] = [
  ...FORMATIONS.map(([name, places, vip, desc], index) => ({
    tid: upgradeId(MasterType.ZEDLING_JIAN_ARRAY, index + 1, 1),
    name,
    desc,
    star: 5 + index,
    qua: 5 + index,
    maxgrade: 1,
    attrid: ARRAYS + index,
    p2: places,
    p3: vip,
    p4: index ? 0 : MEMBERS,
    p5: `|||||||||${FIRST_FORMATION + index}`,
  })),
  {
    tid: upgradeId(MasterType.FIRE_ARRAY, 1, 1),
    name: 'Ring of Flames',
    desc: 'Each flame feeds the great one in their middle.',
    maxgrade: 1,
    attrid: ARRAYS + 10,
    p2: 4,
    p4: MEMBERS,
    // The great flame, as each of them makes it grow
    p5: 'flame_1,flame_6,flame_3,flame_5',
  },
  ...FORMATIONS.map(([name], index) => ({
    tid: upgradeId(MasterType.FEATURE_BATTLE_SKILL, FIRST_FORMATION + index, 1),
    name,
    qua: 5 + index,
    // They take the place of the single sword, and each time that of a common blow.
    p1: 80_000 + 10_000 * index,
    p2: 100,
    p3: index + 1,
    p4: 30,
    p5: 300,
  })),
];
const arrayAttributes = [
  ...sequence(ARRAYS, FORMATIONS.length, (index) => wholeWorth(6 + 2 * index)),
  { tid: ARRAYS + 10, ...wholeWorth(3) },
];

/**
 * A template whose attrid has no record in the list below would point to nothing. Pieces are the
 * exception: their records begin one number after the attrid.
 */
export const growthTemplates: Row[] = [...evolutions, ...bonds, ...battle, ...godPets, ...arrays];
export const growthAttributes: Row[] = [
  ...nodeAttributes,
  ...bondAttributes,
  ...battleAttributes,
  ...godAttributes,
  ...arrayAttributes,
];
