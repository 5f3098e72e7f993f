import { ActivityFrame } from '#activities/ActivityFrame';
import { starEvent } from './activities.ts';

/** The town under the stars: building, tasks for one and for all, and treasures. */
export class TheStarsFrame extends ActivityFrame {
  protected override readonly activities = starEvent;
}
