import { TabFrame } from '#widgets/base/TabFrame';

/** The fairyland: its matches, and whoever else lives there. */
export class FairylandFrame extends TabFrame {}
