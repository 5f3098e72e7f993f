/*
 * Reserves the ids of the snow man's letters and pairs them with their texts.
 */
import { type Row, reserveIds } from '#content/define';

const first = reserveIds('noticetemp', 'snow man');
export const letters = {
  players: { title: first, text: first + 1 },
  servers: { title: first, text: first + 2 },
};

/**
 * The order is fixed by `letters`: title, then players, then servers.
 */
export const notices: Row[] = [
  'The snow man',
  'He has melted, but his hat is still here. You are number {0} of all who threw snow. This comes with it.',
  'He has melted. Your server is number {0} of all that built one. Everybody gets this for it.',
].map((text, index) => ({ tid: first + index, text }));
