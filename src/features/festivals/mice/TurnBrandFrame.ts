import { ActivityFrame } from '#activities/ActivityFrame';
import { turnBrand } from './activities.ts';

/** Cards that lie face down, and tasks that turn them over. */
export class TurnBrandFrame extends ActivityFrame {
  protected override readonly activities = [turnBrand];
}
