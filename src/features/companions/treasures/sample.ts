/*
 * Builds sample rows for the groups, the six pieces and their master from two short lists. Ids are
 * derived from places in these lists, and the same sums appear in the templates and in the
 * attribute rows, which is how a template finds what it gives. Pictures and phrases are keyed by
 * values that the templates use, so a changed name, number or order has to be followed through all
 * of them.
 */
import { type Row, reserveIds, upgradeId } from '#content/define';
import { wholeWorth, worth } from '#content/worth';
import { MasterType } from '#core/tables/MasterType';

const { TREASURE_WEAPON, TREASURE_WING, WEAPON_GROUP, WINGS_GROUP, FIRE_EQUIPMENT, FIRE_EQUIPMENT_MASTER } =
  MasterType;

/** What raises groups of weapons and groups of wings, and the gear of the emperor's flame. */
export const GROUP_GOODS = { weapons: 385_710_011, wings: 385_710_012 } as const;
/**
 * Every piece costs this one good; how many per grade comes from the cost curve.
 */
export const FLAME_GOODS = 385_710_013;

/** The chapters in which the first groups can be complete, and in which there are enough flames. */
export const GROUPS_FROM = 20;
export const GEAR_FROM = 48;

interface Group {
  master: number;
  name: string;
  icon: string;
  quality: number;
  members: readonly number[];
  /** Of its attributes, and of the skill that comes with a treasure. */
  units: number;
  /**
   * Its presence decides the shape of the template: with a skill the members go to `p5` and a
   * highest grade is set, without one they go to `p6`. `groups.ts` reads these same fields.
   */
  skill?: Row;
}

/**
 * The top for treasure groups only. The plain groups get none here, as their systems take it from
 * `MaxLevel`.
 */
const GRADES = 20;

/**
 * Order matters twice: the place in the whole list picks the attribute ids, and the place among
 * groups of the same master is the group's number. A group put in between renumbers those of its
 * master that follow.
 */
const groups: readonly Group[] = [
  {
    master: TREASURE_WEAPON,
    name: 'Garden Blades',
    icon: 'crossed-swords',
    quality: 4,
    units: 16.5,
    members: [1, 2, 3],
    skill: { crdamrate: 2, sscritrate: 5 },
  },
  {
    master: TREASURE_WEAPON,
    name: 'Festival Steel',
    icon: 'sword-array',
    quality: 6,
    units: 16.5,
    members: [4, 5, 6, 7],
    skill: { crdamrate: 4, sscritrate: 10 },
  },
  {
    master: TREASURE_WING,
    name: 'Garden Breeze',
    icon: 'fairy-wings',
    quality: 4,
    units: 16.5,
    members: [1, 2, 3],
    skill: { decrate: 1, dwcritrate: 5 },
  },
  {
    master: TREASURE_WING,
    name: 'Festival Flight',
    icon: 'heart-wings',
    quality: 6,
    units: 16.5,
    members: [4, 5, 6, 7],
    skill: { decrate: 2, dwcritrate: 10 },
  },
  { master: WEAPON_GROUP, name: 'Twin Edges', icon: 'daggers', quality: 3, members: [1, 2], units: 18 },
  {
    master: WEAPON_GROUP,
    name: 'Four Seasons',
    icon: 'sun-spear',
    quality: 5,
    units: 18.5,
    members: [3, 4, 7, 8],
  },
  { master: WINGS_GROUP, name: 'Light Pair', icon: 'two-feathers', quality: 3, members: [1, 2], units: 18 },
  {
    master: WINGS_GROUP,
    name: 'Open Sky',
    icon: 'wind-slap',
    quality: 5,
    units: 18.5,
    members: [3, 4, 7, 8],
  },
];

/**
 * The first of the reserved ids. All attribute rows below lie at fixed distances from it.
 */
const attributes = reserveIds('attrtemp', 'treasure groups');
/**
 * Distances that keep the kinds apart: eight groups take 0 to 7, treasure skills start at 50, six
 * pieces take 100 to 105 and the master 110. 'Garden Breeze', at place 2, has its attributes at 2
 * and its skill at 52, though it is group 1 of the wings. More than ten pieces would run into the
 * master's row.
 */
const [SKILLS, PIECES, MASTER] = [50, 100, 110];

/** The number of a group among those of its growth system. */
const numbered = groups.map((group, index) => ({
  ...group,
  index,
  part: groups.slice(0, index).filter(({ master }) => master === group.master).length + 1,
}));

/**
 * The same top as the master's on purpose of the rule in `flameMaster`: to leave grade 29 he needs
 * all pieces at 30.
 */
const PIECE_GRADES = 30;
const MASTER_GRADES = 30;
/** In tenths of a percent. */
const HARDER = 5;

/**
 * The place gives the number of the piece, from 1, and with it the template, the attributes and
 * the picture. The page has six spots for them.
 */
export const pieces = [
  ['Copper Bowl', 'fire-bowl'],
  ['Wind Hood', 'chimney'],
  ['Silk Wick', 'candle-flame'],
  ['Glass Chimney', 'old-lantern'],
  ['Tiger Bellows', 'bellows'],
  ['Ember Tongs', 'striking-clamps'],
] as const;

/**
 * Costs are written as strings, since the growth systems parse them: the groups as a list of
 * numbers, the pieces as a single one. The master has no cost, he rises by his pieces alone.
 */
export const treasureTemplates: Row[] = [
  ...numbered.map(({ master, name, quality, members, skill, index, part }) => ({
    tid: upgradeId(master, part, 1),
    name,
    qua: quality,
    sort: part,
    attrid: attributes + index,
    cost: String(
      master === TREASURE_WEAPON || master === WEAPON_GROUP ? GROUP_GOODS.weapons : GROUP_GOODS.wings,
    ),
    ...(skill
      ? { maxgrade: GRADES, p1: attributes + SKILLS + index, p5: members.join(',') }
      : { p6: members.join(',') }),
  })),
  ...pieces.map(([name], index) => ({
    tid: upgradeId(FIRE_EQUIPMENT, index + 1, 1),
    name,
    qua: 5,
    maxgrade: PIECE_GRADES,
    cost: String(FLAME_GOODS),
    attrid: attributes + PIECES + index,
  })),
  {
    tid: upgradeId(FIRE_EQUIPMENT_MASTER, 1, 1),
    name: 'Keeper of the Flame',
    maxgrade: MASTER_GRADES,
    p1: HARDER,
    attrid: attributes + MASTER,
    desc: 'The great flame burns <font color="#7fe0bd">{}%</font> hotter',
  },
];

/**
 * Each `tid` here must match an `attrid` or a skill's `p1` above. The values are those of one
 * grade: the groups and the master multiply them by their grade. The master's `firedamup` and the
 * percent in his text come from the same constant, so words and effect agree.
 */
export const treasureAttributes: Row[] = [
  ...numbered.map(({ units, index }) => ({ tid: attributes + index, ...wholeWorth(units) })),
  ...numbered.flatMap(({ skill, index }) => (skill ? [{ tid: attributes + SKILLS + index, ...skill }] : [])),
  ...pieces.map((_, index) => ({ tid: attributes + PIECES + index, ...worth(2) })),
  { tid: attributes + MASTER, ...wholeWorth(5), firedamup: HARDER },
];

export const treasureGoods: Row[] = [
  [GROUP_GOODS.weapons, 'Armoury Seal', 'stamper', 5, 'Whoever breaks it may take one more.'],
  [GROUP_GOODS.wings, 'Feather Seal', 'two-feathers', 5, 'It binds what would rather fly apart.'],
  [FLAME_GOODS, 'Star Coal', 'coal-pile', 6, 'It fell from the sky, and is still warm.'],
].map(([tid, name, icon, qua, desc]) => ({ tid, name, icon, qua, desc }));

/**
 * A group's picture is named by 1000 times its master type plus its number, which keeps group 1 of
 * each system apart; a piece's picture by its number alone.
 */
export const treasurePictures: Record<string, string> = Object.fromEntries([
  ...numbered.map(({ master, part, icon }) => [
    `icons/weasuregroup/${1000 * master + part}.png`,
    `icons/skill/${icon}.png`,
  ]),
  ...pieces.map(([, icon], index) => [`icons/immfireequipshow/${index + 1}.png`, `icons/${icon}.png`]),
]);

/**
 * The keys are the English texts themselves, tags and `{}` included. A text changed above without
 * its key here loses its translation.
 */
export const treasurePhrases: Record<string, string> = {
  'Garden Blades': 'Gartenklingen',
  'Festival Steel': 'Festtagsstahl',
  'Garden Breeze': 'Gartenbrise',
  'Festival Flight': 'Festtagsflug',
  'Twin Edges': 'Zwillingsschneiden',
  'Four Seasons': 'Vier Jahreszeiten',
  'Light Pair': 'Leichtes Paar',
  'Open Sky': 'Offener Himmel',
  'Armoury Seal': 'Waffenkammersiegel',
  'Whoever breaks it may take one more.': 'Wer es bricht, darf noch eine nehmen.',
  'Feather Seal': 'Federsiegel',
  'It binds what would rather fly apart.': 'Es bindet, was lieber auseinanderflöge.',
  'Star Coal': 'Sternenkohle',
  'It fell from the sky, and is still warm.': 'Sie fiel vom Himmel und ist noch warm.',
  'Copper Bowl': 'Kupferschale',
  'Wind Hood': 'Windhaube',
  'Silk Wick': 'Seidendocht',
  'Glass Chimney': 'Glaszylinder',
  'Tiger Bellows': 'Tigerblasebalg',
  'Ember Tongs': 'Glutzange',
  'Keeper of the Flame': 'Hüter der Flamme',
  'The great flame burns <font color="#7fe0bd">{}%</font> hotter':
    'Die große Flamme brennt <font color="#7fe0bd">{}%</font> heißer',
};
