import { ActivityPage, claimableFirst } from './ActivityPage.ts';
import type { FunnyBagData } from './FunnyBagData.ts';
import type { FunnyVo } from './FunnyVo.ts';

/** The page of any activity that has nothing but its bags: goals, packs, exchanges. */
export class FunnyBagView extends ActivityPage {
  protected override bagsOf({ bagList }: FunnyVo): FunnyBagData[] {
    return claimableFirst(bagList);
  }
}
