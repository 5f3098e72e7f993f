import { TreasureResultFrame } from '#widgets/prizes/TreasureResultFrame';

/** What the dragon has left. */
export class HoardDragonResultFrame extends TreasureResultFrame {}
