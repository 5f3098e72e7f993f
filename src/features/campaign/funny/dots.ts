import type { FunnyBagData } from '#activities/FunnyBagData';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { heldCount } from '#core/goods/held';
import { Play } from '../state/records/funnyCopy.ts';
import { isReached } from './activities.ts';
import { tries } from './copy.ts';
import { drawsLeft, layerAt, lottery } from './rules.ts';

export const isFightDue = (): boolean => !!App.funny.funnyCopy?.isExist && tries.left() > 0;

/** What lies on the player's layer of the lottery. */
export function layerBags(): FunnyBagData[] {
  const { funnyCopyLuck } = App.funny;
  const layer = Math.min(Number(funnyCopyLuck?.p2) || 1, Number(funnyCopyLuck?.p1) || 1);
  return funnyCopyLuck?.bagList.filter((bag) => layerAt(bag) === layer) ?? [];
}

export function isDrawDue(): boolean {
  const { tid, cost } = lottery();
  return !!App.funny.funnyCopyLuck?.isExist && heldCount(tid) >= cost && drawsLeft(layerBags()) > 0;
}

/** A reward for speed waits: 0 for those who play alone, 1 for teams. Taken ones stand last, and end the search. */
export function isRewardDue(mode: 0 | 1): boolean {
  const other = mode === 0 ? Play.TEAM : Play.SOLO;
  for (const bag of App.funny.funnyCopy?.bagList ?? []) {
    if (bag.conditionList[0]?.value === other) continue;
    if (bag.status === BagStatus.DONE) return false;
    if (isReached(bag)) return true;
  }
  return false;
}
