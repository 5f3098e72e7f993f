import type { MapData, Row } from '#content/define';
import { arenaMap } from '#content/maps';
import { StaticData } from '#core/tables/StaticData';
import { SceneType } from '#scene/SceneType';
import { CLAW, COIN } from '../core/goods.ts';
import { FIRST_MAP } from './scene.ts';

const {
  ENCHANT_STONE,
  EUQIP_EVO,
  FENG_HUANG_HUO,
  IMM_41,
  TID_GOLD_ID: GOLD,
  TID_JADE_ID: JADE,
  TID_STAR_1,
} = StaticData;

/** The beasts in the order of their seasons, each on a map of its own. */
const BEASTS = [
  { name: 'Thunder Tiger', res: 'boss_tiger_2', landscape: 6 },
  { name: 'Noon Phoenix', res: 'boss_phoenix_2', landscape: 3 },
  { name: 'River Qilin', res: 'boss_qilin_3', landscape: 5 },
  { name: 'Longnight Dragon', res: 'boss_dragon_5', landscape: 4 },
];

export const beasts: Row[] = BEASTS.map(({ name, res }, index) => ({
  tid: 670_001 + index,
  name,
  res,
  mapid: FIRST_MAP + index,
  atkCo: 3,
}));

export const beastMaps: Record<number, MapData> = Object.fromEntries(
  BEASTS.map(({ landscape }, index) => [
    FIRST_MAP + index,
    arenaMap(FIRST_MAP + index, SceneType.SEASON_BOSS, landscape),
  ]),
);

/** By the keys of their previews: for all who fight, for damage, and for the places of a fight. */
export const beastPrizes: Record<string, string> = {
  '1208_1': `${COIN},25|${CLAW},2|${GOLD},10000`,
  '1209_1': `${COIN},5|${GOLD},5000`,
  '1209_2': `${COIN},10|${ENCHANT_STONE},2`,
  '1209_3': `${COIN},15|${CLAW},1`,
  '1209_4': `${COIN},20|${JADE},30`,
  '1209_5': `${COIN},30|${EUQIP_EVO},1`,
  '1210_1': `${CLAW},5|${TID_STAR_1},1`,
  '1210_2': `${CLAW},4|${EUQIP_EVO},1`,
  '1210_3': `${CLAW},3|${ENCHANT_STONE},2`,
  '1210_4': `${CLAW},2|${IMM_41},3`,
  '1210_11': `${CLAW},1|${IMM_41},2`,
  '1210_21': `${IMM_41},2`,
};

/** What claws are given for. */
export const TRADES: readonly [goods: string, cost: string, times: number][] = [
  [`${TID_STAR_1},1`, `${CLAW},2|${COIN},5`, 5],
  [`${EUQIP_EVO},3`, `${CLAW},8`, 10],
  [`${FENG_HUANG_HUO},2`, `${CLAW},6`, 10],
  [`${ENCHANT_STONE},8`, `${CLAW},4`, 20],
  [`${COIN},20`, `${CLAW},3`, 30],
];
