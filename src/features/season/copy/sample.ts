/*
 * Generates the tables of the climb: a boss, its attributes and its prizes for each of 100 levels,
 * and the one map they share. Everything is computed from the level's number, and copyBosses and
 * copyPowers meet through the ids reserved in attributes.
 */
import { type MapData, type Row, reserveIds, sequence } from '#content/define';
import { arenaMap } from '#content/maps';
import { safePowerAt } from '#content/powers';
import { StaticData } from '#core/tables/StaticData';
import { SceneType } from '#scene/SceneType';
import { COIN } from '../core/goods.ts';

const {
  ENCHANT_STONE,
  EUQIP_EVO,
  FENG_HUANG_HUO,
  IMM_41,
  TID_GOLD_ID: GOLD,
  TID_JADE_ID: JADE,
  TID_STAR_1,
} = StaticData;

/** Levels of a chapter, and chapters. */
const CHAPTER = 20;
/**
 * MASTERS and great hold one entry per chapter, so another chapter needs an addition to both.
 */
const CHAPTERS = 5;
export const LEVELS = CHAPTER * CHAPTERS;
/** Every so many levels somebody special waits. */
const SPECIAL = 5;

/** The chapter of the game whose players a level is made for. */
export const madeFor = (level: number) => 12 + 2 * level;
/** The last level that players of a chapter have no trouble with. */
export const levelFor = (chapter: number) => Math.min(Math.max(Math.floor((chapter - 22) / 2), 0), LEVELS);

const GUARDS: readonly [name: string, res: string][] = [
  ['Drizzle Fox', 'fox_3'],
  ['Gust Crane', 'crane_2'],
  ['Hail Boar', 'boar_4'],
  ['Haze Snake', 'snake_3'],
];
/** At the end of each chapter: the weather itself. */
const MASTERS: readonly [name: string, res: string][] = [
  ['Mother of Mist', 'boss_phoenix_2'],
  ['Old Rain', 'turtle_2'],
  ['Lord of Hail', 'golem_5'],
  ['Hurricane', 'boss_qilin_3'],
  ['The Clear Sky', 'boss_dragon_5'],
];
const HERALD: [name: string, res: string] = ['Lightning Herald', 'tiger_2'];

const COPY_MAP = 66_001;
const FIRST = 660_000;
/**
 * Row i belongs to level i + 1 in both tables; copyBosses and copyPowers must keep counting from
 * here in the same order.
 */
const attributes = reserveIds('attrtemp', 'season climb');

function guardOf(level: number): readonly [name: string, res: string] {
  // Has to come before the herald, as each multiple of 20 is also one of 5. Level 40 gets
  // MASTERS[1], Old Rain; level 25 the herald; level 7 GUARDS[3], the Haze Snake.
  if (level % CHAPTER === 0) return MASTERS[level / CHAPTER - 1];
  return level % SPECIAL === 0 ? HERALD : GUARDS[level % GUARDS.length];
}

export const copyBosses: Row[] = Array.from({ length: LEVELS }, (_, index) => {
  const [name, res] = guardOf(index + 1);
  return {
    tid: FIRST + index + 1,
    sonType: 0,
    grade: index + 1,
    mapid: COPY_MAP,
    name,
    res,
    attrid: attributes + index,
  };
});

/**
 * Level 1 is made for chapter 14 and has 20,000 + 1500 * 14 = 41,000 life; level 100, for chapter
 * 212, has 338,000.
 */
export const copyPowers: Row[] = sequence(attributes, LEVELS, (index) => {
  const chapter = madeFor(index + 1);
  return { hp: 20_000 + 1500 * chapter, p1: safePowerAt(chapter) };
});

const usual = [`${ENCHANT_STONE},2`, `${GOLD},8000`, `${IMM_41},1`, `${JADE},10`];
const great = [
  `${TID_STAR_1},1`,
  `${EUQIP_EVO},6`,
  `${FENG_HUANG_HUO},6`,
  `${TID_STAR_1},2`,
  `${TID_STAR_1},4`,
];

/**
 * The keys must stay as levelPrize in rules.ts builds them, since view and server look prizes up
 * that way. Level 6 brings usual[2] and 8 coins, level 5 one EUQIP_EVO and 20, level 20 great[0]
 * and 20.
 */
export const copyPrizes: Record<string, string> = Object.fromEntries(
  copyBosses.map((_, index) => {
    const level = index + 1;
    const more =
      level % CHAPTER === 0
        ? great[level / CHAPTER - 1]
        : level % SPECIAL
          ? usual[level % 4]
          : `${EUQIP_EVO},1`;
    return [`1206_${level}`, `${more}|${COIN},${level % SPECIAL ? 8 : 20}`];
  }),
);

export const copyMaps: Record<number, MapData> = { [COPY_MAP]: arenaMap(COPY_MAP, SceneType.SEASON_COPY, 9) };
