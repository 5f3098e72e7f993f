/*
 * Lays the title and text of the ranking letter under two consecutive ids; the order in letters
 * must match the offsets in letter.
 */
import { type Row, reserveIds } from '#content/define';

const first = reserveIds('noticetemp', 'secret garden');
export const letter = { title: first, text: first + 1 };

export const letters: Row[] = [
  'From the secret garden',
  'The gardener has swept the paths and counted: yours is place {0}. This is his thanks for the tidy beds.',
].map((text, index) => ({ tid: first + index, text }));
