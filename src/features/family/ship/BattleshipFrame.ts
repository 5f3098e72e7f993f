import { TabFrame } from '#widgets/base/TabFrame';

/** The family's war ship: what it is, who sails it, and whom it fights. */
export class BattleshipFrame extends TabFrame {}
