import { TabFrame } from '#widgets/base/TabFrame';

/** The meridians: those of the body, and those that beasts awaken. */
export class TendonsFrame extends TabFrame {}
