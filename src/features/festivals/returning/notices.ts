import { type Row, reserveIds } from '#content/define';

const first = reserveIds('noticetemp', 'returning players');
export const letter = { title: first, text: first + 1 };

export const letters: Row[] = [
  'Left on the way home',
  'You had earned this since your return. The fox has carried it after you.',
].map((text, index) => ({ tid: first + index, text }));
