import { ActivityPage, claimableFirst, PageTime } from '#activities/ActivityPage';
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';

/** Every day on which somebody comes, the smith puts something aside for him. */
export class ComposeSignFunnyView extends ActivityPage {
  protected override readonly time = PageTime.COUPON;

  protected override bagsOf({ bagList }: FunnyVo): FunnyBagData[] {
    return claimableFirst(bagList);
  }
}
