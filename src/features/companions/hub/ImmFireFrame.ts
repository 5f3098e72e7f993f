import { TabFrame } from '#widgets/base/TabFrame';

/** All that is done with the emperor fire, a page each. The features that own the pages bring them as tabs. */
export class ImmFireFrame extends TabFrame {}
