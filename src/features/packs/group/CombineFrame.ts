import { ActivityFrame } from '#activities/ActivityFrame';
import { combine } from './activities.ts';

/** The way to the chests of one's choice. */
export class CombineFrame extends ActivityFrame {
  protected override readonly activities = [combine];
}
