/*
 * Builds the mounts' sample tables from one list, the stable. A mount's place in that list,
 * counted from 1, is its part, and the template, attribute and bridle ids are all derived from it.
 * The exported rows go to content.ts, while trail and bridleOf tell the world which bridle belongs
 * to which chapter.
 */
import { type Row, reserveIds, upgradeId } from '#content/define';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';

interface Mount {
  name: string;
  quality: number;
  /** The chapter whose bosses begin to leave its bridle. */
  from: number;
  model: number;
  /** Nobody sees more than its shadow before its bridle is found. */
  secret?: true;
  effect?: string;
}

/**
 * The order fixes the ids: Gold Tiger stands third, so its part is 3 and its bridle 397200003. A
 * new mount belongs at the end, since one put in between would shift the ids of those after it.
 */
const stable: readonly Mount[] = [
  { name: 'Chestnut', quality: 2, from: StaticData.MOUNT_CH, model: 40_010 },
  { name: 'Dawn Deer', quality: 3, from: 10, model: 40_001 },
  { name: 'Gold Tiger', quality: 4, from: 35, model: 40_003 },
  { name: 'Old Moss', quality: 3, from: 20, model: 40_008 },
  { name: 'River Ox', quality: 4, from: 50, model: 40_007 },
  { name: 'Grey Howl', quality: 5, from: 70, model: 40_009 },
  { name: 'Drifting Cloud', quality: 5, from: 95, model: 40_004, effect: 'Dust never reaches you' },
  { name: 'Temple Lion', quality: 6, from: 125, model: 40_006 },
  { name: 'Flying Sword', quality: 6, from: 160, model: 40_002, effect: 'The shortest way is the one above' },
  {
    name: 'Jade Qilin',
    quality: 7,
    from: 200,
    model: 40_005,
    secret: true,
    effect: 'Grass rises behind its hooves',
  },
];

const BRIDLE = 397_200_000;
const GRADES = 20;
const PILLS_A_GRADE = 5;

export const bridleOf = (part: number) => BRIDLE + part;

const attributes = reserveIds('attrtemp', 'mounts');
/**
 * Three ids are set aside per part, so part 3 has offsets 9, 10 and 11. The pills sit at 900 and
 * 901, far above part 10, whose last offset is 32.
 */
const attributesOf = (part: number) => attributes + 3 * part;
const PILL = attributes + 900;
const SHARED_PILL = attributes + 901;
/** What one pill adds. */
export const pillAttributes = { one: PILL, all: SHARED_PILL };

/**
 * One template per mount. Half the quality, rounded up, is what a raise takes: quality 4 gives 2
 * and quality 7 gives 4. A p7 of 0 means that the mount has no effect row.
 */
export const mountTemplates: Row[] = stable.map(({ name, quality, from, model, secret, effect }, index) => ({
  tid: upgradeId(MasterType.MOUNT, index + 1, 1),
  name,
  desc: `Bosses from chapter ${from} on`,
  qua: quality,
  sort: index + 1,
  maxgrade: GRADES,
  cost: String(bridleOf(index + 1)),
  p1: Math.ceil(quality / 2),
  p2: PILLS_A_GRADE,
  p3: secret ? 1 : 0,
  p5: model,
  p7: effect ? attributesOf(index + 1) + 2 : 0,
  attrid: attributesOf(index + 1),
}));

export const mountAttributes: Row[] = [
  ...stable.flatMap(({ quality, effect }, index) => {
    const first = attributesOf(index + 1);
    // Worth grows in step with quality: quality 3 gives hp 180, atk 12, atkmax 18 and p1 120.
    const worth = { hp: 60 * quality, atk: 4 * quality, atkmax: 6 * quality, p1: 40 * quality };
    return [
      { tid: first, ...worth },
      // The tip that welcomes a new mount reads this one.
      { tid: first + 1, ...worth },
      ...(effect ? [{ tid: first + 2, desc: effect }] : []),
    ];
  }),
  { tid: PILL, hp: 20, p1: 7 },
  { tid: SHARED_PILL, hp: 1, atk: 1, atkmax: 1, p1: 1 },
];

/** The looks that goods show by their first digits. */
const RIDDEN = 210_004;

/**
 * Each bridle points back to its mount through utid, built with the same arguments as the
 * template's tid, so the two must change together.
 */
export const mountGoods: Row[] = stable.map(({ name, quality, model }, index) => ({
  tid: bridleOf(index + 1),
  name: `Bridle: ${name}`,
  icon: 'horseshoe',
  qua: quality,
  desc: 'Whoever holds it is followed.',
  utid: upgradeId(MasterType.MOUNT, index + 1, 1),
  p7: `${RIDDEN},${model}`,
}));

/** The chapters from which on the bridles are found. */
export const trail = stable.map(({ from }, index) => ({ part: index + 1, from }));
