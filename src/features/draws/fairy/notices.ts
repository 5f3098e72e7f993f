/*
 * Sets aside the ids for the ranking letter's title and text, and builds the rows that hold both.
 */
import { type Row, reserveIds } from '#content/define';

const first = reserveIds('noticetemp', 'mirror of fairies');
export const letter = { title: first, text: first + 1 };

export const letters: Row[] = [
  'The mirror of the fairies',
  'The mirror has been carried home. Your name stands at place {0} in its frame. This comes with it.',
].map((text, index) => ({ tid: first + index, text }));
