import { ActivityFrame } from '#activities/ActivityFrame';
import { abyss } from './activities.ts';

/** The abyss and its prizes. */
export class RozerLuckFrame extends ActivityFrame {
  protected override readonly activities = [abyss];
}
