import { ActivityFrame } from '#activities/ActivityFrame';
import { willow, willowPacks, willowRank } from './activities.ts';

/** The wishing willow: the draw, who has drawn most, and where ribbons come from. */
export class YokaFrame extends ActivityFrame {
  protected override readonly activities = [willow, willowRank, willowPacks];
}
