/*
 * Reserves two ids in a row for the title and text of the letter that brings ranking prizes.
 */
import { type Row, reserveIds } from '#content/define';

/**
 * The rows below count up from this id, title first.
 */
const first = reserveIds('noticetemp', 'two hearts');
export const letter = { title: first, text: first + 1 };

export const letters: Row[] = [
  'The road of two hearts',
  'The lanterns along the road are out. You came {0}. of all who walked it. This comes with it.',
].map((text, index) => ({ tid: first + index, text }));
