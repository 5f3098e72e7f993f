import { TabFrame } from '#widgets/base/TabFrame';

/** The ark between ice and fire: first demons besiege it, then two camps fight for it. */
export class DemonsInvadeFrame extends TabFrame {}
