/*
 * Numbers the two lines of the prize letter in their order, so the title has to stay first.
 */
import { type Row, reserveIds } from '#content/define';

const first = reserveIds('noticetemp', 'hall of fame');
export const letter = { title: first, text: first + 1 };

export const letters: Row[] = [
  'From the Hall of Fame',
  'The lanterns of the hall are out. Your name hung in place {0}, and this hung beside it.',
].map((text, index) => ({ tid: first + index, text }));
