/*
 * Holds the sample data of the copy: its template, prizes and opponents.
 */
import { StaticData } from '#core/tables/StaticData';
import { DOUBLED, TEAM_COPY, TEAM_COPY_MAP } from './scene.ts';

/**
 * 917 * 1000 + 1 gives 917001; the template's own tid below is 917101.
 */
export const teamMap = TEAM_COPY_MAP * 1000 + 1;

const CHAPTER = 13;

export const teamCopy = {
  tid: TEAM_COPY_MAP * 1000 + 101,
  name: 'Storm Pass',
  type: TEAM_COPY,
  mapid: teamMap,
  con: CHAPTER,
  conval: StaticData.TEAMCOPY_CH,
};

/**
 * The prizes are written as id,count pairs split by bars. They stand for three waves: prizesAt
 * doubles them at wave 4, making 2400 of the 1200 gold.
 */
const { TID_GOLD_ID, TID_GOODS_1, ENCHANT_STONE } = StaticData;

/** For every three waves. */
export const teamPrizes = `${TID_GOLD_ID},1200|${TID_GOODS_1},1|${ENCHANT_STONE},1|${DOUBLED},1`;

/** Who comes, wave by wave in turn. */
export const waves: readonly (readonly [name: string, model: string])[] = [
  ['Rain Runner', 'fox_3'],
  ['Thunder Hide', 'boar_4'],
  ['Hail Wing', 'crane_2'],
  ['Gale Stripe', 'tiger_2'],
  ['Flood Shell', 'turtle_4'],
  ['Eye of the Storm', 'boss_dragon_5'],
];
