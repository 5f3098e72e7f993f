/** What coupons are, and from which chapter on players hear of them. */
export const COUPON = 310_701_601;
export const COUPONS_CHAPTER = 10;
