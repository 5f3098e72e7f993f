/*
 * Lists the packs that coupons pay for, in the order of claimableFirst instead of that of the
 * record's bag list.
 */
import { ActivityPage, claimableFirst, PageTime } from '#activities/ActivityPage';
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';

/** Packs for coupons. */
export class CashCouponView extends ActivityPage {
  protected override readonly time = PageTime.COUPON;

  protected override bagsOf({ bagList }: FunnyVo): FunnyBagData[] {
    return claimableFirst(bagList);
  }
}
