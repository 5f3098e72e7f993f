import type { RankVO } from '#core/ranks/records';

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
