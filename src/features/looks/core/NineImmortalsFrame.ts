import { TabFrame } from '#widgets/base/TabFrame';

/** The great looks of the player, a line on each page. The features that own the pages bring them as tabs. */
export class NineImmortalsFrame extends TabFrame {}
