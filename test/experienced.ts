import type { StartAs } from '#server/startAs';

/** A role so far on that every screen has something to show. */
export const experienced: StartAs = {
  day: 30,
  chapter: 300,
  vip: 10,
  goods: 'all',
  // Screens for couples, mentors and pupils.
  married: 40,
  mentor: 3,
  // Without its game the mimic's screen closes at once.
  mimic: 1,
};
