/*
 * Numbers the texts of two mails: a row's place in `letters` gives its `tid`, so `letter` and
 * `giftLetter` must follow that order.
 */
import { type Row, reserveIds } from '#content/define';

const first = reserveIds('noticetemp', 'returning players');
export const letter = { title: first, text: first + 1 };
export const giftLetter = { title: first + 2, text: first + 3 };

export const letters: Row[] = [
  'Left on the way home',
  'You had earned this since your return. The fox has carried it after you.',
  'Your comeback gift',
  'How good that you are back! This is from all of us.',
].map((text, index) => ({ tid: first + index, text }));
