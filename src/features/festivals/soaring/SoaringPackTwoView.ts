import { ActivityPage, PageTime } from '#activities/ActivityPage';

/** What is sold beside the second race. */
export class SoaringPackTwoView extends ActivityPage {
  protected override readonly time = PageTime.LIMIT;
}
