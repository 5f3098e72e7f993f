import { TabFrame } from '#widgets/base/TabFrame';

/** The kites of the player's soul, and what the wind has for them. */
export class ControlSoulFrame extends TabFrame {}
