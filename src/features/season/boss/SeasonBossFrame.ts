import { TabFrame } from '#widgets/base/TabFrame';

/** What a season is about: its war order, the climb, and the beast with what its claws are given for. */
export class SeasonBossFrame extends TabFrame {}
