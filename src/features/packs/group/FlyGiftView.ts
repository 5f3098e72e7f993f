import { ActivityPage } from '#activities/ActivityPage';

/** Presents on the strings of kites. */
export class FlyGiftView extends ActivityPage {}
