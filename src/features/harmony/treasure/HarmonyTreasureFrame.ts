import { TabFrame } from '#widgets/base/TabFrame';

/** The music of harmony: its draw, and the treasure that draws lead to. */
export class HarmonyTreasureFrame extends TabFrame {}
