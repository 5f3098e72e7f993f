/*
 * Builds the sample tables of the furnace: its ten grades with one attribute row, the recipes for
 * putting things together or taking them apart, and the ways to get what comes out. Short tuples
 * are expanded into rows. In both directions nmat is the larger thing and mat1 with ct1 the
 * smaller ones, spent when composing and given back when resolving. Row ids follow from positions
 * in the arrays, so an entry put in the middle shifts the ids behind it.
 */
import { grades, type Row, reserveIds } from '#content/define';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import type { Output, Way } from '#widgets/dialogs/outputs';
import { gear } from '../../character/goods/sample/gear.ts';
import { MERGED } from '../gems/gems.ts';
import { gemId } from '../gems/sample.ts';

const attribute = reserveIds('attrtemp', 'furnace');

const NAMES = [
  'Clay Furnace',
  'Stone Furnace',
  'Copper Furnace',
  'Bronze Furnace',
  'Iron Furnace',
  'Silver Furnace',
  'Jade Furnace',
  'Golden Furnace',
  'Dragon Furnace',
  'Furnace of Heaven',
];

/**
 * Grades count from 1, hence the index of grade - 1. Quality climbs two steps in three grades: 1,
 * 2, 2, 3, 4, 4, 5, 6, 6, 7.
 */
export const furnaceTemplates: Row[] = grades(MasterType.SMELTING_FURNACE, 1, NAMES.length, (grade) => ({
  name: NAMES[grade - 1],
  qua: Math.min(Math.ceil(grade / 1.5), 7),
  attrid: attribute,
}));

/** Of each grade. */
export const furnaceAttributeRows: Row[] = [{ tid: attribute, atk: 14, atkmax: 16, hp: 140, p1: 110 }];

const [COMPOSE, RESOLVE] = [1, 2];
/** The tabs of both screens. */
const [MATERIALS, GEMS, OTHERS] = [1, 2, 3];
/**
 * Stands in p1 of the resolving rows, where composing rows have one of the three tabs.
 */
const [EQUIPMENT, GOODS] = [1, 2];

const { LANG_HUN, HU_HUN, LONG_HUN, ZHU_STORE, JI_STORE, JUE_STORE, TID_GOD_FRAGMENT } = StaticData;

type Recipe = readonly [tab: number, product: number, material: number, count: number, gold: number];

/**
 * The gems add 5 × 4 = 20 recipes to the four above them, the last of which turn grade 5 into
 * grade 6.
 */
const made: readonly Recipe[] = [
  [MATERIALS, HU_HUN, LANG_HUN, 4, 5_000],
  [MATERIALS, LONG_HUN, HU_HUN, 4, 20_000],
  [OTHERS, JI_STORE, ZHU_STORE, 5, 2_000],
  [OTHERS, JUE_STORE, JI_STORE, 6, 10_000],
  ...[1, 2, 3, 4, 5].flatMap((grade) =>
    [1, 2, 3, 4].map((kind): Recipe => [GEMS, gemId(kind, grade + 1), gemId(kind, grade), MERGED, 0]),
  ),
];

const FIRST_RECIPE = 1000;
const FIRST_RESOLVE = 2000;

/**
 * Ids run from 1000 to 1023. A gold of 0 spreads to nothing, so the rows for gems have no gold
 * field.
 */
const composing: Row[] = made.map(([p1, nmat, mat1, ct1, gold], index) => ({
  tid: FIRST_RECIPE + index,
  sort: index + 1,
  mtype: COMPOSE,
  p1,
  nmat,
  nct: 1,
  mat1,
  ct1,
  ...(gold && { gold }),
}));

/** Gear of the reborn is no good for the furnace, but holds what gods are made of. */
const takingApart: Row[] = gear
  .filter(({ step }) => Number(step) > 0)
  .map(({ tid, qua }, index) => ({
    tid: FIRST_RESOLVE + index,
    sort: index + 1,
    mtype: RESOLVE,
    p1: EQUIPMENT,
    nmat: tid,
    nct: 1,
    mat1: TID_GOD_FRAGMENT,
    ct1: Number(qua) - 5,
  }));

/**
 * Gives back one less than composing costs: 4 LANG_HUN make a HU_HUN, which yields 3 again. The
 * ids 1900 to 1903 stay below those of the gear, which grow upwards from 2000.
 */
const apart = [
  [HU_HUN, LANG_HUN, 3],
  [LONG_HUN, HU_HUN, 3],
  [JI_STORE, ZHU_STORE, 4],
  [JUE_STORE, JI_STORE, 5],
].map(([nmat, mat1, ct1], index) => ({
  tid: FIRST_RESOLVE - 100 + index,
  sort: index + 1,
  mtype: RESOLVE,
  p1: GOODS,
  nmat,
  nct: 1,
  mat1,
  ct1,
}));

export const recipes: Row[] = [...composing, ...takingApart, ...apart];

const apartWay: Way = { name: 'Taking gear apart', frame: UIConst.SMELTING, tab: 1 };
const compoundWay: Way = { name: 'Put together at the furnace', frame: UIConst.SMELTING, tab: 2 };

/** Where the materials of the forge come from. */
export const forgeOutputs: Record<number, Output> = {
  ...Object.fromEntries([HU_HUN, LONG_HUN, JI_STORE, JUE_STORE].map((tid) => [tid, { way: [compoundWay] }])),
  [TID_GOD_FRAGMENT]: { way: [apartWay] },
};
