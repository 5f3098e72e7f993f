/*
 * Reserves the mail's text ids; the title takes the first and the body the next, in array order.
 */
import { type Row, reserveIds } from '#content/define';

const first = reserveIds('noticetemp', 'friends of the page');
export const letter = { title: String(first), text: String(first + 1) };

export const letters: Row[] = [
  'From our page',
  'You follow us. We have put the kettle on, and this beside it.',
].map((text, index) => ({ tid: first + index, text }));
