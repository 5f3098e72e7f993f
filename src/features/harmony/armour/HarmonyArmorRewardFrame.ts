import { TabFrame } from '#widgets/base/TabFrame';

/** The gifts that come with the suits of the armour. */
export class HarmonyArmorRewardFrame extends TabFrame {}
