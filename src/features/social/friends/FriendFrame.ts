import { TabFrame } from '#widgets/base/TabFrame';

/** The player's friends, those who may become some, and whoever came unasked. */
export class FriendFrame extends TabFrame {}
