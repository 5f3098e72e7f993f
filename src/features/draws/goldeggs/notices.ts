/*
 * Reserves ids for a letter and defines its rows: title first, text second, the order that letter
 * relies on.
 */
import { type Row, reserveIds } from '#content/define';

const first = reserveIds('noticetemp', 'nest of the phoenix');
export const letter = { title: first, text: first + 1 };

export const letters: Row[] = [
  'The phoenix is back',
  'It counts the shells, and finds you at place {0} among all who have knocked. This comes with it.',
].map((text, index) => ({ tid: first + index, text }));
