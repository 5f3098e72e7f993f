/*
 * Builds the kites' content from two short lists, kites and pieces. Crossing them gives one row
 * for each piece of each kite, and templates, goods, pictures, outputs and phrases are then
 * derived from these rows, so that a piece carries the same number everywhere. That number comes
 * from the position in the lists, which makes their order part of the data. The server takes its
 * drops and its pool of draws from kiteTrail, KITES_FROM and windfalls.
 */
import { type Row, reserveIds, upgradeId } from '#content/define';
import { evenWorth } from '#content/worth';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import type { Output } from '#widgets/dialogs/outputs';

const { CONTROL_SOUL_PART_LEVEL, CONTROL_SOUL_PART_STAR, CONTROL_SOUL_GROUP } = MasterType;

/** What pieces are fed, and what lets the wind bring something. */
export const THREAD = 389_700_001;
export const GUST = 306_201_601;
/**
 * Added to a piece's part number it gives the id of its goods: part 9 is 389500009.
 */
const PIECES = 389_500_000;

/**
 * The highest grade of a piece's levels, and that of its stars, which whole kites share.
 */
const [LEVELS, STARS] = [40, 10];

/** In the order in which they lie on each other, from behind to the front. */
const pieces = [
  { art: 'tail', english: 'Tail', german: 'schweif' },
  { art: 'frame', english: 'Frame', german: 'gerüst' },
  { art: 'silk', english: 'Silk', german: 'seide' },
  { art: 'eyes', english: 'Eyes', german: 'augen' },
  { art: 'whistle', english: 'Whistle', german: 'pfeife' },
  { art: 'reel', english: 'Reel', german: 'spule' },
] as const;

interface Kite {
  art: string;
  name: string;
  german: string;
  /** How its pieces are called. */
  of: readonly [english: string, german: string];
  /**
   * The pair serves twice: its first half describes the goods, and as a whole it is an entry of
   * kitePhrases.
   */
  desc: readonly [english: string, german: string];
  qua: number;
  /** The chapter whose bosses begin to leave its pieces. */
  from: number;
}

/**
 * New kites belong at the end, with a chapter no lower than those before. One put in between would
 * shift the part, goods and attribute numbers of those after it, and KITES_FROM takes the first
 * kite for the earliest.
 */
const kites: readonly Kite[] = [
  {
    art: 'carp',
    name: 'Sleepy Carp',
    german: 'Verschlafener Karpfen',
    of: ['Carp', 'Karpfen'],
    qua: 4,
    from: 38,
    desc: [
      'The Sleepy Carp lost it in its sleep, at some height.',
      'Der Verschlafene Karpfen hat es im Schlaf verloren, in einiger Höhe.',
    ],
  },
  {
    art: 'swallow',
    name: 'Gossip Swallow',
    german: 'Klatschschwalbe',
    of: ['Swallow', 'Schwalben'],
    qua: 5,
    from: 90,
    desc: [
      'Ask the Gossip Swallow how it came off. You will hear it all.',
      'Frag die Klatschschwalbe, wie es abging. Du wirst alles hören.',
    ],
  },
  {
    art: 'dragon',
    name: 'Dragon on Errands',
    german: 'Drache auf Botengang',
    of: ['Dragon', 'Drachen'],
    qua: 6,
    from: 160,
    desc: [
      'The Dragon on Errands left it with a neighbour.',
      'Der Drache auf Botengang hat es bei einem Nachbarn abgegeben.',
    ],
  },
];

/**
 * Taking `of` out keeps it from the rows. The names and pictures below come after the spread, so
 * that those of the piece replace those of the kite.
 */
const all = kites.flatMap(({ of: [english, german], ...kite }, group) =>
  pieces.map((piece, place) => {
    // Counts on across the kites from 1. Silk of the Swallow has group 1 and place 2 here, so 6 *
    // 1 + 2 + 1 = 9. A seventh piece would renumber each kite but the first.
    const part = pieces.length * group + place + 1;
    return {
      ...kite,
      part,
      group: group + 1,
      place: place + 1,
      tid: PIECES + part,
      art: `kite-${kite.art}-${piece.art}`,
      layer: `kite/${kite.art}-${piece.art}.png`,
      name: `${english} ${piece.english}`,
      german: `${german}${piece.german}`,
    };
  }),
);

const attributes = reserveIds('attrtemp', 'soul kites');
/**
 * Three runs of attribute ids, each counted by the kite's number from 1. They stay apart up to a
 * hundred kites.
 */
const [OF_LEVELS, OF_STARS, OF_KITES] = [attributes, attributes + 100, attributes + 200];

/**
 * A piece has two rows, one for levels that costs thread and one for stars that costs the piece
 * itself. Each kite then has a row of its own, whose p5 lists its parts: '7,8,9,10,11,12' for the
 * second.
 */
export const kiteTemplates: Row[] = [
  ...all.flatMap(({ part, group, name, qua, tid }) => [
    {
      tid: upgradeId(CONTROL_SOUL_PART_LEVEL, part, 1),
      name,
      qua,
      maxgrade: LEVELS,
      cost: String(THREAD),
      attrid: OF_LEVELS + group,
      p1: group,
    },
    {
      tid: upgradeId(CONTROL_SOUL_PART_STAR, part, 1),
      name,
      qua,
      maxgrade: STARS,
      cost: String(tid),
      attrid: OF_STARS + group,
    },
  ]),
  ...kites.map(({ name, qua }, index) => ({
    tid: upgradeId(CONTROL_SOUL_GROUP, index + 1, 1),
    name,
    qua,
    sort: index + 1,
    maxgrade: STARS,
    attrid: OF_KITES + index + 1,
    p5: all.flatMap(({ part, group }) => (group === index + 1 ? part : [])).join(),
  })),
];

/**
 * The ids have to match the attrid of the templates above, where the group is this index + 1. For
 * the Dragon, index 2, the worths are 4.8, 15.6 and 27, the last with a resoulpro of 15 and a
 * resouldamp of 9.
 */
export const kiteAttributes: Row[] = kites.flatMap((_, index) => [
  { tid: OF_LEVELS + index + 1, ...evenWorth(4.4 + 0.2 * index) },
  { tid: OF_STARS + index + 1, ...evenWorth(14.4 + 0.6 * index) },
  {
    tid: OF_KITES + index + 1,
    ...evenWorth(25 + index, { resoulpro: 5 * (index + 1), resouldamp: 3 * (index + 1) }),
  },
]);

export const kiteGoods: Row[] = [
  ...all.map(({ tid, name, art, qua, desc }) => ({ tid, name, icon: art, qua, desc: desc[0] })),
  {
    tid: THREAD,
    name: 'Silk Thread',
    icon: 'sewing-string',
    qua: 4,
    desc: 'It knots itself when nobody looks.',
  },
  { tid: GUST, name: 'Bottled Gust', icon: 'bottle-vapors', qua: 5, desc: 'Open it outdoors.' },
];

/**
 * From the path that is asked for to the picture that is there. Part 9 turns
 * `icons/controlpart/2_9.png` into `kite/swallow-silk.png`.
 */
export const kitePictures: Record<string, string> = Object.fromEntries([
  ...kites.map(({ art }, index) => [`icons/controlsoultop/${index + 1}.png`, `icons/kite-${art}.png`]),
  ...all.flatMap(({ part, group, art, layer }) => [
    [`icons/controlpart/${group}_${part}.png`, layer],
    [`icons/controlbig/${part}.png`, `relic/${art}.png`],
  ]),
]);

/** What bosses leave, with the chapter from which on they do. */
export const kiteTrail = all.map(({ tid, from }) => ({ tid, from }));
export const KITES_FROM = kites[0].from;

/** What hangs in the wind besides pieces of kites: goods, how many of them, and for how many draws. */
export const windfalls: readonly (readonly [tid: number, count: number, draws: number])[] = [
  [THREAD, 30, 2],
  [THREAD, 12, 4],
  [THREAD, 5, 6],
  [StaticData.TID_TALISMAN_SOUL, 6, 3],
  [StaticData.TID_KNIGHT_SOUL, 6, 3],
  [StaticData.TID_STAR_1, 1, 2],
  [StaticData.ENCHANT_STONE, 2, 2],
  [StaticData.TID_GOODS_10, 1, 2],
  [StaticData.TID_GOODS_1, 4, 3],
  [StaticData.TID_GOODS_2, 10, 4],
  [StaticData.TID_FASHION_ID, 2, 3],
  [StaticData.TID_MOUNT, 2, 3],
];

/**
 * One object shared by each entry of kiteOutputs, so a change to it shows for all those goods.
 */
const byWind: Output = {
  way: [{ name: 'Windfall', frame: UIConst.CONTORL_SOUL, tab: 1 }],
};
export const kiteOutputs: Record<number, Output> = {
  ...Object.fromEntries([...all.map(({ tid }) => tid), THREAD].map((tid) => [tid, byWind])),
};

/**
 * Keyed by the English text itself, so a name or description changed above in kiteGoods must be
 * changed here letter for letter.
 */
export const kitePhrases: Record<string, string> = {
  ...Object.fromEntries([...kites, ...all].map(({ name, german }) => [name, german])),
  ...Object.fromEntries(kites.map(({ desc }) => desc)),
  'Silk Thread': 'Seidenfaden',
  'It knots itself when nobody looks.': 'Er verknotet sich, wenn niemand hinsieht.',
  'Bottled Gust': 'Böe in der Flasche',
  'Open it outdoors.': 'Nur im Freien öffnen.',
  Windfall: 'Windglück',
};
