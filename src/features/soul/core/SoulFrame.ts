import { TabFrame } from '#widgets/base/TabFrame';

/** The player's souls, and all that goes with them. Its pages are tabs of the features that they belong to. */
export class SoulFrame extends TabFrame {}
