/*
 * Frames a single activity, the boxes at ten times their price.
 */
import { ActivityFrame } from '#activities/ActivityFrame';
import { tenTimes } from './activities.ts';

export class TenTimesFrame extends ActivityFrame {
  protected override readonly activities = [tenTimes];
}
