import { ActivityPage } from '#activities/ActivityPage';

/** What the whole server builds together; whoever is there may claim for it. */
export class TheStarsServerTaskView extends ActivityPage {}
