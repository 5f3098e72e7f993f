import { TabFrame } from '#widgets/base/TabFrame';

/** A pack that pays as the player's power grows. */
export class FightPurchaseFrame extends TabFrame {}
