import { ActivityFrame } from '#activities/ActivityFrame';
import { godCard } from './activities.ts';

/** The god pack by itself; it is a tab of the privilege hall, too. */
export class GodCardBuyFrame extends ActivityFrame {
  protected override readonly activities = [godCard];
}
