/*
 * Reserves ids for a letter of two texts: the title takes the first, the body the one after it.
 */
import { type Row, reserveIds } from '#content/define';

const first = reserveIds('noticetemp', 'pond of luck');
export const letter = { title: first, text: first + 1 };

/**
 * The order matters: a row's index is added to the first id, so the title must stay at 0.
 */
export const letters: Row[] = [
  'The pond of luck',
  'The koi has gone home, and yours is place {0} among all who fed it. This comes with it.',
].map((text, index) => ({ tid: first + index, text }));
