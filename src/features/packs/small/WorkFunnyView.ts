import { ActivityPage } from '#activities/ActivityPage';

/** Small purchases whose titles stand in their activity. */
export class WorkFunnyView extends ActivityPage {}
