import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';

// The treasures of the stars lie on levels. Each has some that come on the way, and a big one at its end.

type Shop = Pick<FunnyVo, 'bagList' | 'p1' | 'p2'> & { isExist?: boolean };

const levelOf = ({ conditionList }: FunnyBagData) => Number(conditionList[0]?.value) || 0;
export const isBig = ({ conditionList }: FunnyBagData): boolean => !!conditionList[0]?.p1;
const isDone = ({ status }: FunnyBagData) => status === BagStatus.DONE;

export const currentLevel = ({ p2 }: Shop): number => Math.trunc(Number(p2)) || 1;
export const topLevel = ({ p1 }: Shop): number => Number(p1) || 1;

export const bagsOfLevel = (shop: Shop | null | undefined, level: number): FunnyBagData[] =>
  shop?.isExist ? shop.bagList.filter((bag) => levelOf(bag) === level) : [];

/** The player has the big treasure of a level behind him. That of the top level stays in sight. */
export function isPassed(shop: Shop, level: number): boolean {
  const now = currentLevel(shop);
  if (level !== now) return now > level;
  return now < topLevel(shop) && bagsOfLevel(shop, level).every(isDone);
}

/** Everything else on the level was taken. */
export const getAllGetNotBig = (bags: readonly FunnyBagData[]): boolean =>
  bags.filter((bag) => !isBig(bag)).every(isDone);
