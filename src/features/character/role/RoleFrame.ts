import { TabFrame } from '#widgets/base/TabFrame';

/** The player's character. Its pages are tabs of the features that they belong to. */
export class RoleFrame extends TabFrame {}
