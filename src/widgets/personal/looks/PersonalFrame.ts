import { TabFrame } from '#widgets/base/TabFrame';

/** How others see the player. Its pages are tabs, and others may join them. */
export class PersonalFrame extends TabFrame {}
