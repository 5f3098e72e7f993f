/*
 * Reserves the letter's ids; title and text follow each other, so the two strings must keep their
 * order.
 */
import { type Row, reserveIds } from '#content/define';

const first = reserveIds('noticetemp', 'wishing willow');
export const letter = { title: first, text: first + 1 };

export const letters: Row[] = [
  'The wishing willow',
  'The willow sleeps again. You were number {0} of all who wished, and it kept this for you.',
].map((text, index) => ({ tid: first + index, text }));
