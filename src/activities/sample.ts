import { type Row, reserveIds } from '#content/define';

/** What was paid for or reached, and not fetched in time, comes by mail. */
const letter = reserveIds('noticetemp', 'packs left behind');
export const LEFT = { title: String(letter + 2), text: String(letter + 3) } as const;
const WORDS = [
  // Older letters don't say of what.
  ['Left behind', 'Liegen geblieben'],
  [
    'This was yours already, and nobody came to fetch it. Here it is.',
    'Das gehörte dir schon, und niemand kam, es abzuholen. Hier ist es.',
  ],
  ['Left behind: {0}', 'Liegen geblieben: {0}'],
  [
    'This was yours already, and nobody came to fetch it. Here it is.\n{0}',
    'Das gehörte dir schon, und niemand kam, es abzuholen. Hier ist es.\n{0}',
  ],
] as const;
export const letters: Row[] = WORDS.map(([text], index) => ({ tid: letter + index, text }));
export const letterPhrases: Record<string, string> = Object.fromEntries(WORDS);
