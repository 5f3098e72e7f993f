import { TabFrame } from '#widgets/base/TabFrame';

/** The red bags that invited friends bring, and how to fill them. */
export class RedExcractFrame extends TabFrame {}
