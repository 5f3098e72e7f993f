/*
 * Reserves ids for the keeper's letter; the rows must stay in order, title first, to match those
 * ids.
 */
import { type Row, reserveIds } from '#content/define';

const first = reserveIds('noticetemp', 'wealth dish');
export const letter = { title: first, text: first + 1 };

export const letters: Row[] = [
  'From the keeper of the dish',
  'The week is over, and the bronze still hums. You took place {0} under one of its skies. This comes with it.',
].map((text, index) => ({ tid: first + index, text }));
