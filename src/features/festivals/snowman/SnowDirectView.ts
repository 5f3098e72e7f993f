import { ActivityPage } from '#activities/ActivityPage';

/** Baskets at the edge of the snow: a free one, and some for money. */
export class SnowDirectView extends ActivityPage {}
