import type { Activity } from '#activities/Activity';

/** The days on which tasks bring red envelopes. */
export const redEnvelopes: Activity = { type: 31072 };

/** The VIP grade from which on the rewards of their tasks can be claimed. */
export const limitVipGrade = 3;
