import { ActivityFrame } from '#activities/ActivityFrame';
import { luckPacks, luckRank, pyramid } from './activities.ts';

/** The lion's pyramid: the draw, who has most luck, and where coins come from. */
export class GodLuckFrame extends ActivityFrame {
  protected override readonly activities = [pyramid, luckRank, luckPacks];
}
