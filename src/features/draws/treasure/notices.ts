/*
 * Keeps the letters' ids and their texts together.
 */
import { type Row, reserveIds } from '#content/define';

const first = reserveIds('noticetemp', 'fair of seasons');
export const letters = {
  players: { title: first, text: first + 1 },
  areas: { title: first, text: first + 2 },
};

/**
 * The order fixes the ids: title, then players, then servers, as `letters` counts them.
 */
export const notices: Row[] = [
  'The fair of seasons',
  'The stalls are closed, and yours is place {0} among all who drew there. This comes with it.',
  'The stalls are closed, and your server is number {0} of all that drew there. Everybody gets this for it.',
].map((text, index) => ({ tid: first + index, text }));
