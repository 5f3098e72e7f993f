import { ActivityPage } from '#activities/ActivityPage';

/** A board of slots for gems. Each row of it is earned by itself. */
export class OptionalGemView extends ActivityPage {}
