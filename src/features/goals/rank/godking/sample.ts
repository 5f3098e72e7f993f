/*
 * Reserves the ids of the prize letter and makes its two rows.
 */
import { type Row, reserveIds } from '#content/define';

const first = reserveIds('noticetemp', 'god-king');
export const letter = { title: first, text: first + 1 };

/**
 * The order matters: the title takes `first`, the text the id after it.
 */
export const letters: Row[] = [
  'The throne of the god-king',
  'The contest is over, and yours is place {0}. This comes with it.',
].map((text, index) => ({ tid: first + index, text }));
