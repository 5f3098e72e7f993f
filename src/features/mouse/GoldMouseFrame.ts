import { TabFrame } from '#widgets/base/TabFrame';

/** The gold mouse has dug five tunnels, and hoards what it finds. */
export class GoldMouseFrame extends TabFrame {}
