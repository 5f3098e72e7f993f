import { ActivityPage, claimableFirst } from '#activities/ActivityPage';
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';

/** Rewards for the points of a war order. */
export class AdvanceRewardView extends ActivityPage {
  protected override bagsOf({ bagList }: FunnyVo): FunnyBagData[] {
    return claimableFirst(bagList);
  }
}
