/*
 * Builds templates, spoils and maps from one list of copies. A copy's place in the list fixes its
 * id and its map, and its type fixes the key of its spoils, so the three tables refer to one
 * another through mapOf and previewOf. Moving an entry therefore gives it another map.
 */
import { type MapData, type Row, sequence } from '#content/define';
import { arenaMap } from '#content/maps';
import { StaticData } from '#core/tables/StaticData';
import { GEAR, REALM, REBIRTH, SOUL } from './rules.ts';
import { MATERIAL_MAP } from './scene.ts';

interface Copy {
  name: string;
  /**
   * Also selects the steps of experience and the list of power in the rules, so it must be unique
   * here.
   */
  type: number;
  con: number;
  conval: number;
  /** Who guards it. */
  guard: string;
  /**
   * Pairs of goods id and count, with a bar between them, for a victory at level 1 without a
   * bonus.
   */
  goods: string;
}

const { TID_GOLD_ID, TID_GOODS_1, TID_GOODS_2, IMM_41, TIPS_GOODS_302501601 } = StaticData;

/** The first ones open with the realms, the others with the rebirths. */
const copies: Copy[] = [
  {
    name: 'Whetstone Cave',
    type: 11,
    con: REALM,
    conval: 1,
    guard: 'golem_2',
    goods: `${TID_GOODS_2},12|${TID_GOLD_ID},1500`,
  },
  {
    name: 'Library of Dust',
    type: 7,
    con: REALM,
    conval: 2,
    guard: 'ghost_3',
    goods: `${TID_GOODS_1},8|${TID_GOLD_ID},1500`,
  },
  {
    name: 'Herb Valley',
    type: 13,
    con: REALM,
    conval: 4,
    guard: 'boar_2',
    goods: `${TIPS_GOODS_302501601},6|${TID_GOLD_ID},2000`,
  },
  {
    name: 'Soul Lake',
    type: SOUL,
    con: REBIRTH,
    conval: 1,
    guard: 'turtle_4',
    goods: `${IMM_41},3|${TID_GOLD_ID},4000`,
  },
  {
    name: 'War Barrow',
    type: GEAR,
    con: REBIRTH,
    conval: 4,
    guard: 'demon_2',
    goods: `${StaticData.TID_GOODS_302801601},4|${TID_GOLD_ID},6000`,
  },
];

const FIRST = 5301;
/**
 * The first copy gets map 53010, the fifth 53050.
 */
const mapOf = (index: number) => (FIRST + index) * 10;
const previewOf = (type: number) => `401_${type}`;

/**
 * The two tries in atkCo are what a player has before anything is used, bought or shared.
 */
export const materialCopies: Row[] = sequence(FIRST, copies.length, (index) => {
  const { name, type, con, conval, guard } = copies[index];
  return { name, type, con, conval, res: guard, mapid: mapOf(index), pre: previewOf(type), atkCo: 2 };
});

/**
 * Keyed like pre in the templates, which is how spoilsOf finds the goods.
 */
export const materialSpoils = Object.fromEntries(copies.map(({ type, goods }) => [previewOf(type), goods]));

export const materialMaps: Record<number, MapData> = Object.fromEntries(
  copies.map((_, index) => [mapOf(index), arenaMap(mapOf(index), MATERIAL_MAP)]),
);
