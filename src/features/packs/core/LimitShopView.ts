import { ActivityPage, PageTime } from '#activities/ActivityPage';

/** A counter with few of each ware. */
export class LimitShopView extends ActivityPage {
  protected override readonly time = PageTime.LIMIT;
}
