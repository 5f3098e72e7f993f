import { TabFrame } from '#widgets/base/TabFrame';

/** Wherever players measure themselves against each other, a tab each. */
export class SportsFrame extends TabFrame {}
