import { TabFrame } from '#widgets/base/TabFrame';

/** All that is done with the forms of the gods, a page each. Their features bring them as tabs. */
export class FlashFrame extends TabFrame {}
