import { type Row, reserveIds } from '#content/define';

const first = reserveIds('noticetemp', 'family');

/** What members read when a week of the ranking has ended. */
export const Letter = { WEEK: first, WEEK_TEXT: first + 1 } as const;

export const letters: Row[] = [
  { tid: Letter.WEEK, text: 'Your family this week' },
  { tid: Letter.WEEK_TEXT, text: 'Together you came in at place {0}. Well done!' },
];
