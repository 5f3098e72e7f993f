import { type MapData, type Row, reserveIds, sequence } from '#content/define';
import { arenaMap } from '#content/maps';
import { safePowerAt } from '#content/powers';
import { StaticData } from '#core/tables/StaticData';
import { FLOOR_BOX, SWORD_MAP } from './scene.ts';

export const FLOORS = 30;
const BIG = [5, 10, 15, 20, 30];
/** The chapter before the first floor, and the chapters from one floor to the next. */
const OPENS = 20;
const STEP = 4;

/** Who guards the floors, in turn; every fifth one is a master. */
const GUARDS: readonly (readonly [name: string, model: string])[] = [
  ['Rust Ghost', 'ghost_4'],
  ['Edge Fox', 'fox_3'],
  ['Hilt Golem', 'golem_2'],
  ['Sheath Snake', 'snake_3'],
  ['Nine-Blade Demon', 'demon_2'],
];

const FIRST = SWORD_MAP * 1000 + 101;
const mapOf = (index: number) => SWORD_MAP * 1000 + 1 + (index % GUARDS.length);

/** Each floor is made for players of a later chapter. */
export const madeFor = (floor: number): number => OPENS + STEP * floor;

/** The floors that are made for players up to a chapter. */
export const floorsBy = (chapter: number): number => Math.max(0, Math.floor((chapter - OPENS) / STEP));

const attributes = reserveIds('attrtemp', 'sword tower');

export const swordBosses: Row[] = sequence(FIRST, FLOORS, (index) => {
  const [name, res] = GUARDS[index % GUARDS.length];
  return { name, res, mapid: mapOf(index), attrid: attributes + index };
});

export const swordPowers: Row[] = sequence(attributes, FLOORS, (index) => ({
  hp: 30_000 + 3000 * index,
  p1: safePowerAt(madeFor(index + 1)),
}));

const { ENCHANT_STONE, TID_GOLD_ID, EUQIP_EVO, TID_GOODS_2 } = StaticData;

export const swordBoxes: Record<string, string> = {
  ...Object.fromEntries(
    Array.from({ length: FLOORS }, (_, index) => [
      `${FLOOR_BOX}_${FIRST + index}`,
      `${ENCHANT_STONE},${2 + Math.floor(index / 5)}|${TID_GOLD_ID},${2000 + 300 * index}`,
    ]),
  ),
  ...Object.fromEntries(
    BIG.map((floor) => [`${SWORD_MAP}_${floor}`, `${EUQIP_EVO},${floor}|${TID_GOODS_2},${2 * floor}`]),
  ),
};

export const swordMaps: Record<number, MapData> = Object.fromEntries(
  GUARDS.map((_, index) => [mapOf(index), arenaMap(mapOf(index), SWORD_MAP)]),
);
