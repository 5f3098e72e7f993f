/*
 * Reserves ids for the title and the text of the ranking's letter and builds their rows. The title
 * must stay first in the array, since the text's id is the title's plus one.
 */
import { type Row, reserveIds } from '#content/define';

const first = reserveIds('noticetemp', 'luck of the lion');
export const letter = { title: first, text: first + 1 };

export const letters: Row[] = [
  "The lion's pyramid",
  'The lion has gone back to sleep, and in luck you were number {0}. He left this for you.',
].map((text, index) => ({ tid: first + index, text }));
