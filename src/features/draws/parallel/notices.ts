/*
 * Reserves the ids of the ranking's letter and builds its rows, the title first and the text after
 * it.
 */
import { type Row, reserveIds } from '#content/define';

const first = reserveIds('noticetemp', 'moon of fairies');
export const letter = { title: first, text: first + 1 };

export const letters: Row[] = [
  'The moon of the fairies',
  'The moon has set, and yours is place {0} among those who filled it. This comes with it.',
].map((text, index) => ({ tid: first + index, text }));
