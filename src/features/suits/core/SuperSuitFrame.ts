import { TabFrame } from '#widgets/base/TabFrame';

/** Three suits beside the worn gear, a tab each, which their features bring. */
export class SuperSuitFrame extends TabFrame {}
