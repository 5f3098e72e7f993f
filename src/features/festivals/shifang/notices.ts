/*
 * Reserves consecutive ids for a letter and fills its rows; title comes first in the array because
 * `letter.text` is `first + 1`.
 */
import { type Row, reserveIds } from '#content/define';

const first = reserveIds('noticetemp', 'pagoda of doors');
export const letter = { title: first, text: first + 1 };

export const letters: Row[] = [
  'The pagoda of doors',
  'The doors are shut again. You were number {0} of all who looked behind them, and this is for you.',
].map((text, index) => ({ tid: first + index, text }));
