import { TabFrame } from '#widgets/base/TabFrame';

/** All that is done with zedlings, a page each. The features that own the pages bring them as tabs. */
export class ImmZedlingFrame extends TabFrame {}
