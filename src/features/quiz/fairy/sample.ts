/*
 * Builds the sample content of the encounters from the ids in the rules: goods by chapter,
 * pictures, the map of the fight and the number of chapters. Goods are written as text, with a
 * comma between id and amount and a bar between entries.
 */
import { arenaMap } from '#content/maps';
import { ConfigConst } from '#core/tables/ConfigConst';
import { StaticData } from '#core/tables/StaticData';
import { ASK_MAP, ENCOUNTERS, Preview } from './rules.ts';

const {
  TID_GOLD_ID: COINS,
  TID_EXP_ID: LEARNT,
  ENCHANT_STONE,
  EUQIP_EVO,
  IMM_41,
  FENG_HUANG_HUO,
} = StaticData;
/**
 * The server's limit, too: its chapter stops here, and orders or claims beyond it find nothing.
 */
export const CHAPTERS = 6;

/** What is found on the way in a chapter, each at its encounters. */
const finds = (chapter: number) =>
  [
    [COINS, 3000 * chapter],
    [LEARNT, 4000 * chapter],
    [ENCHANT_STONE, 1 + chapter],
    [EUQIP_EVO, 1],
    [IMM_41, 1 + Math.trunc(chapter / 2)],
  ] as const;

/**
 * Pairs [1, 20] and [3, 40] become "1,20|3,40".
 */
const listOf = (goods: readonly (readonly [number, number])[]) => goods.map((one) => one.join()).join('|');

/**
 * Keys join the kind of preview and the chapter, as in "654_3" for the award of chapter 3.
 */
export const fairyGoods: Record<string, string> = Object.fromEntries(
  Array.from({ length: CHAPTERS }, (_, index) => index + 1).flatMap((chapter) => [
    [`${Preview.CHAPTER}_${chapter}`, listOf(finds(chapter))],
    [
      `${Preview.AWARD}_${chapter}`,
      `${FENG_HUANG_HUO},${chapter}|${EUQIP_EVO},${2 * chapter}|${COINS},${10_000 * chapter}`,
    ],
    [
      `${Preview.ENVOY}_${chapter}`,
      `${StaticData.TID_JADE_ID},${60 * chapter}|${IMM_41},${5 * chapter}|${ENCHANT_STONE},${10 * chapter}`,
    ],
  ]),
);

/**
 * By the first digit of the encounter; a new kind of encounter needs a ground here.
 */
const GROUNDS: Record<number, string> = {
  1: 'lotus-dawn-willow',
  2: 'canyon-dusk-rock',
  5: 'peach-noon-bush',
};

/**
 * Has to equal the KIND in the rules, which splits the same ids.
 */
const KIND = 10_000;
/**
 * 20003 gives ground 2 and number 3: "scene/canyon-dusk-rock-met3.jpg".
 */
const landOf = (id: number) => `scene/${GROUNDS[Math.trunc(id / KIND)]}-met${id % KIND}.jpg`;

/**
 * Both sizes of a background use the same picture. Envoys are numbered by chapter from 1, hence
 * the index plus one.
 */
export const fairyPictures: Record<string, string> = {
  ...Object.fromEntries(
    Object.keys(ENCOUNTERS).flatMap((id) => [
      [`icons/fairychapbg/${id}.png`, landOf(Number(id))],
      [`icons/fairybigchapbg/${id}.png`, landOf(Number(id))],
    ]),
  ),
  ...Object.fromEntries(
    ['toll', 'oars', 'lin', 'rain', 'star', 'morning'].map((elder, index) => [
      `icons/askfairyenvoy/${index + 1}.png`,
      `portrait/elder_${elder}.png`,
    ]),
  ),
};

export const fairyMap = arenaMap(StaticData.ASK_TYPE_2_MAPID, ASK_MAP);
export const fairyConfig = { [ConfigConst.ASKED_TOTAL_CHAPTER]: CHAPTERS };
