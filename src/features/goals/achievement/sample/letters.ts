/*
 * Reserves the ids of the prize letter. The title must stay first and the text second.
 */
import { type Row, reserveIds } from '#content/define';

const first = reserveIds('noticetemp', 'deeds');
export const letter = { title: first, text: first + 1 };

export const letters: Row[] = [
  'The ranking of deeds',
  'A series of deeds is over, and yours have brought you to place {0}. This comes with it.',
].map((text, index) => ({ tid: first + index, text }));
