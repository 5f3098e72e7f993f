import { ActivityPage } from '#activities/ActivityPage';

/** A list of small purchases, the first of them for nothing. */
export class WorkFunnySView extends ActivityPage {}
