/*
 * Builds the sample rows for meridians and beasts: upgrade templates, the attributes they point
 * to, and the goods that beasts ask for. Templates and attributes are made apart and meet only
 * through computed ids, so both sides have to use the same helpers and the same order of the
 * source arrays. Inserting an entry in the middle shifts the ids, costs and qualities of those
 * behind it.
 */
import { type Row, reserveIds, sequence, upgradeId } from '#content/define';
import { MasterType } from '#core/tables/MasterType';

/** The points of a meridian, from below to above. */
const INNER = 'Sole|Ankle|Knee|Navel|Heart|Throat|Brow';
/**
 * Seven names like INNER; the view draws one point for each name between the bars.
 */
const OUTER = 'Heel|Hip|Spine|Palm|Elbow|Nape|Crown';

interface Meridian {
  name: string;
  icon: string;
  quality: number;
  points: string;
  /** The rebirth grade that it asks for. */
  rebirth: number;
  /** What a level gives, and what each complete series adds. */
  level: Row;
  /**
   * Holds the share of a single series; times multiplies it by the number of series.
   */
  series: Row;
}

const meridians: readonly Meridian[] = [
  {
    name: 'Spring Breath',
    icon: 'wind-slap',
    quality: 3,
    points: INNER,
    rebirth: 0,
    level: { hp: 12, atk: 1, atkmax: 1 },
    series: { hp: 40, atk: 3, atkmax: 4 },
  },
  {
    name: 'Still River',
    icon: 'droplets',
    quality: 3,
    points: OUTER,
    rebirth: 1,
    level: { hp: 14, def: 1 },
    series: { hp: 70, def: 2 },
  },
  {
    name: 'Warm Hearth',
    icon: 'small-fire',
    quality: 4,
    points: INNER,
    rebirth: 4,
    level: { atk: 1, atkmax: 1 },
    series: { atk: 3, atkmax: 4 },
  },
  {
    name: 'Long Bridge',
    icon: 'stone-bridge',
    quality: 4,
    points: OUTER,
    rebirth: 7,
    level: { hp: 10, dodge: 1 },
    series: { hp: 60, dodge: 2 },
  },
  {
    name: 'White Crane',
    icon: 'feathered-wing',
    quality: 5,
    points: INNER,
    rebirth: 10,
    level: { hp: 6, atk: 1, atkmax: 1, hit: 1 },
    series: { atk: 3, atkmax: 4, hit: 2 },
  },
  {
    name: 'Deep Root',
    icon: 'tree-roots',
    quality: 5,
    points: OUTER,
    rebirth: 13,
    level: { hp: 18, def: 1 },
    series: { hp: 90, def: 3 },
  },
  {
    name: 'Thunder Gate',
    icon: 'lightning-trio',
    quality: 6,
    points: INNER,
    rebirth: 16,
    level: { atk: 1, atkmax: 1, crit: 1 },
    series: { atk: 4, atkmax: 5, crit: 2 },
  },
  {
    name: 'Crown of Stars',
    icon: 'star-formation',
    quality: 7,
    points: OUTER,
    rebirth: 19,
    level: { hp: 12, atk: 1, atkmax: 1 },
    series: { hp: 60, atk: 5, atkmax: 6 },
  },
];

const LAST_SERIES = 10;
/** The coins of the first level; later meridians cost more. */
const FIRST_COST = 1200;

const levels = reserveIds('attrtemp', 'meridians');
/**
 * Each meridian has 20 ids for its series, of which LAST_SERIES + 1 = 11 are filled. The third
 * one, at index 2, starts at levels + 140. The first 100 ids are left to the level rows.
 */
const seriesAt = (index: number) => levels + 100 + 20 * index;

/** Fighting power as elsewhere: what a point of life, attack and the rest is worth. */
function powerOf({
  hp = 0,
  atk = 0,
  atkmax = 0,
  def = 0,
  dodge = 0,
  hit = 0,
  crit = 0,
}: Record<string, number>) {
  // A first series of 40 life and 3 to 4 attack is worth 40 * 0.25 + 7 * 2 = 24.
  return Math.round(hp * 0.25 + (atk + atkmax) * 2 + (def + dodge + hit + crit) * 3);
}

/** So many times these attributes. */
function times(count: number, attributes: Row): Row {
  const grown = Object.fromEntries(
    Object.entries(attributes).map(([name, value]) => [name, Number(value) * count]),
  );
  // The power is taken from the multiplied values and rounded once. Adding up rounded powers of
  // single levels could drift away from it.
  return { ...grown, p1: powerOf(grown) };
}

/**
 * p4 points to the first series row and attrid to the level row, both written in tendonAttributes.
 * The cost grows by 400 with each meridian, so the third asks for 1200 + 800 = 2000.
 */
export const meridianTemplates: Row[] = meridians.map(({ name, icon, quality, points, rebirth }, index) => ({
  tid: upgradeId(MasterType.TENDON, index + 1, 1),
  name,
  desc: name,
  qua: quality,
  needgrade: rebirth,
  cost: String(FIRST_COST + 400 * index),
  p4: seriesAt(index),
  p5: icon,
  p6: points,
  attrid: levels + index,
}));

/** A beast whose blood opens a tendon of its own. */
const beasts = [
  {
    name: 'Blue Dragon',
    model: 'dragon',
    icon: 'dragon-head',
    goods: 'Blue Scale',
    sign: 'sea-dragon',
    from: 18,
  },
  {
    name: 'White Tiger',
    model: 'tiger',
    icon: 'tiger-head',
    goods: 'White Claw',
    sign: 'claw-string',
    from: 40,
  },
  {
    name: 'Vermilion Bird',
    model: 'phoenix',
    icon: 'eagle-head',
    goods: 'Red Plume',
    sign: 'feather',
    from: 80,
  },
  {
    name: 'Black Tortoise',
    model: 'turtle',
    icon: 'turtle',
    goods: 'Dark Shell',
    sign: 'turtle-shell',
    from: 140,
  },
];

/**
 * Goods ids are this plus the beast's place counted from 1. The cost, the goods and the trail each
 * compute them anew, so the three have to change together.
 */
const BLOOD = 397_600_000;
const UNLOCKS_FOR = 3;
const LAST_STAGE = 4;
const TOTALS = 44;
const wildAttributes = reserveIds('attrtemp', 'beast tendons');
/**
 * The same layout as for the meridians: one row per beast at the front, then blocks of 20 ids from
 * 100 on, of which LAST_STAGE + 1 = 5 are filled.
 */
const stagesOf = (index: number) => wildAttributes + 100 + 20 * index;

/**
 * The cost is written as goods id and count, so the first beast asks for "397600001,3".
 */
export const beastTemplates: Row[] = beasts.map(({ name, model, from }, index) => ({
  tid: upgradeId(MasterType.WILD_TENDON, index + 1, 1),
  name,
  desc: `Bosses from chapter ${from} on`,
  qua: 4 + index,
  cost: `${BLOOD + index + 1},${UNLOCKS_FOR}`,
  maxgrade: TOTALS,
  p2: stagesOf(index),
  p3: 2500 + 1500 * index,
  p5: model,
  attrid: wildAttributes + index,
}));

/**
 * A level row is multiplied by 1.4 before its power is rounded: 12 life and 1 to 1 attack give 4.2
 * + 5.6 = 9.8, so 10. A stage counts one more than its number: stage 2 of the first beast gives
 * three times 80 life and 8 to 10 attack, worth 60 + 108 = 168.
 */
export const tendonAttributes: Row[] = [
  ...meridians.flatMap(({ level, series }, index) => [
    { tid: levels + index, ...times(1.4, level) },
    ...sequence(seriesAt(index), LAST_SERIES + 1, (count) => times(count, series)),
  ]),
  ...beasts.flatMap((_, index) => [
    { tid: wildAttributes + index, ...times(1, { hp: 14 + 4 * index, atk: 1, atkmax: 2 }) },
    ...sequence(stagesOf(index), LAST_STAGE + 1, (stage) => ({
      ...times(stage + 1, { hp: 80 + 20 * index, atk: 8 + 2 * index, atkmax: 10 + 2 * index }),
      desc: `Blood of stage ${stage}: more of everything`,
    })),
  ]),
];

/**
 * The quality follows the same 4 + index as the beast's template, so a beast and its goods share
 * one quality.
 */
export const beastGoods: Row[] = beasts.map(({ goods, sign }, index) => ({
  tid: BLOOD + index + 1,
  name: goods,
  icon: sign,
  qua: 4 + index,
  desc: 'Some blood of a great beast still clings to it.',
}));

/** What the icons of the beasts' heads show. */
export const beastPictures = Object.fromEntries(
  beasts.map(({ icon }, index) => [
    `icons/wildtendonshead/${index + 1}.png`,
    `icons/wildtendonshead/${icon}.png`,
  ]),
);

/** The chapters from which on the beasts leave something. */
export const beastTrail = beasts.map(({ from }, index) => ({
  part: index + 1,
  tid: BLOOD + index + 1,
  from,
}));
