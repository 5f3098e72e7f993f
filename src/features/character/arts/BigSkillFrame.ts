import { TabFrame } from '#widgets/base/TabFrame';

/** The great arts of the player. */
export class BigSkillFrame extends TabFrame {}
