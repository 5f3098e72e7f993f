import { type Row, reserveIds, upgradeId } from '#content/define';
import { worth } from '#content/worth';
import { LINES } from '#core/companions/lines';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import { LEFT_BY_BOSSES, leftFrom } from './companions.ts';

const { WEAPON, WINGS } = MasterType;

type Skin = readonly [name: string, quality: number, model: number, icon: string];

const blades: readonly Skin[] = [
  ['Willow Edge', 2, 10_002, 'katana'],
  ['Tea Needle', 3, 10_003, 'broadsword'],
  ['Plum Branch', 4, 10_004, 'ancient-sword'],
  ['Sunbeam', 5, 10_005, 'rune-sword'],
  ['Lantern Pole', 6, 10_006, 'relic-blade'],
  ['Carp Scale', 7, 10_007, 'winged-sword'],
  ['Night Rain', 4, 10_011, 'sparkling-sabre'],
  ['Harvest Moon', 5, 10_012, 'crescent-blade'],
  ['Ember Tongue', 6, 10_013, 'glaive'],
  ['Heaven Splitter', 7, 10_014, 'zeus-sword'],
];
const feathers: readonly Skin[] = [
  ['Willow Leaves', 2, 30_002, 'curly-wing'],
  ['Steam of Tea', 3, 30_003, 'feathered-wing'],
  ['Plum Petals', 4, 30_004, 'fairy-wings'],
  ['Rays of Noon', 5, 30_005, 'liberty-wing'],
  ['Lantern Light', 6, 30_006, 'spiky-wing'],
  ['Golden Fins', 7, 30_007, 'angel-wings'],
  ['Night Mist', 4, 30_011, 'bat-wing'],
  ['Geese in Autumn', 5, 30_012, 'fluffy-wing'],
  ['Storm Front', 6, 30_013, 'evil-wings'],
  ['Dawn of Heaven', 7, 30_014, 'heart-wings'],
];

/** So many chapters after one of them, the road has the next. */
const APART = 18;

interface Kind {
  type: number;
  skins: readonly Skin[];
  /** The chapter from which on the road has the first of them. */
  from: number;
  /** The first digits of the goods that activate them, and by what their details show the look. */
  goods: number;
  part: number;
  /** All of them together. */
  name: string;
  food: number;
  pill: readonly [tid: number, name: string, icon: string, desc: string];
  /** What the best of them give in tenths of a percent. */
  rate: string;
}

const kinds: readonly Kind[] = [
  {
    type: WEAPON,
    name: 'Weapons',
    skins: blades,
    from: StaticData.ARTIFACT_CH,
    rate: 'crdamrate',
    goods: 397_300_000,
    part: 210_001,
    food: StaticData.IMM_41,
    pill: [385_710_001, 'Oil of the Smith', 'amphora', 'Makes all weapons a little stronger.'],
  },
  {
    type: WINGS,
    name: 'Wings',
    skins: feathers,
    from: StaticData.PINION_CH,
    rate: 'decrate',
    goods: 397_400_000,
    part: 210_003,
    food: StaticData.IMM_45,
    pill: [385_710_002, 'Wax of the Swan', 'candle-holder', 'Makes all wings a little stronger.'],
  },
];

const GRADES = 20;
const LEVELS = 150;
const PILLS_A_GRADE = 1;
/** From this quality on they give something in percent, too. */
const FINE = 6;
/** Each grade takes another one of their goods. */
const BY_GOODS = -2;

const attributes = reserveIds('attrtemp', 'companion skins');
/** The attributes of a part follow the number that its template names. */
const attributesOf = (kind: number, index: number) => attributes + 30 * kind + index;
const [LEVEL, PILL, PERCENT] = [21, 22, 23];
const masterOf = (type: number) => LINES[type]?.skins ?? 0;

const entries = kinds.flatMap(({ skins, ...kind }, place) =>
  skins.map(([name, quality, model, icon], index) => ({
    ...kind,
    name,
    quality,
    model,
    icon,
    from: kind.from + APART * index,
    tid: upgradeId(masterOf(kind.type), index + 1, 1),
    cost: kind.goods + index + 1,
    attrid: attributesOf(place, index),
    sort: index + 1,
  })),
);

export const skinTemplates: Row[] = [
  ...kinds.map(({ type, name, food, pill: [pill] }, place) => ({
    tid: upgradeId(type, 1, 1),
    name,
    maxgrade: LEVELS,
    cost: String(food),
    p1: pill,
    attrid: attributesOf(place, LEVEL),
  })),
  ...entries.map(({ name, quality, model, tid, cost, attrid, sort, from }) => ({
    tid,
    name,
    qua: quality,
    star: quality,
    sort,
    maxgrade: GRADES,
    needgp: BY_GOODS,
    attrid,
    cost: String(cost),
    p1: PILLS_A_GRADE,
    // The third field names the models, and where they come from.
    p5: `||${model}`,
    p6: `||${leftFrom(from)}`,
  })),
];

export const skinAttributes: Row[] = [
  ...entries.map(({ quality, attrid, rate }) => ({
    tid: attrid + 1,
    ...worth(1.2 * quality, quality < FINE ? {} : { [rate]: 1 }),
  })),
  ...kinds.flatMap((_, place) => [
    { tid: attributesOf(place, LEVEL), ...worth(0.05) },
    { tid: attributesOf(place, PILL), ...worth(0.4) },
    { tid: attributesOf(place, PERCENT), hp: 1, atk: 1, atkmax: 1, p1: 1 },
  ]),
];

export const skinGoods: Row[] = [
  ...entries.map(({ name, quality, model, tid, cost, icon, part, from }) => ({
    tid: cost,
    name,
    icon,
    qua: quality,
    utid: tid,
    outsrc: leftFrom(from),
    desc: 'Use it, and everybody sees it on you.',
    p7: `${part},${model}`,
    p8: 2,
  })),
  ...kinds.flatMap(({ type, pill: [tid, name, icon, desc] }, place) => [
    { tid, name, icon, desc, qua: 4, outsrc: LEFT_BY_BOSSES, p1: attributesOf(place, PILL) },
    { tid: LINES[type]?.pctPill?.tid(), p1: attributesOf(place, PERCENT) },
  ]),
];

/** The goods of the skins of a growth system, the plainest first. */
export const goodsOfSkins = (master: number): number[] =>
  entries.filter(({ type }) => masterOf(type) === master).map(({ cost }) => cost);

/** Where each of them begins to be found. */
export const trailOf = (type: number) =>
  entries
    .filter((entry) => entry.type === type)
    .map(({ cost, sort, from }) => ({ part: sort, tid: cost, from }));

export const pillsOfSkins = kinds.map(({ type, food, pill: [pill] }) => ({
  type,
  food,
  pill,
  percent: LINES[type]?.pctPill?.tid() ?? 0,
}));

/** The first digits of these goods, by which their use is known. */
export const SKIN_GOODS = { weapon: 3973, wings: 3974 } as const;
