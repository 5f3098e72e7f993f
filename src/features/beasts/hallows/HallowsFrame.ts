import { TabFrame } from '#widgets/base/TabFrame';

/** Its only tab fills it, without a button. */
export class HallowsFrame extends TabFrame {}
