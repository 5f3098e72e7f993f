import { type Row, reserveIds } from '#content/define';

/** What was paid for or reached, and not fetched in time, comes by mail. */
const letter = reserveIds('noticetemp', 'packs left behind');
export const Unfetched = { title: String(letter), text: String(letter + 1) } as const;
const WORDS = [
  ['Left behind', 'Liegen geblieben'],
  [
    'This was yours already, and nobody came to fetch it. Here it is.',
    'Das gehörte dir schon, und niemand kam, es abzuholen. Hier ist es.',
  ],
] as const;
export const letters: Row[] = WORDS.map(([text], index) => ({ tid: letter + index, text }));
export const letterPhrases: Record<string, string> = Object.fromEntries(WORDS);

/** What coupons are, and from which chapter on players hear of them. */
export const COUPON = 310_701_601;
export const COUPONS_CHAPTER = 10;
