import { ActivityPage } from '#activities/ActivityPage';

/** Coupons for bosses: all for the same, ever more of it. */
export class CouponGoalsView extends ActivityPage {}
