import { TabFrame } from '#widgets/base/TabFrame';

/** Gifts for recharging, and packs for jade. */
export class RechargeGiftFrame extends TabFrame {}
