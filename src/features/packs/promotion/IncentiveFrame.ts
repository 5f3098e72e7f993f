import { ActivityFrame } from '#activities/ActivityFrame';
import { incentive } from './activities.ts';

/** Thanks for all who spend. */
export class IncentiveFrame extends ActivityFrame {
  protected override readonly activities = [incentive];
}
