/*
 * Reserves the ids of the race's letter and builds its two rows: the title first, the text right
 * after it.
 */
import { type Row, reserveIds } from '#content/define';

const first = reserveIds('noticetemp', 'egg in the cradle');
export const letter = { title: first, text: first + 1 };

export const letters: Row[] = [
  'The cradle is empty',
  'Something has flown away, humming your song. Your egg was number {0} of all. This lay under the pillow.',
].map((text, index) => ({ tid: first + index, text }));
