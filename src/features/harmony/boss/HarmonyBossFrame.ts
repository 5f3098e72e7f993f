import { TabFrame } from '#widgets/base/TabFrame';

/** The boss that only gods can hurt. */
export class HarmonyBossFrame extends TabFrame {}
