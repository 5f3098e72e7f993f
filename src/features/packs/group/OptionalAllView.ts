import { ActivityPage } from '#activities/ActivityPage';

/** The chests of one's choice side by side, each a way into its own. */
export class OptionalAllView extends ActivityPage {}
