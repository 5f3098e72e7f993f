import { type MapData, type Row, reserveIds, sequence } from '#content/define';
import { arenaMap } from '#content/maps';
import { safePowerAt } from '#content/powers';
import { StaticData } from '#core/tables/StaticData';
import { bridleOf } from '../../character/mounts/sample.ts';
import { BOX, MOUNTS, TOWER_MAP } from './rules.ts';

const FLOORS = 145;
/** Every fifth floor has somebody greater, who leaves more. */
const GREAT = 5;
/** Each floor is made for players who are two chapters further on. */
const STEP = 2;
export const madeFor = (floor: number): number => StaticData.DEMON_SUP_TOWER_CH + STEP * (floor - 1);

const common = [
  ['Ash Ghost', 'ghost_4'],
  ['Chain Wolf', 'wolf_3'],
  ['Rust Spider', 'spider_6'],
  ['Bell Golem', 'golem_3'],
] as const;
const great = [
  ['Gate Demon', 'boss_demon_6'],
  ['Well Serpent', 'boss_snake_3'],
  ['Roof Phoenix', 'boss_phoenix_4'],
  ['Cellar Dragon', 'boss_dragon_6'],
] as const;

const { TID_GOLD_ID: COINS, ENCHANT_STONE, EUQIP_EVO, IMM_41, FENG_HUANG_HUO } = StaticData;

/** What lies on some floors beside the usual: the bridle of a mount. */
const bridles: Record<string, string> = Object.fromEntries(
  Object.entries({ 15: 4, 40: 5, 75: 7, 105: 8, 135: 10 }).map(([floor, mount]) => [
    floor,
    `${bridleOf(mount)},1|${FENG_HUANG_HUO},1`,
  ]),
);

const spoils = (floor: number): string => {
  const usual =
    floor % GREAT
      ? `${COINS},${800 + 80 * floor}|${ENCHANT_STONE},1`
      : `${EUQIP_EVO},1|${COINS},${1500 + 100 * floor}|${ENCHANT_STONE},3`;
  const bridle = bridles[floor];
  return bridle ? `${bridle}|${usual}` : usual;
};

const FIRST = 57_001;
const FIRST_MAP = 57_010;
/** Floors look like those so many below them. */
const LANDS = 9;
const attributes = reserveIds('attrtemp', 'demon tower');

export const towerFloors: Row[] = sequence(FIRST, FLOORS, (index) => {
  const floor = index + 1;
  const hosts = floor % GREAT ? common : great;
  const [name, res] = hosts[(floor % GREAT ? floor : floor / GREAT) % hosts.length];
  return {
    name,
    res,
    grade: floor,
    attrid: attributes + index,
    reward: spoils(floor),
    mapid: FIRST_MAP + (index % LANDS),
  };
});

export const towerPowers: Row[] = sequence(attributes, FLOORS, (index) => ({
  hp: 15_000 + 3000 * index,
  p1: safePowerAt(madeFor(index + 1)),
}));

export const towerMaps: Record<number, MapData> = Object.fromEntries(
  Array.from({ length: LANDS }, (_, index) => [
    FIRST_MAP + index,
    arenaMap(FIRST_MAP + index, TOWER_MAP, 1 + 2 * index),
  ]),
);

/** The floors of the boxes, and for how many of those who pass first each was meant. */
const stages = [
  [3, 5000],
  [10, 1000],
  [20, 800],
  [30, 600],
  [50, 400],
  [80, 200],
  [110, 100],
  [140, 50],
] as const;
export const boxGoods = (index: number): string =>
  `${IMM_41},${1 + index}|${EUQIP_EVO},${1 + index}|${COINS},${2000 * (index + 1) ** 2}`;

export const towerPreviews: Record<string, string> = {
  ...Object.fromEntries(stages.map((_, index) => [`${BOX}_${index + 1}`, boxGoods(index)])),
  ...Object.fromEntries(Object.entries(bridles).map(([floor, goods]) => [`${MOUNTS}_${floor}`, goods])),
};

export const towerConfig = {
  YAOSHOUTA_REAP: 10,
  TOWER_REAP: [15, 1],
  ZHENYAOTA_MOUNT: Object.keys(bridles).map(Number),
  ZHENYAOTA_STAGE_REWARD: stages.map(([floor]) => floor),
  // Nobody who comes there is too late for his box.
  ZHENYAOTA_RANK_NUM: stages.map(([floor, first]) => [floor, first, 0.9 * first, first / 5]),
};
