import { ActivityFrame } from '#activities/ActivityFrame';
import { dayShop } from './activities.ts';

/** Presents that fly by for a day, the first of them for nothing. */
export class DayShopFrame extends ActivityFrame {
  protected override readonly activities = [dayShop];
}
