import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { getTitleBySeasonTaskType } from './tasks.ts';

/** A level of a war order: what everybody gets (`n`), and what the paid track adds (`s`). */
export interface WarLevel {
  n?: FunnyBagData;
  s?: FunnyBagData;
}

/** The levels of a war order by the points that they need, rising. */
function getSeasonWarReward(season: number): Record<number, WarLevel> {
  const levels: Record<number, WarLevel> = {};
  for (const bag of App.season.warVo(season)?.bagList ?? []) {
    const { value = 0, p1 = 0, p2 = 0 } = bag.conditionList[0] ?? {};
    // The box that is the pattern of the others, or that sells the paid track, is no level.
    if (value > 0 || !bag.sort) continue;
    levels[p2] ??= {};
    levels[p2][p1 ? 's' : 'n'] = bag;
  }
  return levels;
}

/** What `App.funny` knows of seasons. */
export const seasonRecords = {
  /** Bits of the rewards for damage to the boss that were claimed. */
  seasonStage: 0,

  getCurrSeasnFunnyByType: (type: number, season: number): FunnyVo | undefined =>
    App.funny.seasonAllFunnyList.find((record) => record.type === type && Number(record.p1) === season),

  /** Whether the paid track of a season is open to the player. */
  seasonIsActive: (season: number): boolean => Number(App.season.warVo(season)?.actData.p2) === 1,

  getSeasonWarReward,
  seasonWarGrade: (season: number): number[] => Object.keys(getSeasonWarReward(season)).map(Number),
  getTitleBySeasonTaskType,
};

/**
 * The record of a type that screens show. While one season gives way to the next, both may be there: then it is the one
 * that ends later.
 */
export function recordOf(type: number): FunnyVo | undefined {
  const records = recordsOf(type);
  return records[1] ?? records[0];
}

/** All records of a type, the one that ends first in front. */
export const recordsOf = (type: number): FunnyVo[] =>
  App.funny.seasonAllFunnyList
    .filter((record) => record.type === type)
    .sort(App.funny.compareSeasonDataByEndtime);
