import { ActivityPage } from '#activities/ActivityPage';

/** Three boxes, each with ten times of what it costs. */
export class TenTimesView extends ActivityPage {
  readonly isShort = true;
}
