import { ActivityFrame } from '#activities/ActivityFrame';
import type { FunnyVo } from '#activities/FunnyVo';
import { couponExchange, couponGoals, couponPacks } from './activities.ts';

/** Coupons: where they come from, and what they bring. */
export class CashCouponFrame extends ActivityFrame {
  protected override readonly activities = [couponPacks, couponExchange, couponGoals];

  protected override get shown(): FunnyVo[] {
    return super.shown.sort((a, b) => a.sort - b.sort);
  }
}
