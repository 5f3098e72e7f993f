import { ActivityFrame } from '#activities/ActivityFrame';
import { smallOffers } from './activities.ts';

/** Small purchases side by side. */
export class WorkFunnyFrame extends ActivityFrame {
  protected override readonly activities = smallOffers;
}
