import { TabFrame } from '#widgets/base/TabFrame';

/** The tower of the league. It has one page, for which nobody needs a button. */
export class LingXiaoTowerFrame extends TabFrame {}
