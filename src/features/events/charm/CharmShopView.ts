import { ActivityPage } from '#activities/ActivityPage';

/** What charm buys, and roses for those who have none left. */
export class CharmShopView extends ActivityPage {}
