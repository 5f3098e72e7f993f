import { ActivityPage } from '#activities/ActivityPage';

/** Presents for the player's own snow: one of three, as he likes. */
export class SnowManGiftView extends ActivityPage {}
