import { TabFrame } from '#widgets/base/TabFrame';

/** The player's bag. Its pages show the goods by kind; others work with them. */
export class BagFrame extends TabFrame {}
