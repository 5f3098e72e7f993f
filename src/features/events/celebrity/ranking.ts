import type { RankKey, RankVO } from '#core/ranks/records';
import { RankType } from '#core/tables/RankType';
import { StringConst } from '#core/tables/StringConst';

/** The ranking of a celebrity event: each has its own. */
export const rankKeyOf = (activity: number): RankKey =>
  `${RankType.CELEBRITY_RANK}${StringConst.STR_}${activity}`;

/** The first three stand by themselves. */
export const FIRST = 3;
export const ON_A_PAGE = 6;

/** A place, and who holds it. */
export interface FamePlace {
  place: number;
  player?: RankVO;
}

/** The places from one on. Somebody who has left has left theirs vacant. */
export function placesFrom(first: number, count: number, list: readonly RankVO[]): FamePlace[] {
  return Array.from({ length: count }, (_, index) => {
    const place = first + index;
    return { place, player: list.find(({ rank }) => rank === place) };
  });
}
