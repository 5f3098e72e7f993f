/*
 * Holds the three texts for the two letters: a row's id is the reserved first id plus its index,
 * so the order of the array and the offsets in `letters` must agree.
 */
import { type Row, reserveIds } from '#content/define';

const first = reserveIds('noticetemp', 'big shots');
export const letters = {
  week: { title: first, text: first + 1 },
  month: { title: first, text: first + 2 },
};

export const notices: Row[] = [
  'The big shots',
  'The cannon has counted: place {0} of the week is yours. It says so itself, and it never whispers.',
  'The cannon has counted: place {0} of the month is yours. The neighbours have heard of it, too.',
].map((text, index) => ({ tid: first + index, text }));
