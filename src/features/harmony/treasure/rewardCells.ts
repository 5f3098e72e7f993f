import { goodsList } from '#core/data/goodsList';
import { ArrayCollection, type List } from '#engine';
import type { TreasureReward } from './HmDTreasureItem.ts';
import { canTake, isOpen, isTaken, type Tier, type TreasureRecord, tierAt } from './tiers.ts';

/** Fills a list for each line of a tier. What the next great one brings was never taken. */
export function showRewards(
  lists: readonly List[],
  tier: Tier,
  record: TreasureRecord,
  isAhead = false,
): void {
  for (const [line, list] of lists.entries()) {
    const rewards = goodsList(tierAt(tier.tier, line).goods).map(
      (info): TreasureReward => ({
        info,
        status: !isAhead && isTaken(tier, line, record) ? 1 : 0,
        isClick: isOpen(line, record),
        isCan: canTake(tier, line, record),
        p1: tier.threshold,
        p2: line,
      }),
    );
    list.dataProvider = new ArrayCollection(rewards);
  }
}
