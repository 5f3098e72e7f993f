import type { Activity } from '#activities/Activity';

/** The time for which the invitation ranking counts. */
export const invitations: Activity = { type: 31071 };
