import { ActivityFrame } from '#activities/ActivityFrame';
import { activePackage, groupBuying, togetherGift } from './activities.ts';

/** A feast for all: the long table, the market behind it, and baskets to take home. */
export class AllTogetherFrame extends ActivityFrame {
  protected override readonly activities = [togetherGift, groupBuying, activePackage];
}
