/** The stall of the market that takes merit. */
export const MERIT_STALL = 'SectShopView';
