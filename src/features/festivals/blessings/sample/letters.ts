import { type Row, reserveIds } from '#content/define';

const first = reserveIds('noticetemp', 'blessings');
const LETTERS = ['A card for you', '{0} has found the card that you asked for.'];

/** To whoever isn't there when a relative gives him a card. */
export const GIVEN = { title: String(first), text: String(first + 1) } as const;
export const letters: Row[] = LETTERS.map((text, index) => ({ tid: first + index, text }));
