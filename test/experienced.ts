import type { StartAs } from '#server/startAs';

/** A role so far on that every screen has something to show. */
export const experienced: StartAs = { day: 30, chapter: 300, level: 200, vip: 10, realm: 60, goods: 'all' };
