/*
 * Builds the boss, attribute, prize and map tables of both dungeons from one list of lairs. The
 * tables hang together by computed ids: a boss names its map through mapOf and its attributes
 * through attributesOf, and its prizes are stored under its place. Because all of them run over
 * the same bosses array, adding a boss there extends every table at once. The server also uses
 * madeFor to set the strength of the foes.
 */
import { type MapData, type Row, reserveIds, sequence } from '#content/define';
import { arenaMap } from '#content/maps';
import { safePowerAt } from '#content/powers';
import { StaticData } from '#core/tables/StaticData';
import { darkCave, godSpirit, type SpiritRow } from './rules.ts';

interface Lair {
  row: SpiritRow;
  bosses: readonly (readonly [name: string, model: string])[];
  /** The first one is made for players of this chapter, the next ones for those so many further on. */
  from: number;
  /**
   * Counted in chapters, from one boss to the next.
   */
  step: number;
  con?: number;
  conval: number;
  /** What each victory brings, beside gold. */
  goods: readonly number[];
}

const { ENCHANT_STONE, EUQIP_EVO, TID_GOLD_ID, TID_GOODS_1, TID_GOODS_2 } = StaticData;

const REBIRTH = 4;

const lairs: readonly Lair[] = [
  {
    row: godSpirit,
    bosses: [
      ['White Breath', 'crane_2'],
      ['First Thunder', 'tiger_2'],
      ['Shell of Ages', 'turtle_4'],
      ['Dawn Without Night', 'boss_phoenix_2'],
      ['Unborn Cloud', 'boss_qilin_3'],
      ['Source of Rivers', 'boss_dragon_5'],
    ],
    from: 27,
    step: 15,
    con: REBIRTH,
    conval: 1,
    goods: [ENCHANT_STONE, EUQIP_EVO],
  },
  {
    row: darkCave,
    bosses: [
      ['Pale Cap', 'mushroom_3'],
      ['Weaver Below', 'spider_4'],
      ['Cold Whisper', 'ghost_3'],
      ['Coil of Roots', 'snake_3'],
      ['Standing Stone', 'golem_5'],
      ['Last Ember', 'boss_lion_5'],
    ],
    from: 10,
    step: 14,
    conval: 0,
    goods: [TID_GOODS_2, TID_GOODS_1],
  },
];

/**
 * Map type 915 and index 0 give map 915001, so the ids of the two dungeons can't collide while a
 * lair has fewer than 1000 bosses.
 */
const mapOf = ({ map }: SpiritRow, index: number) => map * 1000 + index + 1;

/** The chapter whose players just beat a boss. */
export function madeFor({ kind }: SpiritRow, index: number): number {
  // The third god spirit is made for chapter 27 + 15 * 2 = 57. A kind without a lair falls back to
  // the first one.
  const { from, step } = lairs.find(({ row }) => row.kind === kind) ?? lairs[0];
  return from + step * index;
}

/**
 * Holds the first attribute id for each kind. spiritBosses adds the index to it and spiritPowers
 * starts its sequence there, so both must go through the bosses in the same order.
 */
const attributesOf = Object.fromEntries(
  lairs.map(({ row }) => [row.kind, reserveIds('attrtemp', `team dungeon ${row.kind}`)]),
);

export const spiritBosses: Record<string, Row[]> = Object.fromEntries(
  lairs.map(({ row, bosses, con, conval }) => [
    row.table,
    sequence(row.map * 1000 + 101, bosses.length, (index) => ({
      name: bosses[index][0],
      res: bosses[index][1],
      icon: index + 1,
      mapid: mapOf(row, index),
      attrid: attributesOf[row.kind] + index,
      ...(con && { con }),
      conval,
    })),
  ]),
);

/**
 * The client reads p1 as the power that a boss asks for, so it comes from the same chapter as the
 * boss itself.
 */
export const spiritPowers: Row[] = lairs.flatMap(({ row, bosses }) =>
  sequence(attributesOf[row.kind], bosses.length, (index) => ({
    hp: 30_000 * (index + 1),
    p1: safePowerAt(madeFor(row, index)),
  })),
);

/**
 * Each key joins the preview id and the place counted from 1. The third god spirit (index 2)
 * brings 14 of the main good, 4 of the rare one and 5000 gold; whoever only helps gets 2 of the
 * main good and 2500 gold.
 */
export const spiritPrizes: Record<string, string> = Object.fromEntries(
  lairs.flatMap(({ row, bosses, goods: [main, rare] }) =>
    bosses.flatMap((_, index) => {
      const place = index + 1;
      const gold = 2000 + 1500 * index;
      return [
        [`${row.prizes}_${place}`, `${main},${8 + 3 * index}|${rare},${2 + index}|${TID_GOLD_ID},${gold}`],
        [`${row.helpPrizes}_${place}`, `${main},${1 + Math.floor(index / 2)}|${TID_GOLD_ID},${gold / 2}`],
      ];
    }),
  ),
);

export const spiritMaps: Record<number, MapData> = Object.fromEntries(
  lairs.flatMap(({ row, bosses }) =>
    bosses.map((_, index) => [mapOf(row, index), arenaMap(mapOf(row, index), row.map)]),
  ),
);
