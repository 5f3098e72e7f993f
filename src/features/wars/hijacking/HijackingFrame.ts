import { TabFrame } from '#widgets/base/TabFrame';

/** Among robbers: the player's rank, the places where they lie in wait, and what they have taken. */
export class HijackingFrame extends TabFrame {}
