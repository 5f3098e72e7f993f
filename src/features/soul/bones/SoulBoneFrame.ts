import { TabFrame } from '#widgets/base/TabFrame';

/** The bones of the player's souls, the groups that they make up, and the forge where they come from. */
export class SoulBoneFrame extends TabFrame {}
