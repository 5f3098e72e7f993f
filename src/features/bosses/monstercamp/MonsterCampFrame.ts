import { TabFrame } from '#widgets/base/TabFrame';

/** The camps whose bosses players fight over, a tab each. */
export class MonsterCampFrame extends TabFrame {}
