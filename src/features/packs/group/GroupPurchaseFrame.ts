/*
 * A frame with the group purchase as its only activity.
 */
import { ActivityFrame } from '#activities/ActivityFrame';
import { groupPurchase } from './activities.ts';

export class GroupPurchaseFrame extends ActivityFrame {
  protected override readonly activities = [groupPurchase];
}
