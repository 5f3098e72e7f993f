import { type Row, reserveIds, upgradeId } from '#content/define';
import { FIRST_FASHION } from '#content/looks';
import { MasterType } from '#core/tables/MasterType';

interface Fashion {
  name: string;
  quality: number;
  /** Its place among the parts, where it isn't the next one. */
  part?: number;
  /** The chapter whose bosses begin to leave its silk; others come from elsewhere. */
  from?: number;
  source: string;
  model: number;
  /** A word on an effect of its own. */
  effect?: string;
}

const ROAD = 'Chapter bosses';

const wardrobe: readonly Fashion[] = [
  { name: 'Willow Wayfarer', quality: 2, from: 4, source: ROAD, model: Number(FIRST_FASHION) },
  { name: 'Tea House Guest', quality: 3, from: 6, source: ROAD, model: 20_003 },
  { name: 'Plum Courtyard', quality: 4, from: 14, source: ROAD, model: 20_004 },
  { name: 'Harvest Sun', quality: 5, from: 40, source: ROAD, model: 20_005 },
  {
    name: 'Red Lantern',
    quality: 6,
    from: 75,
    source: ROAD,
    model: 20_006,
    effect: 'The lanterns of a town bow',
  },
  {
    name: 'Golden Carp',
    quality: 7,
    from: 130,
    source: ROAD,
    model: 20_007,
    effect: 'Rain avoids the sleeves',
  },
  { name: 'Winter Crane', quality: 4, from: 25, source: ROAD, model: 20_008 },
  { name: 'Bamboo Night', quality: 5, from: 55, source: ROAD, model: 20_009 },
  { name: 'Sea of Clouds', quality: 6, from: 100, source: ROAD, model: 20_010 },
  { name: 'Dragon Gate', quality: 7, from: 180, source: ROAD, model: 20_011, effect: 'Carps look up to you' },
  { name: 'Two Swallows', quality: 6, part: 14, source: 'Marriage', model: 20_012 },
  { name: 'Red Thread', quality: 7, part: 15, source: 'Marriage', model: 20_013 },
];

/** Ids of these two are known by their group digits as well. */
const COUPLE_GROUP = 6000;
const SILK = 397_100_000;
const GRADES = 20;
const PILLS_A_GRADE = 5;

const partOf = ({ part }: Fashion, index: number) => part ?? index + 1;
export const silkOf = (part: number) => SILK + part;

const silksFor = ({ quality }: Fashion) => 1 + quality;

/** All the silk that a fashion takes. Less of it, and whoever pays for a look has none. */
export function boltOf(part: number): string {
  const fashion = wardrobe.find((one, index) => partOf(one, index) === part);
  return `${silkOf(part)},${fashion ? silksFor(fashion) : 1}`;
}

/** What brings a look of any kind, by its goods: all the silk of a fashion, or the one piece that others take. */
export const wholeLook = (goods: number): string => boltOf(goods - SILK);

const attributes = reserveIds('attrtemp', 'fashions');
/** Its attributes, and those of its effect. */
const attributesOf = (part: number) => attributes + 3 * part;
const PILL = attributes + 900;
const SHARED_PILL = attributes + 901;

export const fashionTemplates: Row[] = wardrobe.map((fashion, index) => {
  const { name, quality, source, model, effect, part: couple } = fashion;
  const part = partOf(fashion, index);
  return {
    tid: upgradeId(MasterType.FASHION, part, 1) + (couple ? COUPLE_GROUP : 0),
    name,
    desc: source,
    qua: quality,
    sort: index + 1,
    maxgrade: GRADES,
    cost: String(silkOf(part)),
    p1: silksFor(fashion),
    p2: PILLS_A_GRADE,
    p5: model,
    p7: effect ? attributesOf(part) + 2 : 0,
    attrid: attributesOf(part),
  };
});

export const fashionAttributes: Row[] = [
  ...wardrobe.flatMap((fashion, index) => {
    const { quality, effect } = fashion;
    const first = attributesOf(partOf(fashion, index));
    const worth = { hp: 35 * quality, atk: 3 * quality, atkmax: 4 * quality, def: quality };
    return [
      { tid: first + 1, ...worth, ...(quality > 5 && { upblood: 5 * (quality - 5) }), p1: 22 * quality },
      ...(effect ? [{ tid: first + 2, desc: effect }] : []),
    ];
  }),
  { tid: PILL, hp: 14, def: 1, p1: 7 },
  { tid: SHARED_PILL, hp: 1, atk: 1, atkmax: 1, def: 1, p1: 1 },
];

/** The looks that goods show by their first digits. */
const BODY = 210_002;

export const fashionGoods: Row[] = wardrobe.map((fashion, index) => {
  const part = partOf(fashion, index);
  return {
    tid: silkOf(part),
    name: `Silk: ${fashion.name}`,
    icon: 'rolled-cloth',
    qua: fashion.quality,
    desc: 'A tailor makes a fashion of it.',
    utid: upgradeId(MasterType.FASHION, part, 1),
    p7: `${BODY},${fashion.model}`,
    ...(!fashion.from && { outsrc: `${fashion.source},CpMarriageFrame` }),
  };
});

/** What one pill adds. */
export const pillAttributes = { one: PILL, all: SHARED_PILL };

/** The fashions whose silk lies on the road, with the chapters from which on it does. */
export const silkRoad = wardrobe.flatMap(({ from }, index) => (from ? [{ part: index + 1, from }] : []));
