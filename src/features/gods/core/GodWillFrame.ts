import { TabFrame } from '#widgets/base/TabFrame';

/** All that is done with the gods, a page each. Their features bring them as tabs. */
export class GodWillFrame extends TabFrame {}
