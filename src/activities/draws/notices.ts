import { type Row, reserveIds } from '#content/define';

const first = reserveIds('noticetemp', 'draws');

/** What the records of draws consist of: the player's own prizes, and those of others. */
export const DrawNotice = { OWN: first, OTHERS: first + 1 } as const;

export const notices: Row[] = [
  { tid: DrawNotice.OWN, text: 'You drew [gid] x[count].' },
  { tid: DrawNotice.OTHERS, text: '[name] drew [gid] x[count]!' },
];
