/*
 * Sets aside the ids for the ranking letter's title and text, and builds the rows that hold both.
 */
import { type Row, reserveIds } from '#content/define';

const first = reserveIds('noticetemp', 'hoard of the dragon');
export const letter = { title: first, text: first + 1 };

export const letters: Row[] = [
  'From the hoard',
  'The dragon has counted who lit his balls, and you were number {0}. He parts with this, and sighs.',
].map((text, index) => ({ tid: first + index, text }));
